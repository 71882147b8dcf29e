/*
 * Plays a user's visit to the profile screen in a browser page and compares what the page shows
 * with what the local server has stored. Each test gets its page from openApp and reaches the
 * screen through openProfile. Where an answer has to be late, refused or lost, server.faults or a
 * page route is set before the tap that sends the request, and a held answer is let go only after
 * the form has been changed meanwhile. The session tests depend on how many sessions exist and on
 * which row stands first.
 */
import type { Page } from '@playwright/test';
import { lastCode } from './signInStory.ts';
import { button, chooseFile, comeBack, expect, openScreen, tapOn, test, times } from './story.ts';

const MAYA = 'maya@example.com';
/**
 * These bytes are no real PNG, only the name and the type say so. The upload therefore works only
 * as long as neither the page nor the server has to decode the picture.
 */
const picture = { name: 'me.png', mimeType: 'image/png', buffer: Buffer.from('not much') };

/**
 * Waits for the heading, so that the next tap or lookup does not run before the screen is there.
 */
const openProfile = async (page: Page) => {
  await openScreen(page, 'AboutMe');
  await expect(page.getByText('Profile Settings')).toBeVisible();
};

test('what is typed outlives a code, a late answer and a picture', async ({ openApp, server }) => {
  const page = await openApp({ as: MAYA });
  await openProfile(page);
  await button(page, 'Edit').click();
  const name = page.getByLabel('NAME *');
  await name.fill('Maya Rao');
  const phone = page.getByLabel('Phone number');

  // Ines has this number.
  await phone.fill('+33612345678');
  await button(page, 'Verify').click();
  await expect(page.getByText('Already in use')).toBeVisible();
  // Typed with brackets, spaces and a dash and without a country code. The field is later expected
  // to hold 2025550123, and the server +1 2025550123.
  await phone.fill('(202) 555-0123');
  await button(page, 'Verify').click();
  const code = page.getByPlaceholder('Enter OTP');
  await code.fill('000000');
  // With the code field there are two buttons named Verify, and Playwright refuses to click a
  // locator with several matches. The last one belongs to the code, the first to the number.
  await button(page, 'Verify').last().click();
  await expect(page.getByText('This code is not valid')).toBeVisible();
  // The wrong try before must not have used up the code that was sent.
  await code.fill(lastCode(server));
  // The profile comes again when the user is typing already.
  const comes = server.faults.hold('/user/basic-details', 1);
  await button(page, 'Verify').last().click();
  await expect(page.getByText('Phone verified successfully')).toBeVisible();
  // Typed while the answer with the stored profile is still held. If that answer filled the form
  // again, this name would be gone when it is looked at further down.
  await name.fill('Maya Lindqvist Rao');
  comes();
  await expect(phone).toHaveValue('2025550123');

  // The picture arrives, what follows it does not.
  await button(page, 'Upload').click();
  await chooseFile(page, button(page, 'Gallery'), picture);
  // Only the first such request fails. The picture itself is stored by then, so the page is left
  // with a half-finished save.
  server.faults.fail('/user/update-user-details', 500, { message: 'Please try later' }, 1);
  await button(page, 'Save').click();
  await expect(page.getByText('Please try later')).toBeVisible();
  await expect(button(page, 'Upload')).toBeVisible();
  await expect(name).toHaveValue('Maya Lindqvist Rao');

  await button(page, 'Save Changes').click();
  await expect(button(page, 'Edit')).toBeVisible();
  // One upload for two saves: the second one must send the remaining details without the picture
  // that the server already has.
  expect(times(server, 'POST /user/update-user-image')).toBe(1);
  expect(server.world.person(MAYA)).toMatchObject({
    name: 'Maya Lindqvist Rao',
    phone: '+1 2025550123',
    image: expect.stringContaining('/uploads/'),
  });
});

