import type { StyleProp, ViewStyle } from 'react-native';
import { COLORS, PALETTE } from '../theme';

/** A list of numbers is a stacked bar, from the bottom up; null leaves a gap. */
export interface ChartPoint {
  x: number;
  y: number | null | readonly number[];
}

/** How a series looks. */
export interface SeriesConfig {
  color: string;
  /** The colours of a stack's segments, from the bottom up. */
  colors?: readonly string[];
  /** Writes each value at its point, where there is room. */
  valueText?: { size: number; color: string };
  /** A tap shows the nearest value. */
  highlight?: boolean;
  lineWidth?: number;
  smooth?: boolean;
  marker?: { shape?: 'circle' | 'square'; radius: number; hole?: string };
}

export interface DataSet {
  label: string;
  values: readonly ChartPoint[];
  config: SeriesConfig;
}

interface AxisText {
  fontFamily?: string;
  textSize: number;
  textColor: string;
}

export type XAxis = AxisText & {
  /** The label of each x: a list by its whole number, or a function. Without it there are none. */
  valueFormatter?: readonly string[] | ((x: number) => string);
  /** The smallest distance between two labels. */
  granularity: number;
  /** At most so many labels at a time. */
  labelCount?: number;
  /** Long labels take two lines. */
  wordWrapEnabled: boolean;
  /** Between the axis and its labels. */
  yOffset: number;
};

export interface LimitLine {
  limit: number;
  label?: string;
  lineColor: string;
  lineWidth: number;
  /** Drawn and blank lengths. */
  dash: readonly number[];
  dashPhase: number;
}

export type YAxis = AxisText & {
  enabled: boolean;
  axisMinimum?: number;
  axisMaximum?: number;
  /** The grid lines' drawn and blank lengths. */
  gridDash: readonly number[];
  gridColor: string;
  limitLines: readonly LimitLine[];
};

export interface LegendEntry {
  label: string;
  color: string;
}

export interface Legend {
  enabled: boolean;
  /** Without it, the series by their labels. */
  entries?: readonly LegendEntry[];
}

export interface ChartAnimation {
  durationX?: number;
  durationY?: number;
}

/** What a screen may set of a chart. */
export interface ChartSettings {
  data: { dataSets: readonly DataSet[] };
  xAxis?: Partial<XAxis>;
  yAxis?: { left?: Partial<YAxis>; right?: Partial<YAxis> };
  animation?: ChartAnimation;
  legend?: Partial<Legend>;
  /** Stands above the chart. Where the screen says it already, only screen readers get it. */
  chartDescription?: { text: string; isSpoken?: boolean };
  /** How values are written at their points and in the marker. */
  valueFormatter?: (value: number) => string;
  /** The width of a bar, or of a group of them, as a share of the distance between two. */
  barWidth?: number;
  pinchZoom?: boolean;
  doubleTapToZoomEnabled?: boolean;
  /** Opens the chart magnified, with `xValue` in the middle. */
  zoom?: { scaleX: number; xValue: number };
  /** The x positions at the two edges. The owner moves them, so the user's zoom is off. */
  viewport?: readonly [number, number];
  style?: StyleProp<ViewStyle>;
}

const yAxis: YAxis = {
  enabled: true,
  fontFamily: 'Poppins-Regular',
  textSize: 8,
  textColor: PALETTE.gray[500],
  gridDash: [15, 6],
  gridColor: PALETTE.gray[200],
  limitLines: [],
};

const defaults = {
  xAxis: {
    fontFamily: 'Poppins-Regular',
    textSize: 8,
    textColor: COLORS.textColorMid,
    granularity: 1,
    wordWrapEnabled: false,
    yOffset: 5,
  } satisfies XAxis as XAxis,
  left: yAxis,
  right: { ...yAxis, enabled: false },
  animation: { durationX: 400 } as ChartAnimation,
  legend: { enabled: false } as Legend,
};

/** The caller's keys, group by group, laid over the defaults. */
export const withDefaults = (settings: ChartSettings) => ({
  xAxis: { ...defaults.xAxis, ...settings.xAxis },
  left: { ...defaults.left, ...settings.yAxis?.left },
  right: { ...defaults.right, ...settings.yAxis?.right },
  animation: { ...defaults.animation, ...settings.animation },
  legend: { ...defaults.legend, ...settings.legend },
});

/** The looks that the app's series share. */
export const dataConfig = {
  line: {
    color: COLORS.blueDark,
    valueText: { size: 10, color: COLORS.textColorDark },
    highlight: true,
    lineWidth: 2.5,
    smooth: true,
    marker: { shape: 'circle', radius: 5, hole: 'white' },
  },
  bar: {
    color: COLORS.blueDark,
    valueText: { size: 10, color: COLORS.textColorMid },
    highlight: true,
  },
} satisfies Record<string, SeriesConfig>;

/** The look of a limit line; a screen adds the limit. */
export const limitLine = {
  lineColor: COLORS.blueLight,
  lineWidth: 1,
  dash: [10, 10],
  dashPhase: 2,
} satisfies Omit<LimitLine, 'limit'>;
