/*
 * Checks the windows of the overview chart and the bars drawn in them, across time zones and
 * changes of the clocks. Each test that depends on the present first fixes the clock, because the
 * latest window, and whether there is a next one, follow from Date.now. The window tests step from
 * the latest window back and forth; the bar tests feed records into such a window and compare
 * labels and heights by position.
 */
import type { TotalRecord } from '../records';
import {
  get_tracker_bar_data,
  getLatestPeriod,
  handleBack,
  handleNext,
  hasBack,
  hasNext,
  knownZone,
  type Period,
  windowLabel,
} from './periods';

/**
 * Has to run before a window is computed, since getLatestPeriod reads the clock when it is called.
 */
const at = (moment: string) => jest.useFakeTimers({ now: new Date(moment) });
afterEach(() => jest.useRealTimers());

// Start and end are in UTC, without seconds. In the first case 09:30Z is 15:00 on 7 August in
// Kolkata; six days earlier is 1 August, whose midnight at +05:30 is 18:30Z on 31 July.
test.each<[zone: string, now: string, period: Period, start: string, end: string, label: string]>([
  [
    'Asia/Kolkata',
    '2024-08-07T09:30Z',
    'week',
    '2024-07-31T18:30',
    '2024-08-07T18:30',
    '1st Aug - 7th Aug',
  ],
  [
    'America/New_York',
    '2024-08-07T09:30Z',
    'week',
    '2024-08-01T04:00',
    '2024-08-08T04:00',
    '1st Aug - 7th Aug',
  ],
  // The clocks change within the window, so that it is an hour longer or shorter.
  [
    'Europe/London',
    '2026-10-27T12:00Z',
    'week',
    '2026-10-20T23:00',
    '2026-10-28T00:00',
    '21st Oct - 27th Oct',
  ],
  [
    'America/New_York',
    '2026-03-20T12:00Z',
    'month',
    '2026-03-01T05:00',
    '2026-04-01T04:00',
    'March',
  ],
  // On 7 September 2025 the clocks of Santiago go from midnight to one.
  [
    'America/Santiago',
    '2025-09-07T12:00Z',
    'week',
    '2025-09-01T04:00',
    '2025-09-08T03:00',
    '1st Sep - 7th Sep',
  ],
  ['Pacific/Auckland', '2024-12-31T12:00Z', 'year', '2024-12-31T11:00', '2025-12-31T11:00', '2025'],
])(
  'in %s at %s the latest %s goes from midnight to midnight',
  (zone, now, period, start, end, label) => {
    at(now);
    const latest = getLatestPeriod(period, zone);
    expect(latest).toEqual({ start: `${start}:00.000Z`, end: `${end}:00.000Z` });
    expect(windowLabel(latest, period, zone)).toBe(label);
    expect(hasNext(latest)).toBe(false);
    // With nothing after the latest window, handleNext hands back the very same object, hence toBe
    // and not toEqual.
    expect(handleNext(latest, period, zone)).toBe(latest);
  },
);

/** The labels on the way back, until a press changes nothing. */
function wayBack(period: Period, zone: string) {
  const labels: string[] = [];
  let window = getLatestPeriod(period, zone);
  for (;;) {
    labels.push(windowLabel(window, period, zone));
    // Both checks are needed. In Kolkata September starts at 18:30Z on 31 August, so hasBack still
    // says yes, but August would start on 31 July in UTC, before the floor, and handleBack returns
    // the window unchanged.
    const before = hasBack(window, period, zone) ? handleBack(window, period, zone) : window;
    if (before === window) return labels;
    expect(hasNext(before)).toBe(true);
    // Going forth builds a new object, so the windows are compared by content.
    expect(handleNext(before, period, zone)).toEqual(window);
    window = before;
  }
}

test.each<[Period, string, string[]]>([
  ['month', 'UTC', ['October', 'September', 'August']],
  // Its first of August began before that of UTC.
  ['month', 'Asia/Kolkata', ['October', 'September']],
  ['year', 'UTC', ['2024', '2023', '2022', '2021', '2020']],
])('the way back by %s in %s ends, and leads forth again', (period, zone, labels) => {
  at('2024-10-15T12:00Z');
  expect(wayBack(period, zone)).toEqual(labels);
});

