/*
 * Walks the app through signing in and out, deleting an account, a second factor, a phone number
 * and the choice of language. A test opens its page with openApp, steers the local server through
 * server.faults, and then compares what the screen shows with what the server has counted or kept.
 * A fault has to be set before the press that sends its request. A hold gives back a function that
 * lets the answer go, so whatever is asserted before that call describes the waiting state.
 */
import { followRequests } from './followRequests.ts';
import { enterEmail, lastCode, signInWith } from './signInStory.ts';
import {
  button,
  CLIENT_APP,
  expect,
  home,
  openScreen,
  PROVIDER_APP,
  test,
  times,
} from './story.ts';

for (const [app, edition, email] of [
  ['a client', CLIENT_APP, 'maya@example.com'],
  ['an expert', PROVIDER_APP, 'amara@example.com'],
] as const) {
  test(`${app} signs in and out`, async ({ openApp, server }) => {
    // Held without a count and before the page opens, so the waiting text below stands still until
    // start() is called.
    const start = server.faults.hold('/user/sub');
    const page = await openApp({ edition });
    await enterEmail(page, email);
    await page.getByPlaceholder('Password').fill('Welcome1');
    // The second press of the double click must send nothing: the count of logins below has to be
    // 1.
    await button(page, 'Sign In').dblclick();
    // Two dots, matched exactly. A loose match would also accept 'Logging in...' with three dots,
    // the text that another test here waits for.
    await expect(page.getByText('Logging in..', { exact: true })).toBeVisible();
    start();
    await expect(home(page)).toBeVisible();
    expect(times(server, 'POST /auth/login')).toBe(1);

    await openScreen(page, 'ConfirmLogout');
    // Nothing that looks like "cancel" would stop it.
    const decide = server.faults.hold('/auth/logout', 1);
    // Hold and failure are both spent on the first logout: it waits until decide() runs and is
    // then refused with 500. The second press meets neither and goes through.
    server.faults.fail('/auth/logout', 500, { message: 'Please try later' }, 1);
    await button(page, 'Logout').click();
    await expect(page.getByText('Signing you out…')).toBeVisible();
    await page.keyboard.press('Escape');
    decide();
    await expect(page.getByText('Please try later')).toBeVisible();
    await button(page, 'Logout').click();
    await expect(button(page, 'Get Started')).toBeVisible();
    // After a reload the app knows only what it has stored, so this shows that the sign-out was
    // kept and not merely drawn.
    await page.reload();
    await expect(button(page, 'Get Started')).toBeVisible();
  });
}

test('an account is deleted only when the server says so, and then nothing of it stays', async ({
  openApp,
  server,
}) => {
  const page = await openApp({ as: 'maya@example.com' });
  await expect(home(page)).toBeVisible();
  // Leaves a notification on the phone, so that the last check, which expects an empty list of
  // them, has something to prove.
  await page.evaluate(() => {
    window.phone.background();
    window.phone.push({ notification: { title: 'You have a new message' } });
    window.phone.foreground();
  });
  await openScreen(page, 'DeleteAccount');
  const decide = server.faults.hold('/user/delete-account', 1);
  // A 401 without the code AUTH401 is a plain refusal: its message is shown and the person stays
  // signed in. It has no count and therefore lasts until restore() below.
  server.faults.fail('/user/delete-account', 401, { message: 'Please confirm who you are' });
  await button(page, 'Continue').click();
  await expect(page.getByText('Deleting your account…')).toBeVisible();
  // Until it is known there is no way back, which would look like one to stop it.
  const cancel = await button(page, 'Cancel').boundingBox();
  // Tapped by its coordinates, because a click through the locator would wait until the button can
  // be pressed. If the button is not shown there is no box, and nothing to tap.
  if (cancel) await page.touchscreen.tap(cancel.x + 20, cancel.y + 20);
  await page.keyboard.press('Escape');
  decide();
  await expect(page.getByText('Please confirm who you are')).toBeVisible();
  await expect(button(page, 'Continue')).toBeVisible();
  server.faults.restore();
  // Something of theirs is still on its way by then, and ends with their session.
  const letGo = server.faults.hold('/user/update-user-details', 1);
  await openScreen(page, 'AboutMe');
  await button(page, 'Edit').click();
  await button(page, 'Save Changes').click();
  await openScreen(page, 'DeleteAccount');
  // The server carries out the deletion and only its answer is lost. The app must still end at the
  // welcome screen.
  server.faults.lose('GET /user/delete-account');
  // Waiting starts before the press, since the held update may fail before the next lines run.
  const ended = page.waitForEvent('requestfailed', (one) => one.url().includes('update-user'));
  await button(page, 'Continue').click();
  await expect(button(page, 'Get Started')).toBeVisible();
  const atRest = followRequests(page);
  await ended;
  letGo();
  // The end of a session is told once the phone is cleared.
  await atRest();
  // At once, since it would also go by itself.
  expect(await page.getByText('Your session has expired').isVisible()).toBe(false);
  // An emptied entry may be left.
  const left = () => [
    Object.keys(localStorage).filter((key) => localStorage[key] !== 'null'),
    window.phone.notifications,
  ];
  // Entries holding the text 'null' are filtered out as emptied. Of the rest only the one for the
  // device may stay, and no notification.
  expect(await page.evaluate(left)).toEqual([[`device/${CLIENT_APP}`], []]);
  expect(server.world.person('maya@example.com')).toBeUndefined();
});

