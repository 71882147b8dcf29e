/*
 * Covers what happens when the app starts: what it loads, where a link or a notification leads,
 * which popups follow, and how an old or ended session is treated. openApp prepares the page, and
 * a reload serves as a fresh start on the same phone with what it has stored. Tests that change
 * the server or the storage do so before that start, since a change made later would miss it.
 */
import { signInOn } from './signInOn.ts';
import { enterEmail, signInWith } from './signInStory.ts';
import { countModules, requestsBeforeHome } from './startCost.ts';
import {
  button,
  CLIENT_APP,
  comeBack,
  expect,
  home,
  openScreen,
  PROVIDER_APP,
  test,
} from './story.ts';

const MAYA = 'maya@example.com';

test('a start asks for little and runs few modules', async ({ openApp, server }) => {
  const page = await openApp();
  // This registers a script for loads still to come, so the session takes effect with the reload
  // below and not on the page already open.
  await signInOn(page, server, MAYA, CLIENT_APP);
  const modules = await countModules(page);
  // The measured part begins with the reload and ends with the home on show. The requests run side
  // by side, so they are sorted before being compared with a list in alphabetical order.
  const requests = await requestsBeforeHome(server, page, async () => {
    await page.reload();
    await expect(home(page)).toBeVisible();
  });
  // All at once: whichever is answered first.
  expect(requests.sort()).toEqual([
    'GET /ai-assistant/get-app-services 200',
    'GET /chat/user 200',
    'POST /user/sub 200',
  ]);
  // Screens load when they are opened, so another one must not add to this.
  expect(await modules()).toBeLessThan(1550);
});

test('a link opens its screen, once', async ({ openApp }) => {
  const page = await openApp({ as: MAYA, link: 'https://app.zevanor.example/payment-success' });
  await expect(page.getByText('Payment Successful!')).toBeVisible();
  await openScreen(page, 'ConfirmLogout');
  await button(page, 'Logout').click();
  await enterEmail(page, MAYA);
  await signInWith(page, 'Welcome1');
  // The home appears and not the payment screen again, so the link was used up by the first start
  // and does not return after a new sign-in.
  await expect(home(page)).toBeVisible();
});

test('a tapped notification opens its screen, also when the app was closed', async ({
  openApp,
}) => {
  const page = await openApp({ as: MAYA });
  await expect(home(page)).toBeVisible();
  const data = { type: 'appointment', appointmentId: '701' };
  const notification = { title: 'Your appointment', body: 'Today' };
  await page.evaluate(
    (message) => {
      // The app is closed before the message comes, so the tap has to start it and hand over the
      // appointment as well.
      window.phone.close();
      window.phone.push(message);
      window.phone.tap();
    },
    { data, notification },
  );
  await expect(page.getByText('Awaiting approval')).toBeVisible();
});

test('the popups of a start come one after the other', async ({ openApp }) => {
  const page = await openApp({ as: MAYA });
  await expect(home(page)).toBeVisible();
  // The real answer is fetched and passed on with two fields replaced, so the rest of it stays as
  // the server gave it. Two sessions and one order are enough to call up the first two popups.
  await page.route('**/user/sub', async (route) => {
    const response = await route.fetch();
    const json = await response.json();
    await route.fulfill({ json: { ...json, pendingSessions: 2, pendingCorporateOrders: [{}] } });
  });
  // The value has to be stored before the reload, as the start that follows is the one being
  // tested.
  await page.evaluate((key) => localStorage.setItem(key, '4'), `${CLIENT_APP}/visit_count`);
  await page.reload();
  const popups = ['Experts awaiting your approval.', 'Corporate Benefits', 'Rate Us:'];
  for (const popup of popups) {
    await expect(page.getByText(popup, { exact: true })).toBeVisible();
    // The pattern joins the three texts and matches any of them in full. A count of 1 shows that
    // the others are not open at the same time.
    await expect(page.getByText(new RegExp(`^(${popups.join('|')})$`))).toHaveCount(1);
    // Closing one popup makes room for the next, which the following round waits for.
    await page.keyboard.press('Escape');
  }
  await expect(home(page)).toBeVisible();
});

test('an expired token is renewed without leaving the screen', async ({ openApp, server }) => {
  const page = await openApp({ as: MAYA, link: 'https://app.zevanor.example/appointments/701' });
  await expect(page.getByText('Awaiting approval')).toBeVisible();
  server.world.expireTokens();
  // Setting the length empties the same array that the server goes on writing to, so what was
  // logged before the expiry does not count below.
  server.log.length = 0;
  await page.evaluate(() => window.phone.renewPushToken());
  // The status 200 shows that the request went through in the end, although the token was out of
  // date when it was due.
  await expect.poll(() => server.log).toContain('POST /push-token/add 200');
  // Whatever else asks at that moment waits for the same refresh.
  expect(server.log.filter((line) => line.includes('/auth/refresh'))).toHaveLength(1);
  await expect(page.getByText('Awaiting approval')).toBeVisible();
});

test('a session that the server has ended is over on the phone too', async ({
  openApp,
  server,
}) => {
  const page = await openApp({ as: MAYA });
  await expect(home(page)).toBeVisible();
  // The session is judged by the code in the body, as the status alone is 403.
  server.faults.fail('/user/sub', 403, { code: 'AUTH401' });
  await page.reload();
  await expect(page.getByText('Your session has expired. Please login again')).toBeVisible();
  // Runs inside the page, so it cannot use variables of the test. The prefix is the one under
  // which signInOn stores the tokens.
  const secrets = () => Object.keys(localStorage).filter((key) => key.startsWith('secrets/'));
  expect(await page.evaluate(secrets)).toEqual([]);
});

test('a session that ends while the app runs says so', async ({ openApp, server }) => {
  const page = await openApp({ as: MAYA });
  await expect(home(page)).toBeVisible();
  server.world.signOutEverywhere(server.world.byId(1));
  // The app is not started again here. Coming back to it is what lets it learn that the session is
  // over.
  await comeBack(page);
  await expect(page.getByText('Your session has expired. Please login again')).toBeVisible();
  await expect(button(page, 'Get Started')).toBeVisible();
});

test('without a connection the start can be tried again', async ({ openApp, server }) => {
  // Cut before the app is opened, so that its very first start runs into the failure. The
  // connection is restored before Retry is pressed, and the same page must then reach the home
  // without a reload.
  server.faults.cut('/chat/');
  const page = await openApp({ as: 'amara@example.com', edition: PROVIDER_APP });
  await expect(page.getByText('Unable to reach services')).toBeVisible();
  server.faults.restore();
  await page.getByText('Retry').click();
  await expect(home(page)).toBeVisible();
});
