/*
 * Checks the charts' calculations on small hand-made series, mostly without rendering anything.
 * The helpers below turn bare lists into points and data sets, which go straight into the
 * functions for paths, ranges, labels, zoom and settings. Only the last test mounts a whole chart,
 * and it has to feed it a size before looking for texts.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { Chart } from './Chart';
import { barPaths, labelledX, linePath, pointsWithin, rangeOfY } from './plot';
import {
  type ChartPoint,
  type DataSet,
  dataConfig,
  limitLine,
  withDefaults,
  type YAxis,
} from './settings';
import { opening } from './useChartView';
import { barsBetween } from './useSprungBars';

/**
 * A value's place in the list becomes its x, so expected positions can be read off the indexes.
 */
const points = (values: ChartPoint['y'][]) => values.map((y, x) => ({ x, y }));
const set = (values: ChartPoint['y'][]): DataSet[] => [
  { label: '', values: points(values), config: dataConfig.bar },
];
/**
 * As a scale this leaves values unchanged, so places on the plot equal the data.
 */
const same = (value: number) => value;
const { left } = withDefaults({ data: { dataSets: [] } });

test('a line breaks off at a missing value and stays whole across a zero', () => {
  const pieces = (values: ChartPoint['y'][]) =>
    linePath(points(values), same, same).match(/M/g)?.length;
  // The two nulls leave three runs, and each starts with its own M, even the lone 7 at the end.
  expect(pieces([1, 2, null, 4, 5, null, 7])).toBe(3);
  expect(pieces([1, 0, 3])).toBe(1);
});

test('a view holds its points and one beyond each edge', () => {
  // The first x from 2.5 on is 3 and the first past 5.5 is 6; one step back from 3 adds the 2.
  const shown = pointsWithin(points([0, 1, 2, 3, 4, 5, 6, 7, 8, 9]), [2.5, 5.5]);
  expect(shown.map(({ x }) => x)).toEqual([2, 3, 4, 5, 6]);
});

type RangeCase = [string, 'bar' | 'line', ChartPoint['y'][], Partial<YAxis>, [number, number]];
const limits = [10, 20].map((limit) => ({ ...limitLine, limit }));
// Without bounds of its own the range is widened to round steps: 82 to 95 goes in twos and ends at
// 96. The lone null leaves just a zero, which gets room of 10.
test.each<RangeCase>([
  ['bars reach down to zero', 'bar', [80, 95], {}, [0, 100]],
  ['a stack counts as a whole', 'bar', [[30, 60], 20], {}, [0, 100]],
  ['a line keeps to its values', 'line', [82, 95], {}, [82, 96]],
  ['limits stay in sight', 'line', [12, 14], { limitLines: limits }, [10, 20]],
  ['an axis keeps its own bounds', 'bar', [30], { axisMinimum: 0, axisMaximum: 25 }, [0, 25]],
  ['without values there is an axis', 'line', [null], {}, [0, 10]],
])('%s', (_, kind, values, axis, range) => {
  expect(rangeOfY(set(values), kind, { ...left, ...axis })).toEqual(range);
});

test('a stacked bar has a colour for each part, and an empty part takes no room', () => {
  const config = { ...dataConfig.bar, colors: ['blue', 'red'] };
  const draw = (y: ChartPoint['y']) =>
    barPaths([{ x: 0, y }], config, same, same, { offset: 0, width: 8 }).map(({ color }) => color);
  expect(draw([3, 4])).toEqual(['blue', 'red']);
  // Colours go by a part's index, so the skipped zero does not hand blue to the second part.
  expect(draw([0, 4])).toEqual(['red']);
  expect(draw(null)).toEqual([]);
});

test('bars on their way to new values start where they were, or at the axis', () => {
  // Halfway from 10 to 20 is 15, and a former null counts as 0, giving 3. Plain numbers come back
  // as stacks of one.
  const [half] = barsBetween(set([10, null, [4, 2]]), set([20, 6, [8, 2], null]), 0.5);
  expect(half?.values.map(({ y }) => y)).toEqual([[15], [3], [6, 2], null]);
});

test.each([
  ['in the middle', 12, 6, [3.5, 7.5]],
  ['on the last day', 11, 10, [6.5, 10.5]],
  ['long after it', 10, 40, [6.5, 9.5]],
  ['of a short one', 5, 0, [-0.5, 2.5]],
])('a third of the bars shows %s, and each of them whole', (_, days, xValue, view) => {
  // For 12 days the size is 4, and a start of 4.5 steps is floored to 4, hence 3.5.
  expect(opening({ full: [-0.5, days - 0.5], zoom: { scaleX: 3, xValue } })).toEqual(view);
});

test('labels keep their distance, also while the view moves', () => {
  const room = { room: 300, labelWidth: 10, granularity: 1 };
  expect(labelledX([-0.5, 6.5], 0, room)).toEqual([0, 1, 2, 3, 4, 5, 6]);
  // Width alone asks for every 2nd label, but 31 positions for 5 labels need every 7th.
  expect(labelledX([-0.5, 30.5], 0, { ...room, labelCount: 5 })).toEqual([0, 7, 14, 21, 28]);
  const narrow = { ...room, labelWidth: 60 };
  expect(labelledX([0, 10], 0, narrow)).toEqual([0, 2, 4, 6, 8, 10]);
  // Counting still starts at 0, so the same labels stay while the edges move.
  expect(labelledX([1.5, 11.5], 0, narrow)).toEqual([2, 4, 6, 8, 10]);
});

test('what a screen sets is laid over the defaults key by key', () => {
  const settings = withDefaults({
    data: { dataSets: [] },
    yAxis: { left: { axisMaximum: 25 } },
    animation: { durationY: 200 },
  });
  expect(settings.left).toMatchObject({ axisMaximum: 25, textSize: 8, gridDash: [15, 6] });
  expect(settings.animation).toEqual({ durationX: 400, durationY: 200 });
  expect(settings.right.enabled).toBe(false);
});

test('a chart can be read: by its summary, and by its labels once it is laid out', async () => {
  await render(<Chart values={[80, 90]} valueLabels={['Mon', 'Tue']} label="Steps" />, {
    wrapper: GestureHandlerRootView,
  });
  const chart = screen.getByLabelText('Chart. Steps: Mon 80, Tue 90');
  const area = chart.children.at(-1) as typeof chart;
  // No layout happens in a test, so the size must be sent by hand.
  await fireEvent(area, 'layout', { nativeEvent: { layout: { width: 300, height: 200 } } });
  for (const text of ['Mon', 'Tue', '0', '100']) expect(screen.getByText(text)).toBeTruthy();
});
