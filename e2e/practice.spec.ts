/*
 * Takes an expert through the profile switches, logging out and deleting the account, and compares
 * what the phone shows with what the server did. A second page plays the client who follows the
 * shared link. Refusals, lost answers and an answer that arrives late are set up so that the
 * switches have to end on the true state, and double taps must count once.
 */
import { followRequests } from './followRequests.ts';
import {
  button,
  comeBack,
  expect,
  openScreen,
  PROVIDER_APP,
  pressTwice,
  test,
  times,
} from './story.ts';

const jonas = { as: 'jonas@example.com', edition: PROVIDER_APP };

test('an expert’s morning: what the switches show is what clients find', async ({
  openApp,
  server,
}) => {
  const page = await openApp(jonas);
  await expect(page.getByRole('tab', { name: 'Home' })).toHaveAttribute('aria-selected', 'true');
  await button(page, 'My Profile').click();
  const service = page.getByRole('combobox');
  const isListed = page.getByRole('switch', { name: 'Profile Visibility' });
  const hasTrial = page.getByRole('switch', { name: 'Free Trial' });
  await expect(hasTrial).toBeChecked();
  await service.click();
  await page.getByText('Fitness').click();
  await expect(hasTrial).not.toBeChecked();
  await button(page, 'Share the link').click();
  await button(page, 'Copy').click();
  const client = await page.context().newPage();
  // The link comes from the phone's clipboard, so the client opens exactly what the expert has
  // copied.
  await client.goto(await page.evaluate(() => window.phone.clipboard));
  await expect(client.getByRole('heading', { name: 'Jonas Weber' })).toBeVisible();

  server.faults.fail('POST /provider/marketing', 403, { message: 'Your documents are missing' }, 1);
  await isListed.click();
  await expect(page.getByText('Your documents are missing')).toBeVisible();
  await expect(isListed).toBeChecked();

  // The profile is read when the expert comes back, and that answer arrives after the change.
  let release = () => {};
  // A promise runs its function at once, so `release` is already the real one when the route below
  // is set up. The same holds for `isRead`.
  const isReleased = new Promise<void>((resolve) => {
    release = resolve;
  });
  let isRead = () => {};
  const hasRead = new Promise<void>((resolve) => {
    isRead = resolve;
  });
  await page.route(
    '**/provider/profile',
    async (route) => {
      // Fetches the profile while it is still visible and keeps that answer back until `release`.
      // Only one read is treated like this, and later ones go straight through.
      const old = await route.fetch();
      isRead();
      await isReleased;
      await route.fulfill({ response: old });
    },
    { times: 1 },
  );
  await comeBack(page);
  // The old profile must have been fetched before the switch is tapped. Otherwise the answer could
  // already contain the change and would no longer be outdated.
  await hasRead;
  await isListed.click();
  await expect(isListed).not.toBeChecked();
  await client.reload();
  await expect(client.getByText('This profile is not public')).toBeVisible();
  await client.close();
  const late = page.waitForResponse('**/provider/profile');
  const atRest = followRequests(page);
  release();
  await (await late).finished();
  // The switch is off already, so checking before the late answer has been dealt with would pass
  // without proving anything.
  await atRest();
  await expect(isListed).not.toBeChecked();
  await expect(service).toHaveText(/Fitness/);

  server.faults.lose('PATCH /provider/free-trial');
  // Taken as two changes, the taps would switch the trial on and off again. One request is
  // expected, and the switch stays on although its answer is lost.
  await pressTwice(hasTrial);
  await expect(hasTrial).toBeChecked();
  expect(times(server, 'PATCH /provider/free-trial')).toBe(1);

  await button(page, 'Back').click();
  await page.getByRole('tab', { name: 'Profile' }).click();
  await button(page, 'Logout').click();
  await expect(page.getByText('Do you want to logout?')).toBeVisible();
  // The question alone must not log anybody out, so no request may have gone before it is
  // answered.
  expect(times(server, 'GET /auth/logout')).toBe(0);
});

test('a deleted expert leaves nothing on the phone, a refused deletion changes nothing', async ({
  openApp,
  server,
}) => {
  const page = await openApp(jonas);
  await openScreen(page, 'ViewProfile');
  const service = page.getByRole('combobox');
  await service.click();
  await page.getByText('Fitness').click();
  server.faults.fail(
    'GET /provider/delete-account',
    409,
    { message: 'You have sessions today' },
    1,
  );
  await button(page, 'Delete').click();
  await button(page, 'Delete Account').click();
  await expect(page.getByText('You have sessions today')).toBeVisible();
  // The chosen service still stands after the refusal, so the screen was not reset.
  await expect(service).toHaveText(/Fitness/);

  await button(page, 'Delete').click();
  await button(page, 'Turn Off Visibility').click();
  await expect(page.getByRole('switch', { name: 'Profile Visibility' })).not.toBeChecked();

  await button(page, 'Delete').click();
  await pressTwice(button(page, 'Delete Account'));
  await expect(page.getByText('Share profile')).toBeHidden();
  await expect(button(page, 'Get Started')).toBeVisible();
  // At once, since it would also go by itself.
  expect(await page.getByText('expired').isVisible()).toBe(false);
  expect(times(server, 'GET /provider/delete-account 200')).toBe(1);
  // A fresh start would sign the expert in again if anything usable had stayed on the phone.
  await page.reload();
  await expect(button(page, 'Get Started')).toBeVisible();
});