test('a new phone number that nobody has proved is not lost by saving the rest', async ({
  openApp,
  server,
}) => {
  const page = await openApp({ as: MAYA });
  await openProfile(page);
  await button(page, 'Edit').click();
  await page.getByLabel('NAME *').fill('Maya Rao');
  // Holds the save so that the phone number is typed while it is under way. Its answer then meets
  // a form that holds more than was sent.
  const save = server.faults.hold('/user/update-user-details', 1);
  await button(page, 'Save Changes').click();
  await page.getByLabel('Phone number').fill('2025550123');
  save();
  await expect(page.getByText('Verify your new phone number to save it')).toBeVisible();
  await expect(page.getByLabel('Phone number')).toHaveValue('2025550123');
  // The name is saved, but the number stays at the old one ending in 0101, because the one ending
  // in 0123 has not been proved by a code.
  expect(server.world.person(MAYA)).toMatchObject({ name: 'Maya Rao', phone: '+1 2025550101' });

  // The number is put right while the code of the first one is on its way.
  const letGo = server.faults.hold('/user/profile/send-otp', 1);
  await button(page, 'Verify').click();
  await page.getByLabel('Phone number').fill('2025550132');
  letGo();
  // The message has to name the number to which the code went, ending in 0123, and not the one
  // ending in 0132 that stands in the field by now.
  await expect(page.getByText('sent to +1 2025550123')).toBeVisible();
  await page.getByPlaceholder('Enter OTP').fill(lastCode(server));
  // The answer to the code gets lost on top.
  server.faults.lose('POST /user/profile/verify-otp');
  await button(page, 'Verify').last().click();
  await expect(page.getByText('Phone verified successfully')).toBeVisible();
  // What was proved is the number ending in 0123. The success must not write it over the newer
  // one, which still needs a code of its own, so Verify stays enabled.
  await expect(page.getByLabel('Phone number')).toHaveValue('2025550132');
  await expect(button(page, 'Verify')).toBeEnabled();
});

test('one changed notice leaves the others as they were, though they loaded late', async ({
  openApp,
  server,
}) => {
  const page = await openApp({ as: MAYA });
  // Without a count the refusal lasts until restore, so the page cannot get the preferences by
  // asking again before that.
  server.faults.fail('/user/notification-preference', 403, { message: 'Not now' });
  await openProfile(page);
  await page.getByRole('tab', { name: 'Notification preferences' }).click();
  await expect(button(page, 'Retry')).toBeVisible();
  const offers = page.getByRole('switch', { name: 'Promotional Offers' });
  // As long as the stored choices are unknown, a switch must not be movable: its position would
  // say nothing about what the server has.
  await expect(offers).toBeDisabled();
  server.faults.restore();
  await button(page, 'Retry').click();
  await expect(page.getByRole('switch', { name: 'New Resources' })).toBeChecked();
  // Read only after another switch has shown its stored state. Before that the position would be a
  // mere default, and the expected opposite could be wrong.
  const wasOn = await offers.isChecked();
  // Taps the words and not the switch, so the label has to work as well.
  await page.getByText('Promotional Offers').tap();
  await expect(offers).toBeChecked({ checked: !wasOn });
  await button(page, 'Save Preferences').click();
  await expect(page.getByText('Notification preferences saved!')).toBeVisible();
  await expect(button(page, 'Save Preferences')).toBeHidden();
  // Maya had refused these.
  for (const name of ['Session Summaries', 'Weekly Progress Reports']) {
    // Had the save sent defaults for the notices that were not touched, these two would be on now.
    await expect(page.getByRole('switch', { name })).not.toBeChecked();
  }
});

