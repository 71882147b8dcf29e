/*
 * Checks what experts see and set about money, and the code they copy for their own site. Each
 * test signs in through `expert`, which builds the address from a first name and picks the
 * provider edition. Stored data or faults are arranged before the screen that reads them is
 * opened.
 */
import { meetings } from '../dev-server/care/meetings.ts';
import { button, expect, openScreen, PROVIDER_APP, test } from './story.ts';

const expert = (name: string) => ({ as: `${name}@example.com`, edition: PROVIDER_APP });

test('an expert reads the billing of any month, also after one that did not load', async ({
  openApp,
  server,
}) => {
  const held = meetings(server.world).sessions.find(({ id }) => id === 1699);
  const now = new Date();
  const lastYear = now.getUTCFullYear() - 1;
  // Moves a known session to last February, so there is a month with exactly this entry to look
  // for. If the session were missing, the date would land in a throwaway object and the test would
  // stop at the missing text below.
  Object.assign(held ?? {}, { time: `${lastYear}-02-10T09:00:00.000Z` });
  const page = await openApp({ ...expert('amara'), timezoneId: 'UTC' });
  // `getUTCMonth` counts from 0, hence the + 1: March gives 2 and is asked for as 3. The page runs
  // in UTC as well, so both sides mean the same month even near its end.
  server.faults.fail(`/billing/${now.getUTCMonth() + 1}/${now.getUTCFullYear()}`, 400);
  await openScreen(page, 'Billing');
  await expect(page.getByText('Error Occured Please try after Some time')).toBeVisible();

  await page.getByText(/^\w{3}, \d{4}$/).click();
  // Goes back one year in the picker, so it has to come before the month is chosen.
  await button(page, 'Previous').click();
  await page.getByText('Feb', { exact: true }).click();
  await button(page, 'OK').click();
  await expect(page.getByText('= 60')).toBeVisible();
  await page.getByText('Billed Sessions', { exact: true }).click();
  await page.getByText(`Feb 10, ${lastYear} at 09:00`).click();
  await expect(page.getByText('I could say what I had been carrying around')).toBeVisible();
});

test('a minimum rate is saved as it is meant, and for the service it was typed for', async ({
  openApp,
  server,
}) => {
  const page = await openApp(expert('jonas'));
  await openScreen(page, 'Premium');
  const rate = page.getByLabel('Minimum Rate');
  await expect(rate).toHaveValue('20');
  await rate.fill('1,500');
  await button(page, 'Update').click();
  await expect(page.getByText('Please enter a valid minimum rate')).toBeVisible();
  // A comma before two digits is a decimal sign, so this becomes 12.5. In "1,500" it could also
  // part the thousands, and that is refused instead of being saved as 1.5.
  await rate.fill('12,50');
  server.faults.lose('PATCH /premium/preferences');
  await button(page, 'Update').click();
  await expect(page.getByText('Unable to reach services')).toBeVisible();
  await button(page, 'Update').click();
  await expect(page.getByText('Preferences updated successfully')).toBeVisible();
  await expect(rate).toHaveValue('12.5');

  // Typed for Nutrition but not saved. The empty field after the switch shows that 15 is not
  // carried over to Fitness.
  await rate.fill('15');
  await page.getByRole('combobox', { name: 'Nutrition' }).click();
  await page.getByText('Fitness', { exact: true }).click();
  await expect(rate).toHaveValue('');
});

test('an expert takes along the code that leads to the profile of one service', async ({
  openApp,
}) => {
  const page = await openApp(expert('jonas'));
  await openScreen(page, 'Grow');
  await page.getByRole('combobox', { name: 'Dietitian' }).click();
  await page.getByText('Fitness coach', { exact: true }).click();
  await button(page, 'Use this icon').click();
  await button(page, 'Copy').click();
  await expect(page.getByText('Icon code shared!')).toBeVisible();
  const code = await page.evaluate(() => window.phone.clipboard);
  // Inside an attribute the & of the address has to be written as `&amp;`. The `s` flag lets the
  // dot run across line breaks in the drawing.
  expect(code).toMatch(/^<a href="[^"]+\?service=10&amp;from=share"><svg .*<\/svg><\/a>$/s);
});
