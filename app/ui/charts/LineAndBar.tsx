import { CartesianChart } from './CartesianChart';
import type { ChartSettings } from './settings';

/** A line chart with the app's look under whatever the screen sets. */
export const Line = (settings: ChartSettings) => <CartesianChart kind="line" {...settings} />;

/** A bar chart with the app's look under whatever the screen sets. */
export const Bar = (settings: ChartSettings) => <CartesianChart kind="bar" {...settings} />;