test('a notice that is put back after a lost answer is put back on the server', async ({
  openApp,
}) => {
  const page = await openApp({ as: MAYA });
  await openProfile(page);
  await page.getByRole('tab', { name: 'Notification preferences' }).click();
  const reminders = page.getByRole('switch', { name: 'Appointment Reminders' });
  await expect(reminders).toBeChecked();
  // It is stored, and then the connection is gone.
  const notices = '**/user/notification-preference';
  let isCut = false;
  await page.route(notices, async (route) => {
    if (route.request().method() === 'PUT') {
      // Sends the request on to the server without giving the page its answer. From then on each
      // request to this address is aborted, reads too, so the page cannot find out that the change
      // was stored.
      await route.fetch();
      isCut = true;
    }
    return isCut ? route.abort() : route.continue();
  });
  await reminders.click();
  await button(page, 'Save Preferences').click();
  await expect(page.getByText('Unable to reach services')).toBeVisible();
  await page.unroute(notices);

  // The switch is back where the page first loaded it, while the server has it off. A page that
  // compares only with what it loaded would see nothing to save.
  await reminders.click();
  await button(page, 'Save Preferences').click();
  await expect(page.getByText('Notification preferences saved!')).toBeVisible();
  // After a reload the switch can only show what the server has, not what the page remembers.
  await page.reload();
  await openProfile(page);
  await page.getByRole('tab', { name: 'Notification preferences' }).click();
  await expect(reminders).toBeChecked();
});

test('whoever joins an employer’s plan can choose an expert at once', async ({ openApp }) => {
  const page = await openApp({ as: 'noah@example.com' });
  await openProfile(page);
  // The spaces around the code must not make it invalid.
  await page.getByPlaceholder('Enter code').fill(' TeamCare ');
  await button(page, 'Submit').click();
  await expect(page.getByText('Corporate code applied successfully!')).toBeVisible();
  await expect(page.getByText('Got a corporate invite code?')).toBeHidden();
  await openScreen(page, 'Chat');
  await expect(page.getByText('Choose your expert')).toBeVisible();
});

test('another phone is signed out from here', async ({ openApp }) => {
  // Opened first, so that its session exists when the other page loads the list.
  const lost = await openApp({ as: MAYA, edition: 'org.zevanor.therapy' });
  await openProfile(lost);
  const page = await openApp({ as: MAYA });
  await openProfile(page);
  await page.getByRole('tab', { name: 'Security Settings' }).click();
  // The wait starts before the session is revoked and is awaited at the end. The message thus
  // counts whenever it comes, even if it has gone again by then.
  const isTold = expect(
    lost.getByText('Your session has expired. Please login again'),
  ).toBeVisible();
  // The last used of the others stands first after this one.
  await page
    .getByRole('button', { name: /^Revoke/ })
    .first()
    .click();
  await expect(page.getByText('Session revoked successfully')).toBeVisible();
  // Unless it has noticed by itself.
  await comeBack(lost);
  await isTold;
});

test('a second tap does not sign out the phone whose row has moved up', async ({
  openApp,
  server,
}) => {
  const page = await openApp({ as: MAYA, time: Date.now() });
  await openProfile(page);
  await page.getByRole('tab', { name: 'Security Settings' }).click();
  const revoke = page.getByRole('button', { name: /^Revoke/ });
  // Two rows are needed: when the first goes, the second moves into its place, under the finger.
  await expect(revoke).toHaveCount(2);
  // The page may still be scrolling to its tabs.
  await revoke.first().hover();
  // Above the messages, and with the page's end out of sight: else what stands above would slide down.
  await revoke.first().evaluate((row: HTMLElement) => {
    row.style.scrollMarginBottom = '140px';
    row.scrollIntoView({ block: 'end' });
  });
  // Gives back a function that taps this same place again. A new click on the locator would look
  // for the row anew and not show what a finger does.
  const tap = await tapOn(revoke.first());
  const signedOut = () => times(server, 'POST /user/revoke-session');
  // However slow this machine is, the second one follows at once.
  await page.clock.setFixedTime(Date.now());
  await tap();
  await expect(revoke).toHaveCount(1);
  await tap();
  // Listens before the page comes back, otherwise a quick answer could be missed. Only when the
  // list has been read again is the count of one worth something.
  const read = page.waitForResponse(/active-sessions/);
  await comeBack(page);
  await (await read).finished();
  expect(signedOut()).toBe(1);
  // Who clears the list quickly means the next row by then.
  await page.clock.setFixedTime((await page.evaluate(() => Date.now())) + 400);
  await tap();
  await expect(revoke).toHaveCount(0);
  expect(signedOut()).toBe(2);
});
