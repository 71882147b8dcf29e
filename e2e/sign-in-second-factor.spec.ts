/*
 * Turns on two-factor authentication for a signed-in account, moves it to an authenticator app and
 * then signs in elsewhere with a code from that app. authenticatorCode supplies the code that the
 * server accepts. On the way, one request fails and one answer gets lost, and the settings must
 * still end up matching the server.
 */
import { authenticatorCode } from '../dev-server/features/secondFactor.ts';
import { enterEmail, signInWith } from './signInStory.ts';
import { button, expect, home, openScreen, test } from './story.ts';

test('an authenticator app becomes the second factor', async ({ openApp, server }) => {
  const page = await openApp({ as: 'maya@example.com' });
  await expect(home(page)).toBeVisible();
  await openScreen(page, 'Security');
  const toggle = page.getByRole('switch', { name: 'Two-Factor Authentication' });
  server.faults.fail('POST /auth/mfa/preferences', 500, { message: 'Please try later' }, 1);
  await toggle.click();
  await expect(page.getByText('Please try later')).toBeVisible();
  // After the failure the switch has to fall back to off, so that the next press turns it on again
  // and not off.
  await expect(toggle).not.toBeChecked();
  await toggle.click();
  await expect(page.getByText('Preferences updated successfully')).toBeVisible();

  await page.getByRole('combobox').click();
  await page.getByText('Authenticator App (TOTP)').click();
  await expect(page.getByLabel('QR code')).toBeVisible();
  const code = page.getByPlaceholder('000000');
  // Five digits leave the button disabled. Six digits enable it, and a wrong code is then refused
  // after the press.
  await code.fill('12345');
  await expect(button(page, 'Verify & Enable')).toBeDisabled();
  await code.fill('000000');
  await button(page, 'Verify & Enable').click();
  await expect(page.getByText('This code is not valid')).toBeVisible();
  await code.fill(authenticatorCode());
  // The server takes the code although the page reports a failure. Pressing again with the same
  // code must end in the active state, not in a refusal.
  server.faults.lose('POST /auth/totp/enable');
  await button(page, 'Verify & Enable').click();
  await expect(page.getByText('Unable to reach services')).toBeVisible();
  await button(page, 'Verify & Enable').click();
  await expect(page.getByText('✓ Authenticator App is Active')).toBeVisible();

  // A second page starts without a session, so it has to pass the password first and the code
  // after it.
  const other = await openApp();
  await enterEmail(other, 'maya@example.com');
  await signInWith(other, 'Welcome1');
  await other.getByLabel('Authenticator app verification code').fill(authenticatorCode());
  await button(other, 'Sign In').click();
  await expect(home(other)).toBeVisible();
});
