/*
 * Records blood pressure, glucose, sleep and weight through the tracker screens and checks the
 * entries in the local server's world against what the page shows. Most tests pass openApp a fixed
 * time, a time zone or both where the day matters, because an entry's day follows from the user's
 * clock. Faults are set before the tap that submits, and stored reads the result directly, so a
 * lost answer can be told from a lost entry.
 */
import type { Page } from '@playwright/test';
import { entriesOf } from '../dev-server/features/trackers.ts';
import type { LocalServer } from '../dev-server/server.ts';
import { GLUCOSE, PRESSURE, SLEEP, WEIGHT } from '../dev-server/trackers/entry.ts';
import { button, expect, openScreen, test } from './story.ts';

const MAYA = 'maya@example.com';
const NOAH = 'noah@example.com';

/**
 * The name must match exactly, since Playwright otherwise also accepts a field whose name merely
 * contains it.
 */
const field = (page: Page, name: string) => page.getByRole('textbox', { name, exact: true });
/**
 * Takes the last match, because the same text can stand on the page more than once and several
 * matches would fail the check.
 */
const shows = (page: Page, text: string) =>
  expect(page.getByText(text, { exact: true }).last()).toBeVisible();

/**
 * An unknown address gives an empty list and no error, just like a person without entries.
 */
const stored = (server: LocalServer, email: string, tracker: number) => {
  const person = server.world.person(email);
  return person ? entriesOf(server.world, person, tracker) : [];
};

test('a reading stays in its form until the server has it, and is stored once', async ({
  server,
  openApp,
}) => {
  const page = await openApp({ as: NOAH });
  await openScreen(page, 'BloodPressure');
  await button(page, 'Add Blood Pressure').click();
  await field(page, 'Systolic').fill('130');
  // Equal values are refused too: 130 over 130 fails, 130 over 85 goes through.
  await field(page, 'Diastolic').fill('130');
  await button(page, 'Submit').click();
  await shows(page, 'Systolic pressure must be greater than diastolic pressure');

  await field(page, 'Diastolic').fill('85');
  // Refuses one request with an empty body, so the page has to show a message of its own and keep
  // what was typed.
  server.faults.fail('POST /user/tracker/blood-pressure-entry', 400, {}, 1);
  await button(page, 'Submit').click();
  await shows(page, 'Failed to add blood pressure record. Please try again.');
  await expect(field(page, 'Diastolic')).toHaveValue('85');

  // It arrives, but its answer and all that follows get lost.
  server.faults.lose('POST /user/tracker/blood-pressure-entry');
  server.faults.cut('/user/tracker/blood-pressure-data');
  await button(page, 'Submit').click();
  // The page is told nothing, so the server is asked until the entry is there. The second Submit
  // then sends the same reading again, and the count must stay at one.
  await expect.poll(() => stored(server, NOAH, PRESSURE).length).toBe(1);
  await expect(button(page, 'Submit')).toBeEnabled();
  server.faults.restore();
  await button(page, 'Submit').click();
  await button(page, 'Update Blood Pressure').click();
  expect(stored(server, NOAH, PRESSURE)).toHaveLength(1);

  // Of two readings in a day the chart shows the last, not their sum.
  await field(page, 'Systolic').fill('121');
  await field(page, 'Diastolic').fill('80');
  const letGo = server.faults.hold('POST /user/tracker/blood-pressure-entry');
  await button(page, 'Submit').click();
  await expect(button(page, 'Submit')).toBeDisabled();
  // A correction would be lost unseen when the form closes.
  await field(page, 'Systolic').click({ force: true });
  await expect(field(page, 'Systolic')).not.toBeFocused();
  letGo();
  // The mean pressure of the last reading: 80 + (121 - 80) / 3 = 93.67, shown as 93.7. A sum with
  // the first reading would start from 251 over 165.
  await expect(page.getByText('93.7 mmHg')).toBeVisible();
  await expect(page.getByLabel(/Chart\. systolic: \w+ 121\. diastolic: \w+ 80$/)).toBeVisible();
});

