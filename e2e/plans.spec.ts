/*
 * Follows plans from joining by code through extension, renewal and payment to leaving a company,
 * with the chats as the usual witness: a room or its service name shows whether the app knows of
 * the plan. Faults are put in place just before the step they should hit and taken back before the
 * retry. Several tests let the server do its work while the answer is lost or late, and then check
 * that the app catches up without doing it twice. Waits for a request or response start before the
 * action that causes it.
 */
import type { Page } from '@playwright/test';
import { plansOf } from '../dev-server/care/orders.ts';
import type { LocalServer } from '../dev-server/server.ts';
import { asMaya, CHATS, field } from './chatStory.ts';
import {
  button,
  comeBack,
  expect,
  openLink,
  openScreen,
  pressTwice,
  test,
  times,
} from './story.ts';

const INES = 3;
const NOAH = 'noah@example.com';
const TOMAS = 'tomas@corp.example';

test('a refused code is explained; with a valid one the homes and the chats follow at once', async ({
  openApp,
  server,
}) => {
  const page = await openApp({ as: NOAH });
  await button(page, 'Use invite code').click();
  const enter = async (code: string) => {
    await page.getByPlaceholder('Enter code').fill(code);
    await button(page, 'Submit').click();
  };
  await enter('guestlist');
  await expect(page.getByText('No Matching Invitation')).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(page.getByText('No Matching Invitation')).toBeHidden();

  // Blanks around the code and capital letters make no difference: this finds the same company as
  // the plain "teamcare" further down.
  await enter(' TeamCare ');
  await expect(page.getByText('Northwind Studios')).toBeVisible();
  // One read of the subscriptions fails, the one that follows joining. Later reads get through, so
  // the home can catch up without another attempt to subscribe.
  server.faults.fail('/user/active-sub', 500, {}, 1);
  await button(page, 'Subscribe').click();
  // The plan is joined, though the homes cannot follow yet.
  await expect(page.getByText('Failed to fetch subscriptions')).toBeVisible();
  await expect(button(page, 'Use invite code')).toBeVisible();
  await openLink(page, CHATS);
  await expect(page.getByText('(Nutrition)')).toBeVisible();
  // They do as soon as there is an answer.
  await button(page, 'Back').click();
  await expect(button(page, 'Use invite code')).toBeHidden();

  // The code screen is opened over the chats this time, so the list beneath has to take up the new
  // plan without being opened again.
  await openLink(page, CHATS);
  await openScreen(page, 'InviteCode');
  await enter('move-well');
  await button(page, 'Subscribe').click();
  await expect(page.getByText('(Fitness)')).toBeVisible();
  await button(page, 'Back').click();
  await expect(button(page, 'Emotional wellbeing')).toBeVisible();
  await expect(button(page, 'Use invite code')).toBeHidden();
});

test('who leaves the company is back where they came from, without its plans', async ({
  openApp,
  server,
}) => {
  const page = await openApp({ as: TOMAS, link: CHATS });
  await expect(page.getByText('(Therapy)')).toBeVisible();
  await openScreen(page, 'Corporate');

  // The refusal must undo the choice on the screen too: "Select" is back where "Design" would
  // otherwise stand.
  server.faults.fail('/user/corporate', 403, { message: 'Only your HR team can do this' }, 1);
  await page.getByText('Select', { exact: true }).click();
  await page.getByRole('menuitem', { name: 'Design' }).click();
  await expect(page.getByText('Only your HR team can do this')).toBeVisible();
  await expect(page.getByText('Select', { exact: true })).toBeVisible();

  await button(page, 'Leave the company').click();
  await button(page, 'Delete').click();
  // This row shows that the chats have loaded. Without it, the check for the missing therapy room
  // would also pass on a list that is still empty.
  await expect(page.getByText('Jonas Weber')).toBeVisible();
  await expect(page.getByText('(Therapy)')).toBeHidden();

  await openScreen(page, 'Corporate');
  await expect(page.getByPlaceholder('Enter code')).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(page.getByText('Jonas Weber')).toBeVisible();
});

/** Asks for more time. Once that is on its way, the chats do not load until the faults are taken back. */
async function extend(page: Page, { faults }: LocalServer) {
  // The order matters here. The extension is held first, the tap follows, and the chats begin to
  // fail only once the request is out, so the screen itself could still load normally. The release
  // comes last, and whatever the app reads after the extension meets the fault.
  const letGo = faults.hold('PATCH /order/extension', 1);
  const asked = page.waitForRequest(/order\/extension/);
  await button(page, 'Request Extension').click();
  await asked;
  faults.fail('/chat/user');
  letGo();
}

test('a plan is extended once, also when the chats cannot follow, and the room opens again', async ({
  openApp,
  server,
}) => {
  // The later `as` replaces the one from `asMaya`, so Ines signs in while the other options for
  // room 106 stay.
  const page = await openApp({ ...asMaya(106), as: 'ines@example.com' });
  await extend(page, server);
  // A second tap at the same place at once would not mean "Restart now", which lies there by then.
  await page.getByText('You have 7 more days with your expert').click();
  server.faults.restore();
  await page.keyboard.press('Escape');
  // Without a connection the app stays as it is.
  server.faults.cut('/user/sub');
  await button(page, 'Restart now').click();
  await expect(page.getByText('Unable to reach services')).toBeVisible();
  server.faults.restore();
  await button(page, 'Restart now').click();
  await expect(button(page, 'Restart now')).toBeHidden();
  await openLink(page, `${CHATS}?roomId=106`);
  await expect(field(page)).toBeVisible();
  // Two taps on "Restart now" and a failed read in between have not sent a second extension.
  expect(times(server, 'PATCH /order/extension')).toBe(1);
});

