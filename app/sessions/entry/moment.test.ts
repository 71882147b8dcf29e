/*
 * Checks the rules for picking a date and for reading typed minutes. Each date case changes one
 * part, compares the result, then asks choicesAt whether the new month and day are still among the
 * options, so that the two functions can't drift apart.
 */
import { choicesAt, readMinutes, withPart } from './moment';

/**
 * Months count from 0: this is 10 March 2024, in a leap year.
 */
const now = new Date(2024, 2, 10, 14, 30);

test.each([
  ['a day that the shorter month lacks', [2023, 0, 31], 'month', 1, [2023, 1, 28]],
  ['a leap day in another year', [2024, 1, 29], 'year', 2023, [2023, 1, 28]],
  ['this month, later than today', [2024, 0, 31], 'month', 2, [2024, 2, 1]],
  ['this month, not later', [2024, 0, 5], 'month', 2, [2024, 2, 5]],
  ['this year, in a month to come', [2023, 10, 3], 'year', 2024, [2024, 2, 10]],
  ['this year, later this month', [2023, 2, 20], 'year', 2024, [2024, 2, 10]],
  ['a day', [2023, 10, 3], 'day', 30, [2023, 10, 30]],
] as const)(
  'what is chosen stays within the lists: %s',
  (_, [y, m, d], part, value, [year, month, day]) => {
    const chosen = withPart(new Date(y, m, d, 9, 15), part, value, now);
    expect(chosen).toEqual(new Date(year, month, day, 9, 15));
    const { month: months, day: days } = choicesAt(chosen, now);
    expect(months.map((one) => one.value)).toContain(month);
    expect(days.map((one) => one.value)).toContain(day);
  },
);

test('the hour is free, also today', () => {
  expect(withPart(now, 'hour', 23, now)).toEqual(new Date(2024, 2, 10, 23, 30));
});

// The match starts at the first character, so "a12" gives nothing and falls back to 0.
test.each([
  ['0045', '45'],
  ['12a', '12'],
  ['a12', '0'],
  ['٠٤٥', '45'],
  ['', '0'],
  ['00', '0'],
])('minutes are read from "%s"', (typed, minutes) => {
  expect(readMinutes(typed)).toBe(minutes);
});