test('blood glucose is typed with a comma, in either unit, for a day that was picked', async ({
  server,
  openApp,
}) => {
  // In Los Angeles it is still eight in the evening of 12 March at this moment, so 11 March is
  // yesterday there, though in UTC it is two days back.
  const page = await openApp({
    as: NOAH,
    timezoneId: 'America/Los_Angeles',
    time: Date.parse('2025-03-13T03:00:00Z'),
  });
  await openScreen(page, 'DiabetesTracker');
  await button(page, 'Today, choose a day').click();
  await button(page, '11 March').click();
  await button(page, 'Add Blood Glucose').click();
  await field(page, 'Before meal').fill('5,6');
  // Screen and form both offer the unit; the last one is the form's. Changing it between the
  // fields must leave the 5,6 typed in mmol/L as it is.
  await page.getByRole('radio', { name: 'mg/dl' }).last().click();
  await field(page, 'After meal').fill('123');
  await button(page, 'Submit').click();
  await expect(page.getByText('5.6 mmol/L')).toBeVisible();
  await page.getByRole('radio', { name: 'mg/dl' }).click();
  await expect(page.getByText('123 mg/dl')).toBeVisible();
  await shows(page, 'Yesterday');
  const [entry] = stored(server, NOAH, GLUCOSE);
  // 19:00 UTC is noon in Los Angeles, seven hours behind in summer time. A reading for a picked
  // day is stored at that day's noon.
  expect(new Date(entry?.at ?? 0).toISOString()).toBe('2025-03-11T19:00:00.000Z');
  // Nothing is made up for what was not measured.
  expect(entry?.reading).toEqual({ before_meal: 5.6, after_meal: 123 / 18.018 });
});

test('the strip opens on days that can be chosen, and again on the chosen one', async ({
  openApp,
}) => {
  const sunday = Date.parse('2025-03-16T10:00:00Z');
  const page = await openApp({ as: NOAH, time: sunday });
  await openScreen(page, 'WeightTracker');
  await button(page, 'Today, choose a day').click();
  // The ratio of 1 asks for the whole button to be in view, not just an edge of it.
  await expect(button(page, '16 March, today')).toBeInViewport({ ratio: 1 });
  await expect(button(page, '12 March')).toBeInViewport({ ratio: 1 });

  await button(page, 'Prev month').click();
  await button(page, '10 February').click();
  // The button now carries the chosen day. The strip has to open around it and not around today in
  // March.
  await button(page, 'Feb 10, choose a day').click();
  await expect(button(page, '10 February')).toBeInViewport({ ratio: 1 });
});

test('a night is logged once, on the day on which it ended, also when its answer gets lost', async ({
  server,
  openApp,
}) => {
  // Too early for the night that is still to end at half past six.
  const time = Date.parse('2025-03-13T05:00:00+01:00');
  const page = await openApp({ as: NOAH, timezoneId: 'Europe/Berlin', time });
  await openScreen(page, 'SleepTracker');
  await shows(page, 'No sleep data available');
  // The entry is stored but its answer is lost, and still the page has to report success without
  // logging the night twice.
  server.faults.lose('POST /user/tracker/4/entry');
  await button(page, 'Add Sleep').click();
  await shows(page, 'Sleep logged successfully!');
  await shows(page, '8h 0m');
  // The form offers the same night again, which the server already has, so it is refused as
  // overlapping.
  await button(page, 'Add Sleep').click();
  await expect(
    page.getByText(/overlaps with an existing one \(10:30 PM – 06:30 AM\)/),
  ).toBeVisible();
  await shows(page, 'Yesterday');
  const nights = stored(server, NOAH, SLEEP);
  // 11:00 UTC is noon in Berlin. The night from 10:30 PM to 06:30 AM is eight hours long and
  // counts for 12 March, the day of its end.
  expect(nights.map(({ at }) => new Date(at).toISOString())).toEqual(['2025-03-12T11:00:00.000Z']);
  await button(page, 'Delete the sleep of 8h 0m').click();
  await shows(page, 'No sleep data available');
});

test('a weight is stored when the user leaves at once, and the target is celebrated', async ({
  server,
  openApp,
}) => {
  const page = await openApp({ as: MAYA });
  await openScreen(page, 'WeightTracker');
  const less = button(page, 'One kilogram less');
  const weight = page.getByText(/^\d+\.\d\d Kg$/);
  const before = Number.parseFloat(await weight.innerText());
  for (const _ of [1, 2, 3]) await less.click();
  await expect(weight).toHaveText(`${(before - 3).toFixed(2)} Kg`);
  // Leaves right after the presses, so whatever has not been sent yet must still go out.
  await button(page, 'Back').click();
  // A slow machine's presses may be sent in two goes.
  await expect.poll(() => stored(server, MAYA, WEIGHT).at(-1)?.value).toBeCloseTo(before - 3);

  await openScreen(page, 'WeightTracker');
  // Number drops closing zeros: from 72.50 the target is 68.5, typed as 68,5. The weight stands
  // three below the start, so one kilogram is left.
  const target = String(Number((before - 4).toFixed(2)));
  await button(page, 'Change the target').click();
  await field(page, 'Weight Target').fill(target.replace('.', ','));
  // How it is written changes nothing about it.
  await page.getByRole('radio', { name: 'Lbs' }).last().click();
  await button(page, 'Submit').click();
  await shows(page, '1.00 Kg more to lose');
  await less.click();
  await shows(page, `You've achieved your target weight of ${target} Kg! 🎯`);
  await button(page, 'Continue').click();
  await shows(page, 'Target achieved! 🏆');
});