test('who has closed the word about a plan does not read it again', async ({ openApp, server }) => {
  // A given time puts the page's clock in the test's hands, which `runFor` below relies on.
  const page = await openApp({ ...asMaya(106), as: 'ines@example.com', time: Date.now() });
  const word = page.getByText('Your plan has expired.');
  await expect(word).toBeVisible();
  // Something else in the plan has changed by then.
  const [plan] = plansOf(server.world, INES);
  // With a changed plan the answer differs from what the app already holds, so the notice would
  // have a reason to come back if closing it were tied to the old data.
  if (plan) plan.chat.taken += 1;
  const news = page.waitForResponse(/\/allotment\/service\/1\b/);
  await page.keyboard.press('Escape');
  await (await news).finished();
  // The answer has arrived in full by now. Two more seconds of the page's time let pending timers
  // run, so a notice that returns with a delay would be caught as well.
  await page.clock.runFor(2000);
  await expect(word).toBeHidden();
});

test('a poor rating leads to a form that knows who writes, a good one to the app store', async ({
  openApp,
}) => {
  const page = await openApp({ as: NOAH });
  const rate = async (stars: string) => {
    await openScreen(page, 'RateUs');
    await page.getByRole('radio', { name: stars }).click();
    // The list of opened links must hold exactly one entry after the first rating, so the second
    // tap may not open the store again.
    await pressTwice(button(page, 'Submit'));
    await expect(page.getByText('Rate Us:')).toBeHidden();
  };
  await rate('5 stars');
  await expect
    .poll(() => page.evaluate(() => window.phone.opened))
    .toEqual([expect.stringMatching(/^market:.*org\.zevanor\.quelmo\.app$/)]);
  await rate('3 stars');
  await expect(page.locator('iframe')).toHaveAttribute(
    'src',
    /app-feedback\?userId=2&userEmail=noah%40example\.com$/,
  );
});

test('a plan is joined, though the answer got lost', async ({ openApp, server }) => {
  const page = await openApp({ as: NOAH });
  await openScreen(page, 'InviteCode');
  await page.getByPlaceholder('Enter code').fill('teamcare');
  await button(page, 'Submit').click();
  server.faults.lose('POST /user/corporate/order');
  await button(page, 'Subscribe').click();
  await expect(button(page, 'Subscribe')).toBeHidden();
  await openLink(page, CHATS);
  await expect(page.getByText('(Nutrition)')).toBeVisible();
});

test('a plan that was extended though the answer got lost opens its room, and is not extended twice', async ({
  openApp,
  server,
}) => {
  const page = await openApp({ ...asMaya(106), as: 'ines@example.com' });
  // The server carries out the first request and only its answer is lost. The second tap is
  // therefore refused, and the app has to take from that refusal that the room is open.
  server.faults.lose('PATCH /order/extension');
  await button(page, 'Request Extension').click();
  await expect(page.getByText('Unable to reach services')).toBeVisible();
  await button(page, 'Request Extension').click();
  await expect(page.getByText('This plan cannot be extended')).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(field(page)).toBeVisible();
});

test('who looks at another app while the way to the plans is asked for is led there on return', async ({
  openApp,
  server,
}) => {
  const page = await openApp({ ...asMaya(106), as: 'ines@example.com' });
  const letGo = server.faults.hold('/auth/magic-link', 1);
  await button(page, 'Renew plan').click();
  await comeBack(page);
  // The app is in the background before the link is released. The answer then arrives in full, yet
  // nothing may be opened until the app is in front again, and then just once.
  await page.evaluate(() => window.phone.background());
  const link = page.waitForResponse(/magic-link/);
  letGo();
  await (await link).finished();
  const opened = () => page.evaluate(() => window.phone.opened.length);
  expect(await opened()).toBe(0);
  await page.evaluate(() => window.phone.foreground());
  await expect.poll(opened).toBe(1);
  // Who is back from there may have a plan.
  await comeBack(page);
  await expect(button(page, 'Renew plan')).toBeHidden();
});

// Makes two tests from one body. With `true` the button "Go to Home" is pressed and the start it
// sets off is held up while the code is typed. With `false` that button is left alone.
for (const isStarting of [true, false]) {
  const when = isStarting ? 'while the app starts afresh' : 'at once';
  test(`who goes on from the word about a payment ${when} keeps what they write, and has the plan`, async ({
    openApp,
    server,
  }) => {
    const page = await openApp({ as: NOAH, link: 'https://app.zevanor.example/payment-success' });
    await expect(page.getByText('Payment Successful!')).toBeVisible();
    const letGo = server.faults.hold('/user/sub', 1);
    if (isStarting) await page.getByRole('button', { name: 'Go to Home' }).click();
    await openScreen(page, 'InviteCode');
    const code = page.getByPlaceholder('Enter code');
    await code.fill('teamcare');
    // Prepared before the release so that the answer is not missed. Without a fresh start there is
    // nothing to wait for: `start` is undefined and the optional call below does nothing.
    const start = isStarting ? page.waitForResponse(/user\/sub$/) : undefined;
    letGo();
    await (await start)?.finished();
    await expect.poll(() => times(server, 'GET /user/active-sub 200')).toBe(1);
    // The code is not typed again. That it is still accepted shows that the field survived the end
    // of the start.
    await button(page, 'Submit').click();
    await expect(page.getByText('Northwind Studios')).toBeVisible();
  });
}
