import { useEffect, useMemo, useState } from 'react';
import { useReducedMotion } from 'react-native-reanimated';
import { play } from './play';
import type { ChartPoint, DataSet } from './settings';

type Value = ChartPoint['y'];

const DURATION = 600;
/** How far the bars have come: soon a little too far, at the end exactly there. */
const spring = (part: number) => 1 - Math.exp(-7 * part) * Math.cos(2.5 * Math.PI * part);

const partsOf = (y: Value | undefined) => (typeof y === 'number' ? [y] : (y ?? []));

function between(from: Value | undefined, to: Value, part: number): Value {
  if (to === null) return null;
  const former = partsOf(from);
  return partsOf(to).map((target, index) => {
    const start = former[index] ?? 0;
    const value = start + (target - start) * part;
    // On its way back a bar must not hang below the axis.
    return Math.min(start, target) < 0 ? value : Math.max(0, value);
  });
}

/** The series on their way from former values; a bar that had none grows from the axis. */
export function barsBetween(from: readonly DataSet[], to: readonly DataSet[], part: number) {
  if (part === 1) return to;
  return to.map((set, index) => ({
    ...set,
    values: set.values.map(({ x, y }, n) => ({
      x,
      y: between(from[index]?.values[n]?.y, y, part),
    })),
  }));
}

const valuesOf = (dataSets: readonly DataSet[]) =>
  JSON.stringify(dataSets.map(({ values }) => values.map(({ y }) => y)));

/** Lets bars spring to their new height when their values change. */
export function useSprungBars(dataSets: readonly DataSet[], isBars: boolean) {
  const isStill = useReducedMotion();
  const moves = isBars && !isStill;
  // Owners often build the same data again.
  const values = useMemo(() => (moves ? valuesOf(dataSets) : ''), [moves, dataSets]);
  const [way, setWay] = useState({ from: dataSets, to: dataSets, values });
  const [part, setPart] = useState(1);
  if (way.values !== values) {
    setWay({ from: barsBetween(way.from, way.to, part), to: dataSets, values });
    setPart(0);
  }
  useEffect(() => {
    if (way.from !== way.to) return play(DURATION, (passed) => setPart(spring(passed)));
  }, [way]);
  return moves ? barsBetween(way.from, dataSets, part) : dataSets;
}
