/*
 * Presses for glasses of water and checks that each counts once and on its own day, through lost
 * answers, a reload, a new morning and a time zone ahead of the server's. The number on the
 * pressed page proves little alone, since the app may show what it has not delivered. A second
 * phone or `glassesOf` therefore tells what the server has. Days hang on the phone's clock and on
 * the world's zone, so the tests set both with care for the order.
 */
import type { Page } from '@playwright/test';
import { entriesOf } from '../dev-server/features/trackers.ts';
import type { LocalServer } from '../dev-server/server.ts';
import { HOUR } from '../dev-server/times.ts';
import { diaryOf, moveDays, opening } from '../dev-server/trackers/diary.ts';
import { WATER } from '../dev-server/trackers/entry.ts';
import { button, comeBack, comeBackAfter, expect, openScreen, test } from './story.ts';

const MAYA = 'maya@example.com';
const more = (page: Page) => button(page, 'One glass more');
/** What the server has, of all days. */
const glassesOf = ({ world }: LocalServer, email: string) => {
  // Values are added, not entries, and an entry without one counts as 0. An unknown address gives
  // 0 as well.
  const person = world.person(email);
  const entries = person ? entriesOf(world, person, WATER) : [];
  return entries.reduce((sum, { value = 0 }) => sum + value, 0);
};
/**
 * Exact, because "1 of 8 glasses" is also part of "11 of 8 glasses".
 */
const count = (page: Page, text: string) =>
  expect(page.getByText(text, { exact: true })).toBeVisible();

test('glasses count once, whatever becomes of the connection and the app', async ({
  server,
  openApp,
}) => {
  const page = await openApp({ as: MAYA });
  await openScreen(page, 'WaterTracker');
  await count(page, '3 of 8 glasses');
  // What the server has shows on another phone.
  const other = await openApp({ as: MAYA });
  // It sends an entry of its own when it opens, which must not meet the fault below.
  const isFollowed = other.waitForResponse(/\/user\/tracker\/1\/entry$/);
  await openScreen(other, 'WaterTracker');
  await isFollowed;
  const stored = (text: string) =>
    expect(async () => {
      // Coming back makes the second phone look again. The rounds repeat because the first phone's
      // glass may still be on its way.
      await comeBack(other);
      await expect(other.getByText(text, { exact: true })).toBeVisible({ timeout: 500 });
    }).toPass();

  // They arrive, and only the answer is lost.
  server.faults.lose('POST /user/tracker/1/entry');
  // From 3, two presses make 5. Were the glass with the lost answer sent again and booked twice,
  // the other phone would show more.
  await more(page).click();
  await more(page).click();
  await count(page, '5 of 8 glasses');
  await stored('5 of 8 glasses');

  server.faults.cut('/user/tracker');
  await more(page).click();
  await expect(
    page.getByText('Failed to upload water data. Please try again.', { exact: true }),
  ).toBeVisible();
  // Still without a connection: 5 and two undelivered glasses make 7.
  await more(page).click();
  await count(page, '7 of 8 glasses');
  // The app is closed before there is a connection again.
  await page.reload();
  // Only now, after the reload, can they be delivered, so the phone itself must have kept them.
  server.faults.restore();
  await openScreen(page, 'WaterTracker');
  await count(page, '7 of 8 glasses');
  await stored('7 of 8 glasses');

  await more(page).click();
  await expect(page.getByText('Congratulations Maya!')).toBeVisible();
  await button(page, 'Continue').click();
  await count(page, '8 of 8 glasses 🏆');
  await stored('8 of 8 glasses 🏆');
});

test('who comes back the next morning counts for the new day, and the last glass for the old one', async ({
  server,
  openApp,
}) => {
  const page = await openApp({ as: MAYA, time: Date.now() });
  await openScreen(page, 'WaterTracker');
  await count(page, '3 of 8 glasses');
  await more(page).click();
  // Nothing waits for the upload between the last press and the next morning. The other phone
  // below has to find that glass on the old day, as 3 + 1 = 4.
  await comeBackAfter(page, 1);
  await count(page, '0 of 8 glasses');
  await expect(page.getByText('Today', { exact: true })).toBeVisible();
  await more(page).click();
  await count(page, '1 of 8 glasses');

  // Another phone in the old day's evening: the glass is not booked on that day's first minutes.
  const now = Date.now();
  // For a day that opens at midnight this is 22:00. When the test runs at 23:00 it stays 23:00, so
  // the phone's clock does not go back behind the glass just drunk.
  const evening = Math.max(now, Date.parse(opening(server.world, now)) + 22 * HOUR);
  const other = await openApp({ as: MAYA, time: evening });
  await openScreen(other, 'WaterTracker');
  await count(other, '4 of 8 glasses');
});

test('a day with more glasses than anybody drinks can be brought back', async ({
  server,
  openApp,
}) => {
  const maya = server.world.people.find(({ email }) => email === MAYA);
  if (!maya) throw new Error('Maya is missing');
  // Put into the diary before the app opens. With the 3 that Maya has already it makes 63, and one
  // glass less leaves 62.
  diaryOf(server.world, maya).entries.push({ id: 1, tracker: 1, at: Date.now(), value: 60 });
  const page = await openApp({ as: MAYA });
  await openScreen(page, 'WaterTracker');
  await expect(more(page)).toBeDisabled();
  await button(page, 'One glass less').click();
  await expect(page.getByText(/^62 of 8/)).toBeVisible();
});

test('where the server’s date is another one, glasses and the last night stay on their day', async ({
  server,
  openApp,
}) => {
  // Eight in the morning in Sydney is 21:00 on 12 March in UTC, so the two dates differ.
  const page = await openApp({
    as: 'noah@example.com',
    timezoneId: 'Australia/Sydney',
    time: Date.parse('2025-03-13T08:00:00+11:00'),
  });
  // `openApp` has just moved the world's days to Sydney. Without this step back to UTC the phone
  // and the server would agree.
  moveDays(server.world, 'UTC');
  await openScreen(page, 'WaterTracker');
  await more(page).click();
  await count(page, '1 of 10 glasses');
  // The glass has to be on the server before the app comes back. This sum would find it on a wrong
  // day too; the 2 below shows that the phone finds it on its own.
  await expect.poll(() => glassesOf(server, 'noah@example.com')).toBe(1);
  await comeBack(page);
  await more(page).click();
  await count(page, '2 of 10 glasses');

  await openScreen(page, 'SleepTracker');
  await button(page, 'Add Sleep').click();
  await count(page, '8h 0m');
  // By now it is that date in Greenwich, too.
  await page.clock.setSystemTime(Date.parse('2025-03-13T13:00:00+11:00'));
  await comeBack(page);
  // It is now 02:00 on 13 March in UTC. The same night is added again and must run into the first,
  // which it could not if that had slipped to another day.
  await button(page, 'Add Sleep').click();
  await expect(page.getByText(/overlaps with an existing one/)).toBeVisible();
  await count(page, '8h 0m');
  await expect(button(page, 'Today, choose a day')).toBeVisible();
});
