/*
 * Drives the period and pregnancy trackers through lost answers, a cut line and passing days, and
 * compares what the screen says with the entries in the server's diary. The first test builds on
 * itself: the period entered at the start is closed three days later, and the pregnancy begins
 * after that. The second starts where no prediction can be shown yet, and looks at what picked
 * dates make of it. Both take their dates from `dayIn`, which must use the same time zone as the
 * phone.
 */
import type { Page } from '@playwright/test';
import { DAY } from '../dev-server/times.ts';
import { diaryOf } from '../dev-server/trackers/diary.ts';
import { PERIOD, PREGNANCY } from '../dev-server/trackers/entry.ts';
import { button, comeBackAfter, expect, openScreen, pressTwice, test } from './story.ts';

/**
 * Far ahead of UTC, so for about half of each day the phone's date is already one later than the
 * date in UTC. A day taken from UTC by mistake would show up then.
 */
const timezoneId = 'Pacific/Auckland';
/** By the calendar, since a day on which the clocks change is shorter or longer. */
const dayIn = (days: number) => {
  // The en-CA format gives year, month and day with dashes, which Date.parse reads as midnight
  // UTC. Whole days added there never meet a clock change: from 2026-03-30, three days give
  // 2026-04-02.
  const today = new Intl.DateTimeFormat('en-CA', { timeZone: timezoneId }).format();
  return new Date(Date.parse(today) + days * DAY).toISOString().slice(0, 10);
};

async function pickDate(page: Page, field: string, day: string) {
  await page.getByRole('button', { name: new RegExp(`^${field}`) }).click();
  await page.getByLabel('Date', { exact: true }).fill(day);
  await button(page, 'OK').click();
}
async function read(page: Page, message: string) {
  await expect(page.getByText(message, { exact: true })).toBeVisible();
  await button(page, 'OK').click();
}

test('a period, a note and a pregnancy are stored once and keep their days', async ({
  openApp,
  server,
}) => {
  const page = await openApp({ as: 'maya@example.com', timezoneId, time: Date.now() });
  const [maya] = server.world.people;
  if (!maya) throw new Error('Nobody lives here');
  // Reads the diary anew at each call, so a count taken later includes what was stored since.
  const entries = (tracker: number) =>
    diaryOf(server.world, maya).entries.filter((entry) => entry.tracker === tracker);
  await openScreen(page, 'PeriodsTracker');
  const before = entries(PERIOD).length;

  await expect(button(page, 'Update Period Entry')).toBeVisible();
  await pickDate(page, 'Period Start Date', dayIn(0));
  server.faults.lose('POST /user/tracker/13');
  // The server stores the entry but its answer is lost, and the button is pressed twice. The count
  // of `before + 1` further down shows that neither led to a second entry.
  await pressTwice(button(page, 'Create Period Entry'));
  await read(page, 'Period entry created successfully');

  server.faults.cut('/user/period-tracker/note');
  const note = page.getByPlaceholder('Feeling energetic/ cramps/ happy...');
  await note.fill('Cramps, but a good day');
  await button(page, 'Save').click();
  await read(page, 'Unable to reach services');
  server.faults.restore();
  await page.reload();
  await openScreen(page, 'PeriodsTracker');
  await expect(note).toHaveValue('Cramps, but a good day');
  await pressTwice(button(page, 'Save'));
  await read(page, 'Note saved successfully');
  await page.getByRole('tab', { name: 'Calendar' }).click();
  await page.getByRole('button', { name: /, today, period$/ }).click();
  await expect(page.getByText('Cramps, but a good day', { exact: true })).toHaveCount(1);
  await button(page, 'Close').last().click();

  await comeBackAfter(page, 3);
  await page.getByRole('tab', { name: 'Input' }).click();
  await pickDate(page, 'Period End Date', dayIn(3));
  await button(page, 'Update Period Entry').click();
  await read(page, 'Period entry updated successfully');
  // First and last day both count: from day 0 to day 3 makes 4 days.
  await expect(page.getByLabel('Period Cycle Length: 4 days')).toBeVisible();
  expect(entries(PERIOD)).toHaveLength(before + 1);

  await openScreen(page, 'PregnancyTracker');
  await page.getByText('Current Week').click();
  await page.getByLabel('Current pregnancy week').tap();
  // What stands there goes with the first digit.
  await expect.poll(() => page.evaluate(() => String(getSelection()))).toBe('1');
  // The 1 is selected by now, so the 8 replaces it; typed too early, it would stand beside the 1.
  await page.keyboard.type('8');
  server.faults.lose('POST /user/tracker/14');
  await pressTwice(button(page, 'Start Tracking'));
  await expect(page.getByText('Week 8 • Day 1')).toBeVisible();
  await comeBackAfter(page, 1);
  await expect(page.getByText('Week 8 • Day 2')).toBeVisible();
  // The week needs no connection.
  server.faults.cut('/user/tracker');
  await page.reload();
  await openScreen(page, 'PregnancyTracker');
  await expect(page.getByText('Week 8 • Day 2')).toBeVisible();
  server.faults.restore();
  // What stops it by a slip can be undone, also when the answer gets lost.
  server.faults.lose('PUT /user/pregnancy-tracker');
  await button(page, 'Stop Tracking').click();
  await expect(page.getByText('Start Tracking Your Pregnancy')).toBeVisible();
  await button(page, 'Undo').click();
  await expect(page.getByText('Week 8 • Day 2')).toBeVisible();
  // Lost answers, a stop and its undoing must leave the one entry, not a second beside it.
  expect(entries(PREGNANCY)).toHaveLength(1);
});

test('nothing is foretold or stored from a day that nobody has picked', async ({
  openApp,
  server,
}) => {
  const page = await openApp({ as: 'noah@example.com', timezoneId });
  await openScreen(page, 'PeriodsTracker');
  const unknown = page.getByLabel('Ovulation Day: --');
  await expect(unknown).toBeVisible();
  await pickDate(page, 'Period Start Date', dayIn(-3));
  await expect(unknown).toBeHidden();

  await openScreen(page, 'PregnancyTracker');
  await expect(button(page, 'Start Tracking')).toBeDisabled();
  await pickDate(page, 'Select your last menstrual period date', dayIn(-30));
  // The line goes right after it.
  server.faults.cut('/user/tracker/aggregate-data');
  await button(page, 'Start Tracking').click();
  // Thirty days are four full weeks and two days, and the day under way counts as the third.
  await expect(page.getByText('Week 4 • Day 3')).toBeVisible();
  await button(page, 'Stop Tracking').press('Enter');
  await expect(page.getByText('Failed to stop tracking')).toBeVisible();
  server.faults.restore();
  await button(page, 'Stop Tracking').press('Enter');
  await expect(page.getByText('Start Tracking Your Pregnancy')).toBeVisible();
});
