/*
 * Opens sites, the web app and articles in frames inside the app, and checks what passes between a
 * framed page and the app around it: who the user is, which links move the app, and whose requests
 * it leaves unanswered. `follow` presses inside the newest frame, and the outcome is read in the
 * frame, in the app or in the server's log. Where nothing is supposed to happen, the tests first
 * wait for a sign that the attempt was made, because an absence checked too early proves nothing.
 */
import type { Page } from '@playwright/test';
import type { LocalServer } from '../dev-server/server.ts';
import { siteAddress } from '../dev-server/sites/hosts.ts';
import { passFor, visitor } from '../dev-server/sites/visitors.ts';
import { button, comeBack, expect, home, openScreen, pressInFrame, test, times } from './story.ts';

const asMaya = { as: 'maya@example.com' };
/**
 * Each test starts a server of its own, so a site's address is worked out from that server's and
 * cannot be a constant.
 */
const siteOf = (server: LocalServer, site: string, path?: string) =>
  siteAddress(new Request(server.url), site, path);

/** The page in the web view that was opened last. */
const web = (page: Page) => page.locator('iframe').last().contentFrame();
/**
 * The frame is looked up at the press. After another web view has opened, the same call presses in
 * the new one.
 */
const follow = (page: Page, link: string) =>
  pressInFrame(web(page).getByText(link, { exact: true }));

/** Listens from now on. Gives what waits until the app has been asked about a link of the open page. */
async function listenForAsk(page: Page): Promise<() => Promise<void>> {
  // The promise lies in an object because `evaluateHandle` would wait for a bare one, and the
  // caller could not go on to cause the ask.
  const heard = await page.evaluateHandle(() => ({
    ask: new Promise<void>((resolve) => {
      // The first ask settles the promise for good. Start listening right before the step in
      // question, or an earlier link counts as its ask.
      addEventListener('message', ({ data }) => data.type === 'ask' && resolve());
    }),
  }));
  // Returned bare, the promise is waited for. An ask that came before this call is not missed.
  return () => heard.evaluate(({ ask }) => ask);
}

test('a site knows the user, leads into the app, and remembers where it was', async ({
  openApp,
  server,
}) => {
  const page = await openApp(asMaya);
  await openScreen(page, 'WebView', { url: siteOf(server, 'events') });
  await expect(web(page).getByText('Good to see you, Maya')).toBeVisible();

  await follow(page, 'Your journal');
  await expect(page.getByText('Journal', { exact: true })).toBeVisible();
  // Escape is the way back at both levels: here from an app screen to the site, further down from
  // one page of the site to the page before.
  await page.keyboard.press('Escape');
  await follow(page, 'Box breathing, four minutes');
  await expect(web(page).getByText('Box breathing', { exact: true })).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(web(page).getByText('Good to see you, Maya')).toBeVisible();

  // Only the site's own sign-in ends here. The app still has its session, so the reading list
  // shows Maya's name again.
  await follow(page, 'Let the site forget me');
  await expect(web(page).getByText('Not signed in')).toBeVisible();
  await follow(page, 'Your reading list');
  await expect(web(page).getByText('Maya Lindqvist')).toBeVisible();

  await follow(page, 'Close');
  await expect(home(page)).toBeVisible();
  // The event may come after home is drawn, so this is polled. While nothing is recorded yet, `?.`
  // gives undefined and the poll goes on.
  await expect
    .poll(() => page.evaluate(() => window.phone.analytics.at(-1)?.event))
    .toBe('page_closed');
});

test('the way back leads to pages that need no sign-in, too', async ({ openApp, server }) => {
  const page = await openApp(asMaya);
  await openScreen(page, 'WebView', { url: siteOf(server, 'content') });
  await follow(page, 'Events this month');
  await expect(web(page).getByText('Maya Lindqvist')).toBeVisible();
  // One Escape for each page: the first leads from the events to "Made for today", the second out
  // to home. A sign-in step left in the history would use one up.
  await page.keyboard.press('Escape');
  await expect(web(page).getByText('Made for today')).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(home(page)).toBeVisible();
});

