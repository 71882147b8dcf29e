import { ticks as ticksOf } from 'd3-array';
import { plainValue } from '../../core/numbers';
import { LARGEST_SCALE, textWidth } from './ChartText';
import type { ChartKind, Range, Scale } from './plot';
import type { ChartSettings, DataSet, withDefaults, XAxis, YAxis } from './settings';

/** Where things stand: x counts from the plot's left edge, y from the chart's top. */
export interface Frame {
  /** The y axis' numbers. */
  ticks: number[];
  tickWidth: number;
  left: number;
  width: number;
  top: number;
  bottom: number;
  /** The phone's font scale, as far as charts follow it. */
  scale: number;
}

interface Size {
  width: number;
  height: number;
}
type Axes = Pick<ReturnType<typeof withDefaults>, 'left' | 'right'> & { xAxis: XAxis };

/** About how many numbers suit a y axis. */
export const tickCount = (height: number) => Math.max(2, Math.floor(height / 45));

/** Shares out the chart's box among the plot and the texts round it. */
export function frameOf(
  { width, height }: Size,
  [least, most]: Range,
  { xAxis, left, right }: Axes,
  dataSets: readonly DataSet[],
  fontScale: number,
): Frame {
  const scale = Math.min(LARGEST_SCALE, fontScale);
  const ticks = ticksOf(least, most, tickCount(height));
  const widthOn = ({ enabled, textSize }: YAxis) =>
    enabled
      ? Math.max(...ticks.map((tick) => textWidth(plainValue(tick), textSize * scale))) + 6
      : 0;
  // The limits are named beside the plot, where no value can stand in the way.
  const limits = left.limitLines.map(({ label = '' }) => textWidth(label, left.textSize * scale));
  const rightWidth = Math.max(widthOn(right), ...limits.map((limit) => limit && limit + 6));
  const lines = xAxis.valueFormatter ? (xAxis.wordWrapEnabled ? 2 : 1) : 0.5;
  const top = dataSets.some(({ config }) => config.valueText) ? 20 * scale : 8;
  return {
    ticks,
    tickWidth: Math.max(widthOn(left), widthOn(right)) - 6,
    left: widthOn(left),
    width: Math.max(1, width - widthOn(left) - rightWidth),
    top,
    bottom: Math.max(top + 1, height - xAxis.yOffset - lines * xAxis.textSize * 1.5 * scale),
    scale,
  };
}

/** What turns values into places on the plot. */
export interface Scales {
  x: Scale;
  y: Scale;
  /** The x value at a place. */
  valueAt: (place: number) => number;
  /** The distance of two neighbours. */
  step: number;
  /** The width of a bar, or of a group of them. */
  barWidth: number;
}

/** Turns the values of one range into the places of another. */
const linear =
  ([from, to]: Range, [start, end]: Range): Scale =>
  (value) =>
    start + ((value - from) / (to - from)) * (end - start);

const DEFAULT_BAR_WIDTH = 0.6;
/** A few bars alone on a wide chart must not turn into walls. */
const WIDEST_BAR = 48;
/** What the markers at both ends of a line need. */
const LINE_INSET = 12;

export function scalesOf(
  kind: ChartKind,
  frame: Frame,
  view: Range,
  valueRange: Range,
  { barWidth, viewport }: Pick<ChartSettings, 'barWidth' | 'viewport'>,
): Scales {
  const inset = kind === 'line' && !viewport ? LINE_INSET : 0;
  const places: Range = [inset, frame.width - inset];
  const x = linear(view, places);
  const step = x(1) - x(0);
  return {
    x,
    y: linear(valueRange, [frame.bottom, frame.top]),
    valueAt: linear(places, view),
    step,
    barWidth: barWidth ? barWidth * step : Math.min(DEFAULT_BAR_WIDTH * step, WIDEST_BAR),
  };
}
