/*
 * Follows a forgotten password from the request for a code to signing in with the new one. The
 * server sends the codes, lastCode fetches them, and signInWith proves at the end which password
 * counts. Requests are cut so that they do not arrive, or lost so that they take effect without
 * the page hearing of it, and the two cases need different ways out. The last test corrects the
 * identifier before any code is requested.
 */
import { enterEmail, enterPhone, lastCode, signInWith } from './signInStory.ts';
import { button, expect, home, test } from './story.ts';

test('a forgotten password is replaced by a new one', async ({ openApp, server }) => {
  const page = await openApp();
  await enterEmail(page, 'noah@example.com');
  await page.getByText('Forgot password?').click();
  server.faults.cut('/auth/forgot-password');
  await button(page, 'Send Recovery Code').click();
  await expect(page.getByText('Unable to reach services')).toBeVisible();
  server.faults.restore();
  await button(page, 'Send Recovery Code').click();
  await expect(page.getByText('Please check your email for the recovery code')).toBeVisible();
  await button(page, 'Next').click();

  const code = page.getByLabel('Enter Verification Code');
  // Typed key by key and without a button, as the check starts from the input itself. A refusal
  // empties the field, unlike on the form for a new account, which keeps the wrong code.
  await code.pressSequentially('wr-ong1');
  await expect(page.getByText('This code is not valid')).toBeVisible();
  await expect(code).toHaveValue('');
  server.faults.cut('/auth/verify');
  // Copied with the blank beside it.
  await code.fill(`${lastCode(server).toLowerCase()} `);
  await expect(page.getByText('Unable to reach services')).toBeVisible();
  server.faults.restore();
  // It arrives this time, and its answer gets lost.
  server.faults.lose('POST /auth/verify');
  await button(page, 'Retry').click();
  // The first Retry has to be over before the second is pressed. It has used up the code on the
  // server, so the second one is told so and a new code is the way on.
  await expect(page.getByText('Verifying code...')).toBeHidden();
  await button(page, 'Retry').click();
  await expect(page.getByText('This code has been used already')).toBeVisible();
  await button(page, 'New code').click();
  await button(page, 'Send Recovery Code').click();
  await button(page, 'Next').click();
  // Read again at this point, because the earlier code is spent and the newest message holds its
  // successor.
  await code.fill(lastCode(server));

  const first = page.getByLabel('New Password');
  const second = page.getByLabel('Confirm Password');
  await first.fill('Better22');
  // A blank at the end makes this a different password. It is not trimmed away as it is for the
  // code.
  await second.fill('Better22 ');
  await button(page, 'Save Password').click();
  await expect(page.getByText("Oops! Passwords don't match.")).toBeVisible();
  await second.fill('Better22');
  await button(page, 'Save Password').click();
  await button(page, 'Continue to Login').click();
  await signInWith(page, 'Better22');
  await expect(home(page)).toBeVisible();
});

test('who does not know whether the new password was saved learns it by signing in', async ({
  openApp,
  server,
}) => {
  const page = await openApp();
  await enterEmail(page, 'noah@example.com');
  await page.getByText('Forgot password?').click();
  await button(page, 'Send Recovery Code').click();
  await button(page, 'Next').click();
  await page.getByLabel('Enter Verification Code').fill(lastCode(server));
  await page.getByLabel('New Password').fill('Better22');
  await page.getByLabel('Confirm Password').fill('Better22');
  // The password is saved here, but the page sees a failed request. The second press therefore
  // cannot tell whether the first one worked, and the message says just that.
  server.faults.lose('POST /auth/password');
  await button(page, 'Save Password').click();
  await expect(page.getByText('Unable to reach services')).toBeVisible();
  await button(page, 'Save Password').click();
  await expect(page.getByText('A new password may have been saved before.')).toBeVisible();
  // Playwright refuses to click when several elements match, so the last match is chosen.
  await button(page, 'Back').last().click();
  await signInWith(page, 'Better22');
  await expect(home(page)).toBeVisible();
});

test('the identifier can be corrected, a phone number in any spelling', async ({
  openApp,
  server,
}) => {
  const page = await openApp();
  await enterPhone(page, '2025550101');
  await page.getByText('Forgot password?').click();
  await button(page, 'Change').last().click();
  // The exact match respects case, which keeps this field apart from the one that enterPhone
  // fills, whose placeholder is spelt Phone Number.
  const field = page.getByPlaceholder('Phone number', { exact: true });
  await expect(field).toHaveValue('2025550101');
  await field.fill('2025550102');
  await button(page, 'Verify').click();
  await expect(page.getByText('Account not found')).toBeVisible();
  // The number brings its own country code, and the page splits it into +33 and 612345678. The
  // message sent at the end goes to that same spelling.
  await field.fill('+33612345678');
  await button(page, 'Verify').click();
  await expect(page.getByText('+33 612345678')).toBeVisible();
  // It is still the same number when it is looked at once more.
  await button(page, 'Change').last().click();
  await button(page, 'Verify').click();
  await expect(page.getByText('+33 612345678')).toBeVisible();
  await button(page, 'Send Recovery Code').click();
  await expect(page.getByText('Please check your phone for the recovery code')).toBeVisible();
  expect(server.world.sent.at(-1)?.to).toBe('+33 612345678');
});