test('a page that is covered moves nobody', async ({ openApp, server }) => {
  const page = await openApp(asMaya);
  await openScreen(page, 'WebView', { url: siteOf(server, 'events') });
  await expect(web(page).getByText('Good to see you, Maya')).toBeVisible();
  // The frame itself is kept here, because a pointer cannot reach the site once Orders covers it.
  // Scripts still run in it.
  const site = page.frames().at(-1);
  await openScreen(page, 'Orders');
  await expect(page.getByText('Active', { exact: true })).toBeVisible();
  const hasAsked = await listenForAsk(page);
  await site?.evaluate(() => {
    for (const id of ['water-tracker', 'close-btn', 'logout']) document.getElementById(id)?.click();
    location.href = 'tel:112';
  });
  // Without this wait, Escape could uncover the site before its requests arrive, and they would
  // come from a page on show.
  await hasAsked();
  await page.keyboard.press('Escape');
  await expect(web(page).getByText('Good to see you, Maya')).toBeVisible();
  await follow(page, 'Call for help');
  // Exactly one entry. The covered page wanted the same number, so a second `tel:112` would mean
  // that it had been obeyed.
  await expect.poll(() => page.evaluate(() => window.phone.opened)).toEqual(['tel:112']);
  expect(times(server, 'GET /auth/logout')).toBe(0);
});

test('an edition without a home of its own starts on its site, and signs out there', async ({
  openApp,
}) => {
  const page = await openApp({ ...asMaya, edition: 'org.zevanor.quit' });
  await expect(web(page).getByText('Quitapp')).toBeVisible();
  await follow(page, 'More like this');
  // The page before has the same button.
  await expect(web(page).getByText('Made for today')).toBeVisible();
  await follow(page, 'Home');
  await expect(web(page).getByText('Quitapp')).toBeVisible();
  await follow(page, 'More like this');
  await follow(page, 'Log out');
  // Looked for in the app and not in the frame: signing out on the site has to end the app's
  // session too.
  await expect(button(page, 'Get Started')).toBeVisible();
});

test('a site that signs out asks first whose message was not sent', async ({ openApp, server }) => {
  const page = await openApp(asMaya);
  await openScreen(page, 'ChatBox', { room_id: 101 });
  const message = page.getByPlaceholder('Type a message');
  await message.fill('Not sent yet');
  await openScreen(page, 'WebView', { url: siteOf(server, 'content') });
  await follow(page, 'Log out');
  // A locator is looked up at each use, so this one serves both the question raised by the site
  // and the one after `ConfirmLogout`.
  const question = page.getByRole('alertdialog');
  await question.getByRole('button', { name: 'Cancel' }).click();
  // After "Cancel" the site is still open. Going back from it must show the chat with the unsent
  // text untouched.
  await page.keyboard.press('Escape');
  await expect(message).toHaveValue('Not sent yet');
  expect(times(server, 'GET /auth/logout')).toBe(0);

  await openScreen(page, 'ConfirmLogout');
  await button(page, 'Logout').click();
  await question.getByRole('button', { name: 'Logout' }).click();
  await expect(button(page, 'Get Started')).toBeVisible();
});

