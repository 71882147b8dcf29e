import type { Page } from '@playwright/test';
import { button, expect, openScreen, pressTwice, test, times } from './story.ts';

/**
 * Returns the ids of the reminders set on the phone at this moment, so leftovers of an earlier
 * setting show up as extra ids.
 */
const set = (page: Page) => page.evaluate(() => window.phone.reminders.map(({ id }) => id));
const told = (page: Page, text: string) =>
  expect(page.getByText(text, { exact: true })).toBeVisible();

test('a reminder rings as it was set last, until it is turned off', async ({ server, openApp }) => {
  const page = await openApp({ as: 'noah@example.com' });
  await openScreen(page, 'WaterTracker');
  await button(page, 'SET reminder').click();
  await page.getByRole('switch').click();
  await pressTwice(button(page, 'Set Reminder'));
  await told(page, 'Reminder set to drink water 3 times daily');
  expect(await set(page)).toHaveLength(3);
  await page.evaluate(() => window.phone.ring());
  expect(await page.evaluate(() => window.phone.notifications.at(-1)?.title)).toBe(
    '💧 Hydration Reminder!',
  );

  await button(page, 'EDIT reminder').click();
  await page.getByRole('radio', { name: 'Remind me every week on' }).click();
  await button(page, 'Monday').click();
  await page.getByRole('combobox').click();
  await page.getByText('Thursday', { exact: true }).click();
  await button(page, 'SAVE').click();
  // Only the answer gets lost.
  server.faults.lose('PUT /user/reminder/tracker');
  await button(page, 'Update Reminder').click();
  await told(page, 'Failed to set reminder. Please try again.');
  // The server has the change already, so the same update is sent twice and must succeed the
  // second time.
  await button(page, 'Update Reminder').click();
  await told(page, 'Reminder set to drink water every week on Thursday');
  // One id is left: the weekly reminder has replaced the three daily ones and not joined them.
  expect(await set(page)).toEqual(['water_001']);

  await button(page, 'EDIT reminder').click();
  await expect(button(page, 'Thursday')).toBeEnabled();
  await page.getByRole('switch').click();
  await button(page, 'Update Reminder').click();
  await told(page, 'Water reminders turned off');
  await expect(button(page, 'SET reminder')).toBeVisible();
  expect(await set(page)).toEqual([]);
  // Two quick presses at the start made only one reminder, and the later changes did not create
  // another.
  expect(times(server, 'POST /user/reminder/tracker')).toBe(1);
});
