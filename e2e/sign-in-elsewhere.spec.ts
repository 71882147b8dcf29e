/*
 * Drives the ways into the app that lead through another page or a link: a Google popup, an
 * employer's sign-on popup and a magic link, and checks what the provider edition offers. The
 * tests steer the local server through server.faults, which can cut, hold or fail a route, and
 * then compare what the page shows with what the server logged. Several of them let an answer
 * arrive late or not at all, so the order of holding, pressing and releasing matters.
 */
import type { Page } from '@playwright/test';
import deployment from '../deployment.json' with { type: 'json' };
import { sendMagicLink } from '../dev-server/features/signOn.ts';
import { enterEmail, signInWith } from './signInStory.ts';
import { button, expect, home, openLink, openScreen, PROVIDER_APP, test, times } from './story.ts';

/** Presses what opens the sign-in page of another site, and gives that page. */
async function opens(page: Page, press: () => Promise<void>): Promise<Page> {
  // The wait has to start before the press and stay unawaited until after it. A popup that opened
  // during the press would be missed by a later wait, and awaiting here would block the press
  // itself.
  const popup = page.waitForEvent('popup');
  await press();
  return popup;
}

test('with Google, after a first try that was cancelled', async ({ openApp, server }) => {
  const page = await openApp();
  await button(page, 'Get Started').click();
  await page.getByPlaceholder('Email Address').fill('not yet');
  const google = page.getByText('Continue with Google');
  const first = await opens(page, () => google.click());
  // Seeing this text first makes sure the app is already waiting for the popup when it is closed.
  await expect(page.getByText('Processing...')).toBeVisible();
  await first.close();
  await expect(page.getByText('The sign-in was cancelled.')).toBeVisible();
  await expect(page.getByPlaceholder('Email Address')).toHaveValue('not yet');
  // With this route cut the press is expected to end in a message on our own page, so no popup is
  // awaited for it.
  server.faults.cut('/google');
  await google.click();
  await expect(page.getByText('Unable to reach services')).toBeVisible();
  server.faults.restore();
  // Named without a status, so an answer of any kind would count. Zero means that neither the
  // cancelled try nor the cut one got as far as this request.
  expect(times(server, 'POST /auth/google')).toBe(0);

  const second = await opens(page, () => google.click());
  await second.getByText('Noah Okafor').click();
  await expect(home(page)).toBeVisible();
});

test('with Google, left before it has ended, nobody is signed in', async ({ openApp, server }) => {
  const page = await openApp();
  await button(page, 'Get Started').click();
  // The hold is in place before the account is chosen, so the answer cannot slip through before
  // Escape is pressed.
  const letGo = server.faults.hold('/auth/google');
  const google = await opens(page, () => page.getByText('Continue with Google').click());
  await google.getByText('Noah Okafor').click();
  await expect(page.getByText('Processing...')).toBeVisible();
  await page.keyboard.press('Escape');
  // Listening starts before the release, or the answer could pass unnoticed. Waiting for
  // finished() then makes sure that the whole body has reached the page before anything is
  // checked.
  const answer = page.waitForResponse('**/auth/google');
  letGo();
  await (await answer).finished();
  expect(times(server, 'POST /auth/google 200')).toBe(1);
  await expect(button(page, 'Get Started')).toBeVisible();
  // The server did grant the sign-in, with status 200. A start from scratch would show it if the
  // page had kept anything of that session.
  await page.reload();
  await expect(button(page, 'Get Started')).toBeVisible();
});