test('a week that was looked at before midnight leads to the latest one, not past it', () => {
  at('2024-10-15T12:00Z');
  // On 15 October the latest week is 9 to 15 October, and the one before it 2 to 8 October.
  const before = handleBack(getLatestPeriod('week', 'UTC'), 'week', 'UTC');
  // Now the latest week is 8 to 14 October. A full step from the older window would end at the
  // midnight after the 15th, past the latest end, so handleNext gives the latest window instead.
  at('2024-10-14T12:00Z');
  expect(windowLabel(handleNext(before, 'week', 'UTC'), 'week', 'UTC')).toBe('8th Oct - 14th Oct');
});

test('a zone that nobody knows is that of UTC', () => {
  expect(['', 'Mars/Olympus', 'Asia/Kolkata'].map(knownZone)).toEqual([
    'UTC',
    'UTC',
    'Asia/Kolkata',
  ]);
});

const record = (date: string, total: number, more: Partial<TotalRecord> = {}): TotalRecord => ({
  date,
  total,
  has_manual_entry: false,
  auto_total: 0,
  manual_total: 0,
  ...more,
});
/**
 * The heights alone, one array per bar: a single number, or the automatic and the manual part.
 */
const heights = (input: Parameters<typeof get_tracker_bar_data>[0]) =>
  get_tracker_bar_data(input).values.map(({ coordinates }) => coordinates.y);

test.each([
  // However a day is written, it is that day.
  ['America/New_York', '2024-08-05'],
  ['America/New_York', '2024-08-05T00:00:00.000Z'],
  ['America/New_York', '2024-08-05T00:00:00'],
  ['America/New_York', '2024-08-05T04:00:00.000Z'],
  ['Asia/Kolkata', '2024-08-04T18:30:00.000Z'],
  ['Asia/Kolkata', '2024-08-05T00:00:00+05:30'],
])('in %s a record of %s stands on the fifth of seven days', (user_timezone, date) => {
  at('2024-08-07T09:30Z');
  const window = getLatestPeriod('week', user_timezone);
  // The first two fall just before and just after the window of 1 to 7 August, at places -1 and 7,
  // and the third is no date. None of them may get a bar.
  const outside = [record('2024-07-31', 8), record('2024-08-08', 9), record('soon', 7)];
  // Two records of one day share a place, and the later one in the list wins: 500 replaces 1 and
  // is not added to it.
  const tracker_data = [record(date, 1), record(date, 500), ...outside];
  expect(heights({ ...window, tracker_data, type: 'day', user_timezone })).toEqual(
    [0, 0, 0, 0, 500, 0, 0].map((y) => [y]),
  );
});

test('entries by hand stand on the automatic ones, also across a change of the clocks', () => {
  at('2024-11-06T12:00Z');
  const user_timezone = 'America/New_York';
  const window = getLatestPeriod('week', user_timezone);
  const byHand = { has_manual_entry: true, manual_total: 40 };
  // The window is 31 October to 6 November, so 2 November is at place 2. The clocks go back on the
  // 3rd, a day of 25 hours, and the 4th must still land at place 4.
  const tracker_data = [record('2024-11-03', 40, byHand), record('2024-11-04', 60)];
  const bars = get_tracker_bar_data({ ...window, tracker_data, type: 'day', user_timezone });
  expect(bars.xformats.slice(2, 6)).toEqual(['2nd Nov', '3rd Nov', '4th Nov', '5th Nov']);
  expect(bars.values.slice(2, 6).map(({ coordinates }) => coordinates.y)).toEqual([
    [0],
    [0, 40],
    [60],
    [0],
  ]);
});

test('a year has a bar for each month', () => {
  at('2024-08-07T09:30Z');
  const window = getLatestPeriod('year', 'Asia/Kolkata');
  const input = { ...window, type: 'year', user_timezone: 'Asia/Kolkata' } as const;
  const bars = get_tracker_bar_data({ ...input, tracker_data: [record('2024-02-01T00:00:00', 7)] });
  expect(bars.xformats.join(' ')).toBe('Jan Feb Mar Apr May Jun Jul Aug Sep Oct Nov Dec');
  // Places count months from January, so a record of February is at 1.
  expect(bars.values.findIndex(({ coordinates }) => coordinates.y[0] === 7)).toBe(1);
});