for (const link of [
  'A page of somebody else',
  'A page that leads to somebody else',
  'A page that holds a page of somebody else',
]) {
  test(`strangers get neither a token nor obedience: ${link}`, async ({ openApp, server }) => {
    // Both rounds use the same server, each with a new phone, so the count of sign-outs at the end
    // covers the two of them.
    for (const place of ['a site', 'the web app']) {
      const page = await openApp(asMaya);
      if (place === 'a site')
        await openScreen(page, 'WebView', { url: siteOf(server, 'programs') });
      else await openScreen(page, 'WebApp', { path: '/support' });
      await follow(page, link);
      // With the third link the stranger sits in a frame within our page. With the other two it
      // has taken the place of the page itself.
      const guest = link.includes('holds') ? web(page).frameLocator('iframe') : web(page);
      // "Nobody has answered" means something only after the stranger has asked, so this comes
      // first.
      await expect(guest.getByText('It has asked twice')).toBeVisible();
      await expect(guest.getByText('Nobody has answered')).toBeVisible();
      // On a page of ours this link would sign out. Here it leads to a page that says the same.
      const isNext = page.waitForEvent('framenavigated', (one) => one.url().endsWith('/logout'));
      await pressInFrame(guest.getByRole('link', { name: 'Logout' }));
      // The next page bears the same words. Without this wait the checks below could be met by the
      // page before it.
      await isNext;
      await expect(guest.getByText('It has asked twice')).toBeVisible();
      await expect(guest.getByText('Nobody has answered')).toBeVisible();
    }
    expect(times(server, 'GET /auth/logout')).toBe(0);
  });
}

test('strangers cannot have the user write into an account of theirs', async ({
  openApp,
  server,
}) => {
  const page = await openApp(asMaya);
  await openScreen(page, 'WebView', { url: siteOf(server, 'programs') });
  await follow(page, 'A page of somebody else');
  await expect(web(page).getByText('It has asked twice')).toBeVisible();
  // A valid pass, but for person 2 and not for Maya. Following the address built from it would
  // sign her in on the site as somebody else.
  const token = passFor(server.world, server.world.byId(2));
  const trap = siteOf(server, 'programs', `/verify/?token=${token}&redirect=/members/journal/`);
  const hasAsked = await listenForAsk(page);
  // The stranger's page sends itself there by script, without any press by the user.
  await page
    .frames()
    .at(-1)
    ?.evaluate((url) => location.assign(url), trap);
  await hasAsked();
  // This is the very page the trap would have led to, and it must show Maya's name.
  await openScreen(page, 'WebView', { url: siteOf(server, 'programs', '/members/journal/') });
  await expect(web(page).getByText('Maya Lindqvist')).toBeVisible();
  // The pass still works for person 2, so the trap did not fail merely because its token was void.
  expect(visitor(server.world, token)?.id).toBe(2);
});

test('the web app gets the session, with a token that still holds', async ({ openApp, server }) => {
  const page = await openApp(asMaya);
  await expect(home(page)).toBeVisible();
  // Home is already there, so the app now holds a token that has run out. It needs another before
  // the web app can greet Maya.
  server.world.expireTokens();
  await openScreen(page, 'WebApp', { path: '/billing?tab=bank-tax' });
  await expect(web(page).getByText('Maya Lindqvist')).toBeVisible();
  await expect(web(page).getByText('Billing').first()).toBeVisible();

  await follow(page, 'Plans');
  await expect(web(page).getByText('All plans')).toBeVisible();
  await follow(page, 'Care Complete');
  // Searched in the app around the frame, since `page` does not look into frames by itself.
  await page.getByText(/^Go to Home/).click();
  await expect(home(page)).toBeVisible();

  // Emptied so that only what follows is counted; an earlier request for the plan would spoil the
  // 1 below.
  server.log.length = 0;
  await openScreen(page, 'WebApp', { path: '/corporate-invite' });
  await follow(page, 'Close');
  // A plan may have come by it.
  await expect.poll(() => times(server, 'GET /user/active-sub')).toBe(1);
});

