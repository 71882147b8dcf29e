import { GraphLayout, type GraphProps, type GraphSeries } from './GraphLayout';

const line = { lineWidth: 1.6, marker: { shape: 'square', radius: 3 } } as const;

/** Lines that break off at days without an entry, with their markers on top. */
export const LineGraph = ({ lines, ...graph }: GraphProps & { lines: readonly GraphSeries[] }) => (
  <GraphLayout {...graph} kind="line" series={lines} look={line} />
);

/** A bar a day, or one beside the other for several series. */
export const BarGraph = ({ bars, ...graph }: GraphProps & { bars: readonly GraphSeries[] }) => (
  <GraphLayout {...graph} kind="bar" series={bars} />
);