test('by the sign-on of an employer', async ({ openApp, server }) => {
  const page = await openApp();
  // No extra press is needed: for this address, the Continue inside enterEmail already opens the
  // employer's page.
  const first = await opens(page, () => enterEmail(page, 'tomas@corp.example'));
  await first.close();
  // Closing the page needs no word.
  await expect(button(page, 'Continue')).toBeVisible();
  const popup = await opens(page, () => button(page, 'Continue').click());
  // The last argument limits the failure to one request, so the second try below passes without a
  // restore. That gives the count of 2 at the end: one request that failed and one that succeeded.
  server.faults.fail('/auth/code', 500, {}, 1);
  await popup.getByText('Continue as Tomas Reyes').click();
  await expect(page.getByText('An error occurred during Single Sign-On.')).toBeVisible();
  await button(page, 'Login with password').click();
  const again = await opens(page, () => button(page, 'Continue').click());
  await again.getByText('Continue as Tomas Reyes').click();
  await expect(home(page)).toBeVisible();
  expect(times(server, 'POST /auth/code')).toBe(2);
});

test('by the sign-on of an employer, though the phone closed the app meanwhile', async ({
  openApp,
}) => {
  const page = await openApp();
  const popup = await opens(page, () => enterEmail(page, 'tomas@corp.example'));
  // The reload ends the run of the app that opened the popup, while the popup stays open and can
  // still be completed.
  await page.reload();
  await expect(button(page, 'Get Started')).toBeVisible();
  await popup.getByText('Continue as Tomas Reyes').click();
  await popup.waitForURL(/code=/);
  // The query of the popup's final address is carried over unchanged, so an ending of ?code=abc
  // would give /saml/sso?code=abc.
  const link = `${deployment.servers.webApp}/saml/sso${new URL(popup.url()).search}`;
  await openLink(page, link);
  await expect(home(page)).toBeVisible();
});

test('by a link, once', async ({ openApp, server }) => {
  const person = server.world.byId(1);
  const link = sendMagicLink(server.world, person);
  const page = await openApp({ link });
  await expect(home(page)).toBeVisible();

  const used = await openApp({ link });
  await expect(used.getByText('This link has been used already')).toBeVisible();
  await used.getByText('Try again').click();
  // One request from the first page, one from the second and one from Try again make 3. The count
  // is polled because the click returns before the request has to be in the log.
  await expect.poll(() => times(server, 'POST /auth/token/')).toBe(3);
  await button(used, 'Back').click();
  await expect(button(used, 'Get Started')).toBeVisible();
  await openLink(used, sendMagicLink(server.world, server.world.byId(11)));
  await expect(used.getByText('Please sign in with the partner app')).toBeVisible();
  // A newer link takes the place of the one that failed.
  await openLink(used, sendMagicLink(server.world, person));
  await expect(home(used)).toBeVisible();
});

test('by a link whose answer comes late, nobody takes the phone from who is in by then', async ({
  openApp,
  server,
}) => {
  const page = await openApp();
  await expect(button(page, 'Get Started')).toBeVisible();
  // Set before the link is opened, so its sign-in is still pending while Noah signs in with his
  // password.
  const letGo = server.faults.hold('/auth/token');
  await openLink(page, sendMagicLink(server.world, server.world.byId(1)));
  await expect(page.getByText('Authenticating')).toBeVisible();
  await page.keyboard.press('Escape');
  await enterEmail(page, 'noah@example.com');
  await signInWith(page, 'Welcome1');
  const greeting = page.getByRole('heading', { name: 'Noah' });
  await expect(greeting).toBeVisible();

  const answer = page.waitForResponse('**/auth/token/**');
  letGo();
  await (await answer).finished();
  // The screen names the account in use now, and the reload after it checks that the stored
  // session is Noah's as well.
  await openScreen(page, 'AboutMe');
  await expect(page.getByText('noah@example.com').first()).toBeVisible();
  await page.reload();
  await expect(greeting).toBeVisible();
});

test('an expert signs in by e-mail only', async ({ openApp }) => {
  const page = await openApp({ edition: PROVIDER_APP });
  await button(page, 'Get Started').click();
  // Waiting for this button first gives the next check its meaning, as a count of zero would also
  // hold on a page that has not been drawn yet.
  await expect(button(page, 'Continue')).toBeVisible();
  await expect(button(page, 'Use phone number instead')).toHaveCount(0);
});
