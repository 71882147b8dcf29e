/*
 * Tests which recorded period a picked start belongs to, whether days survive the way to the
 * server and back in several time zones, what follows from the dates of a period, and how the
 * calendar marks a month. Only the time zone test replaces `fetch` and the clock; the others pass
 * their days in as plain values.
 */
import { moveTo } from '../../../jest/timeZone';
import { type Day, today } from '../../core/dates/day';
import { createPeriodEntry, periodsQuery } from './api';
import { type Month, monthGrid } from './monthGrid';
import { cycleInfo, type PeriodSpan, periodToCorrect } from './periods';

afterEach(() => jest.useRealTimers());

describe('which period a start belongs to', () => {
  const now = '2024-06-20';
  const span = (start: Day, end: Day, id = 1): PeriodSpan => ({ id, start, end });
  // The second one began 19 days before `now`. A start on 14 June is 13 days after its own and
  // still means it, while 15 June, 14 days after, is a new period.
  const lately = [span('2024-05-04', '2024-05-08'), span('2024-06-01', '2024-06-05', 2)];
  // Began 61 days before `now`, yet its start and the day before it still lead to it.
  const longAgo = [span('2024-04-20', '2024-04-25')];
  test.each<[string, PeriodSpan[], Day, number | undefined]>([
    ['nothing is recorded', [], '2024-06-20', undefined],
    ['the start stays', lately, '2024-06-01', 2],
    ['it was a day later', lately, '2024-06-02', 2],
    ['it was 13 days later', lately, '2024-06-14', 2],
    ['14 days later is the next one', lately, '2024-06-15', undefined],
    ['a forgotten one, more than 28 days ago', lately, '2024-05-22', undefined],
    ['a day of an older one', lately, '2024-05-05', 1],
    ['the last one began more than 28 days ago', longAgo, '2024-04-20', 1],
    ['and is corrected by a day', longAgo, '2024-04-19', 1],
    ['this month has one of its own', longAgo, '2024-06-18', undefined],
  ])('%s', (_, periods, start, id) => {
    expect(periodToCorrect(periods, start, now)?.id).toBe(id);
  });
});

test.each([
  ['Europe/Berlin', '2024-04-02T22:30:00Z'],
  ['America/Los_Angeles', '2024-03-12T06:30:00Z'],
  ['Pacific/Auckland', '2024-04-08T11:30:00Z'],
  ['Pacific/Kiritimati', '2024-04-08T10:00:00Z'],
  ['Asia/Kolkata', '2024-04-08T18:29:00Z'],
])('in %s a period keeps its days, whatever the hour and the clocks do', async (zone, now) => {
  moveTo(zone);
  jest.useFakeTimers({ now: new Date(now), advanceTimers: true });
  const records: object[] = [];
  // The first request stores the period, and the next one gets it back. The end returns as `date`
  // without an `end_date`, so the fallback in `getPeriods` is covered as well.
  global.fetch = jest.fn(async (_, request) => {
    const { start, end } = JSON.parse(String(request?.body));
    if (records.length > 0) return Response.json({ records });
    records.push({ id: 7, start_date: start, date: end });
    return Response.json({});
  });
  // The end depends on the zone: 22:30 UTC on 2 April is already 00:30 on 3 April in Berlin. There
  // the start lies in winter time and the end in summer time.
  const dates = { start: '2024-03-09', end: today() } as const;
  await createPeriodEntry(dates);
  expect(await periodsQuery.queryFn()).toEqual([{ id: 7, ...dates }]);
});

test('what follows from a period', () => {
  expect(cycleInfo({ start: '2024-05-04', end: '2024-05-07' })).toEqual({
    cycleLength: 4,
    fertileStart: '2024-05-15',
    ovulationDay: '2024-05-18',
    fertileEnd: '2024-05-21',
    nextPeriodStart: '2024-06-01',
  });
});

/**
 * One sign for each type of cell, so that a whole month can be compared as a string, with spaces
 * for the blanks.
 */
const SIGNS = {
  normal: '.',
  today: 'T',
  period: 'P',
  predicted: '?',
  ovulation: 'o',
  fertile: 'f',
};

test.each<[Month, string]>([
  // An older period only marks its own days.
  ['2024-02', '    PPP..........................'],
  ['2024-03', '     PTPP.......fffofff..........???'],
  ['2024-04', ' ?.............................'],
])('the calendar of %s', (month, days) => {
  // March begins with five blanks, as its first day is a Friday. The T hides the period on 2
  // March. The next period is predicted from 29 March, 28 days after the start on 1 March, and
  // lasts four days like that one, so its last day is the single "?" in April.
  const cells = monthGrid(month, '2024-03-02', [
    { id: 1, start: '2024-02-01', end: '2024-02-03' },
    { id: 2, start: '2024-03-01', end: '2024-03-04' },
  ]);
  expect(cells.map(({ date, type }) => (date ? SIGNS[type] : ' ')).join('')).toBe(days);
});