test('a partner knows who comes, and a private page does not', async ({ openApp, server }) => {
  const page = await openApp(asMaya);
  const lab = { url: siteOf(server, 'partner', '/lab-tests'), auth_token: 'T' };
  await openScreen(page, 'VerederWeb', lab);
  await expect(web(page).getByText('Your plan pays for this.')).toBeVisible();
  await button(page, 'Close').click();

  await openScreen(page, 'WebView', { url: siteOf(server, 'community') });
  await expect(web(page).getByText('Maya Lindqvist')).toBeVisible();
  // The same address as just before, where Maya was known. The difference comes from the screen
  // alone.
  await openScreen(page, 'Incognito', { url: siteOf(server, 'community') });
  await expect(web(page).getByText('Not signed in')).toBeVisible();
});

test('a page that does not come can be asked for again', async ({ openApp, server }) => {
  const page = await openApp(asMaya);
  await expect(home(page)).toBeVisible();
  server.faults.cut('/sites');
  await openScreen(page, 'WebView', { url: siteOf(server, 'community') });
  await expect(page.getByText('Snap!!')).toBeVisible();
  // The connection has to be back before the press, or the new attempt would fail like the first.
  server.faults.restore();
  await button(page, 'Try again').click();
  await expect(web(page).getByText('Good to see you, Maya')).toBeVisible();
});

test('what is written in a tool stays while the app is away', async ({ openApp, server }) => {
  const page = await openApp(asMaya);
  // Four failures are enough for "Retry" to be offered, and few enough for the tool to open after
  // it is pressed once.
  server.faults.fail('/user/user-info/token', 500, { message: 'Not now' }, 4);
  await openScreen(page, 'ExternalApp', { slugPath: '/therapy/mood' });
  await button(page, 'Retry').click();
  const thoughts = web(page).getByPlaceholder('Write as it comes');
  await thoughts.fill('Half a thought');
  // The tool is left in two ways, by putting the app away and by covering it with another screen.
  // The half-written text must outlast both.
  await comeBack(page);
  await openScreen(page, 'Chat');
  await page.keyboard.press('Escape');
  await expect(thoughts).toHaveValue('Half a thought');
  // The status is part of the log line, so the failures do not count. One success means that the
  // tool was not given a second token on the return.
  expect(times(server, 'GET /user/user-info/token 200')).toBe(1);
  await follow(page, 'I am done');
  await expect(home(page)).toBeVisible();
});

test('the scripts of an article have no rights in the app', async ({ openApp, server }) => {
  const page = await openApp(asMaya);
  // The article screen takes a host and a number, so the host is cut out of the site's address.
  const domain = new URL(siteOf(server, 'therapy')).host;
  await openScreen(page, 'WPPost', { domain, postID: 4 });
  await expect(page.getByText('Don’t panic: what helps when fear comes in waves')).toBeVisible();
  await expect(web(page).getByText('What helps at once')).toBeVisible();
  // A text that is not there also passes as hidden. The article's own text is awaited first, so
  // the page has been drawn by now.
  await expect(web(page).getByText('This script reads')).toBeHidden();
  await follow(page, 'go on reading');
  await expect(web(page).getByText('Small steps hold longer')).toBeVisible();
  await button(page, 'Close').click();
  await expect(web(page).getByText('What helps at once')).toBeVisible();
  const article = page.getByText('Don’t panic: what helps when fear comes in waves');
  // So soon after "Close" the first press counts as the slip of a trembling hand. Later a busy phone may
  // need a while to close the article, and then there is nothing left to press.
  await expect(async () => {
    // `isVisible` answers at once instead of waiting, so a round that finds the article gone goes
    // straight on to the check.
    if (await article.isVisible()) await button(page, 'Back').click({ timeout: 1000 });
    await expect(article).toBeHidden({ timeout: 1000 });
  }).toPass();

  await openScreen(page, 'WPPost', { domain, pageID: 400_000 });
  await expect(page.getByText('Post not found')).toBeVisible();
  await button(page, 'Go Back').click();
  await expect(home(page)).toBeVisible();
  // Counted at the very end, so it covers both articles and whatever their scripts tried in the
  // meantime.
  expect(times(server, 'GET /auth/logout')).toBe(0);
});