test('an account whose session had ended before does not pass for deleted', async ({
  openApp,
  server,
}) => {
  const page = await openApp({ as: 'maya@example.com' });
  await openScreen(page, 'DeleteAccount');
  server.faults.fail('/auth/mfa/preferences', 401, { code: 'AUTH401' });
  // The same status as a refusal, but with the code AUTH401, which means that the session is over.
  // The app must say that and not report a deletion.
  server.faults.fail('/user/delete-account', 401, { code: 'AUTH401' });
  await button(page, 'Continue').click();
  await expect(page.getByText('Your session has expired')).toBeVisible();
  await expect(button(page, 'Get Started')).toBeVisible();
});

test('an account with a second factor asks for its code', async ({ openApp, server }) => {
  const page = await openApp();
  await enterEmail(page, 'ines@example.com');
  await page.getByPlaceholder('Password').fill('Welcome1');
  await button(page, 'Sign In').click();
  const code = page.getByLabel('Email verification code');
  await code.fill('000000');
  await button(page, 'Sign In').click();
  await expect(page.getByText('This code is not valid')).toBeVisible();
  // A refused code stays in the field, so that a slip can be corrected without typing all of it
  // again.
  await expect(code).toHaveValue('000000');
  await code.fill(lastCode(server));
  // The code reaches the server and is used up there, though the app hears nothing. That is why
  // the next press with the same code is told that it has been used already.
  server.faults.lose('POST /auth/login');
  await button(page, 'Sign In').click();
  await expect(page.getByText('Unable to reach services')).toBeVisible();
  await button(page, 'Sign In').click();
  await expect(page.getByText('This code has been used already')).toBeVisible();
  await button(page, 'New code').click();
  // Waiting for the empty field first keeps a late clearing from wiping out the code filled in
  // next.
  await expect(code).toHaveValue('');
  await code.fill(lastCode(server));
  await button(page, 'Sign In').click();
  await expect(home(page)).toBeVisible();
});

test('a phone number signs in, however it is typed', async ({ openApp }) => {
  const page = await openApp();
  await button(page, 'Get Started').click();
  await button(page, 'Use phone number instead').click();
  const field = page.getByPlaceholder('Phone Number');
  await field.fill('555');
  await button(page, 'Continue').click();
  await expect(page.getByText('Please enter a valid phone number')).toBeVisible();
  // Typed whole, the number brings its country along.
  await field.fill('+1 202 5550101');
  // '+1 202 5550101' loses its spaces and its +1 here; the country shows again in front of the
  // number on the next screen.
  await expect(field).toHaveValue('2025550101');
  await button(page, 'Continue').click();
  await expect(page.getByText('+1 2025550101')).toBeVisible();
  await page.getByPlaceholder('Password').fill('Welcome1');
  await button(page, 'Sign In').click();
  await expect(home(page)).toBeVisible();
});

test('a refusal or a lost connection keeps what was typed', async ({ openApp, server }) => {
  const page = await openApp();
  await enterEmail(page, 'Maya@Example.com');
  const password = page.getByPlaceholder('Password');
  await password.fill('abc');
  await button(page, 'Sign In').click();
  await expect(page.getByText('Please enter a valid password')).toBeVisible();
  await password.fill('Welcome2');
  await button(page, 'Sign In').click();
  await expect(page.getByText('Wrong password. Please try again')).toBeVisible();
  // The refused password is kept, as is the one typed while the connection was cut, so only the
  // button has to be pressed again.
  await expect(password).toHaveValue('Welcome2');

  server.faults.cut('/auth/login');
  await password.fill('Welcome1');
  await button(page, 'Sign In').click();
  await expect(page.getByText('Unable to reach services')).toBeVisible();
  server.faults.restore();
  await expect(password).toHaveValue('Welcome1');
  await button(page, 'Sign In').click();
  await expect(home(page)).toBeVisible();
});

test('a sign-in that was left does not take over', async ({ openApp, server }) => {
  const page = await openApp();
  await enterEmail(page, 'maya@example.com');
  const letGo = server.faults.hold('/auth/login', 1);
  await signInWith(page, 'Welcome1');
  await expect(page.getByText('Logging in...')).toBeVisible();
  await page.keyboard.press('Escape');
  const email = page.getByPlaceholder('Email Address');
  await email.fill('noah@example.com');
  letGo();
  // Waits until the server has granted Maya's abandoned login. Without this, Noah could be signed
  // in before the late answer that is to be tested exists.
  await expect.poll(() => times(server, 'POST /auth/login 200')).toBe(1);
  await button(page, 'Continue').click();
  await signInWith(page, 'Welcome1');
  await expect(page.getByText(/, Noah$/)).toBeVisible();
  // One request only, Noah's: the login that was left must not go on to load its person.
  expect(times(server, 'POST /user/sub')).toBe(1);
});

test('the welcome screen speaks the chosen language', async ({ openApp, server }) => {
  const page = await openApp();
  await button(page, 'English').click();
  server.faults.cut('/user/language/');
  await button(page, 'German (Deutsch)').click();
  await expect(page.getByText('Unable to reach services')).toBeVisible();
  server.faults.restore();
  // Typed in capitals, to show that the search does not mind the case.
  await page.getByPlaceholder('Search here').fill('DEUTSCH');
  await button(page, 'German (Deutsch)').click();
  await expect(page.getByText('Willkommen bei')).toBeVisible();
  await page.reload();
  await button(page, 'Los geht’s').click();
  await expect(page.getByText('Sicher und privat')).toBeVisible();
});
