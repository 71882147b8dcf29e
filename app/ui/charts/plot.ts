import { nice } from 'd3-array';
import { curveBumpX, curveLinear, line } from 'd3-shape';
import type { ChartPoint, DataSet, SeriesConfig, YAxis } from './settings';

export type Range = readonly [number, number];
export type ChartKind = 'line' | 'bar';
/** Turns a value into a distance from the left or the top. */
export type Scale = (value: number) => number;

type Value = ChartPoint['y'];

const isStack = (y: Value): y is readonly number[] => Array.isArray(y);

/** The number that stands for a point: of a stack its sum. */
export const totalOf = (y: Value): number | null =>
  isStack(y) ? y.reduce((sum, part) => sum + part, 0) : y;

/** From the first point to the last, with room for whole bars. */
export function rangeOfX(dataSets: readonly DataSet[], kind: ChartKind): Range {
  let from = Number.POSITIVE_INFINITY;
  let to = Number.NEGATIVE_INFINITY;
  for (const { values } of dataSets) {
    for (const { x } of values) {
      from = Math.min(from, x);
      to = Math.max(to, x);
    }
  }
  if (from > to) return [0, 1];
  return kind === 'bar' || from === to ? [from - 0.5, to + 0.5] : [from, to];
}

/** What the y axis spans: the axis' own bounds where it has them, else round numbers. */
export function rangeOfY(
  dataSets: readonly DataSet[],
  kind: ChartKind,
  axis: YAxis,
  tickCount = 5,
): Range {
  const { axisMinimum, axisMaximum, limitLines } = axis;
  const values = dataSets.flatMap((set) => set.values.map(({ y }) => totalOf(y)));
  const shown = values.filter((value) => value !== null);
  for (const { limit } of limitLines) shown.push(limit);
  // A bar tells its value by its length, which needs the zero.
  if (kind === 'bar' || shown.length === 0) shown.push(0);
  let from = axisMinimum ?? shown.reduce((least, value) => Math.min(least, value));
  let to = axisMaximum ?? shown.reduce((most, value) => Math.max(most, value));
  if (to <= from) {
    const room = Math.abs(from) / 10 || 10;
    if (axisMaximum === undefined) to = from + room;
    else from = to - room;
  }
  const [low, high] = nice(from, to, tickCount);
  return [axisMinimum ?? low, axisMaximum ?? high];
}

/** The points between two positions, and the one beyond each edge to which a line runs on. */
export function pointsWithin(values: readonly ChartPoint[], [from, to]: Range) {
  const first = values.findIndex(({ x }) => x >= from);
  if (first < 0) return [];
  const after = values.findIndex(({ x }) => x > to);
  return values.slice(Math.max(0, first - 1), after < 0 ? undefined : after + 1);
}

/** A line that breaks off where values are missing. */
export function linePath(points: readonly ChartPoint[], x: Scale, y: Scale, smooth = false) {
  return (
    line<ChartPoint>()
      .defined((point) => totalOf(point.y) !== null)
      .x((point) => x(point.x))
      .y((point) => y(totalOf(point.y) ?? 0))
      .curve(smooth ? curveBumpX : curveLinear)(points as ChartPoint[]) ?? ''
  );
}

/** All markers of a series as one path, so that their number costs nothing. */
export function markerPath(
  points: readonly ChartPoint[],
  x: Scale,
  y: Scale,
  radius: number,
  shape: 'circle' | 'square' = 'circle',
) {
  let path = '';
  for (const point of points) {
    const value = totalOf(point.y);
    if (value === null) continue;
    const left = x(point.x) - radius;
    const side = 2 * radius;
    path +=
      shape === 'square'
        ? `M${left},${y(value) - radius}h${side}v${side}h${-side}z`
        : `M${left},${y(value)}a${radius},${radius} 0 1,0 ${side},0a${radius},${radius} 0 1,0 ${-side},0z`;
  }
  return path;
}

/** The bars of a series, one path a colour. */
export function barPaths(
  points: readonly ChartPoint[],
  config: SeriesConfig,
  x: Scale,
  y: Scale,
  { offset, width }: { offset: number; width: number },
): { color: string; path: string }[] {
  const paths = new Map<string, string>();
  for (const point of points) {
    if (point.y === null) continue;
    const parts = isStack(point.y) ? point.y : [point.y];
    const left = x(point.x) + offset;
    let sum = 0;
    for (const [index, part] of parts.entries()) {
      const bottom = y(sum);
      sum += part;
      const height = bottom - y(sum);
      if (height === 0) continue;
      const color = config.colors?.[index % config.colors.length] ?? config.color;
      const isLast = parts.slice(index + 1).every((rest) => rest === 0);
      const round = isLast ? Math.min(3, width / 4, Math.abs(height)) : 0;
      const bar = barPath(left, bottom, width, height, round);
      paths.set(color, (paths.get(color) ?? '') + bar);
    }
  }
  return Array.from(paths, ([color, path]) => ({ color, path }));
}

/** A bar from its foot; a negative height hangs down. `round` is the radius of its far corners. */
function barPath(left: number, foot: number, width: number, height: number, round: number) {
  const end = Math.sign(height) * round;
  return (
    `M${left},${foot}v${end - height}q0,${-end} ${round},${-end}` +
    `h${width - 2 * round}q${round},0 ${round},${end}v${height - end}z`
  );
}

/** Where the bars of one of several series stand beside the middle of their group. */
export function barPlace(index: number, count: number, groupWidth: number) {
  const slot = groupWidth / count;
  const gap = count > 1 ? slot * 0.15 : 0;
  return { offset: index * slot - groupWidth / 2 + gap / 2, width: slot - gap };
}

/** The x positions that get a label: as close as their width allows, counted from the first point. */
export function labelledX(
  [from, to]: Range,
  start: number,
  { room, labelWidth, granularity, labelCount }: LabelRoom,
): number[] {
  const steps = (to - from) / granularity;
  const byWidth = Math.ceil((labelWidth * steps) / room);
  const positions = Math.floor(to / granularity) - Math.ceil(from / granularity) + 1;
  const byCount = labelCount ? Math.ceil(positions / labelCount) : 1;
  const distance = rounded(Math.max(1, byWidth, byCount)) * granularity;
  const found: number[] = [];
  for (let x = start + Math.ceil((from - start) / distance) * distance; x <= to; x += distance) {
    found.push(x);
  }
  return found;
}

/** From ten on, the next larger of 10, 20, 50, 100 and so on. */
function rounded(steps: number): number {
  if (steps < 10) return steps;
  const ten = 10 ** Math.floor(Math.log10(steps));
  return ([1, 2, 5].find((digit) => digit * ten >= steps) ?? 10) * ten;
}

interface LabelRoom {
  room: number;
  labelWidth: number;
  granularity: number;
  labelCount?: number;
}

/** The x of the value in view that lies nearest to a place. */
export function nearestX(dataSets: readonly DataSet[], [from, to]: Range, aim: number) {
  let nearest: number | null = null;
  for (const { config, values } of dataSets) {
    if (!config.highlight) continue;
    for (const { x, y } of values) {
      if (y === null || x < from || x > to) continue;
      if (nearest === null || Math.abs(x - aim) < Math.abs(nearest - aim)) nearest = x;
    }
  }
  return nearest;
}
