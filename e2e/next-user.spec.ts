/*
 * Lets one person leave a phone, by signing out, by deletion or by a session that ends, and looks
 * for traces of them afterwards. Drafts, notifications, links and embedded sites are filled with
 * words that can be recognised, and then searched for on the screen and in localStorage. The order
 * matters: the trace must exist before the session ends, and a search for it comes after the next
 * screen has appeared. Held answers and page routes decide which request learns first that the
 * session is over.
 */
import { siteAddress } from '../dev-server/sites/hosts.ts';
import { CHATS } from './chatStory.ts';
import { enterEmail, signInWith } from './signInStory.ts';
import {
  button,
  comeBack,
  expect,
  home,
  openLink,
  openScreen,
  PROVIDER_APP,
  test,
} from './story.ts';

test('the next person on the phone meets nothing of the one before', async ({
  openApp,
  server,
}) => {
  const page = await openApp({ as: 'maya@example.com' });
  const url = siteAddress(new Request(server.url), 'events');
  // Locators look anew each time they are used, so this one serves the frame of both web screens,
  // for Maya and then for Noah.
  const site = page.locator('iframe').last().contentFrame();
  const entry = page.getByLabel('Start writing...');
  const note = page.getByPlaceholder('Feeling energetic/ cramps/ happy...');

  await openScreen(page, 'WebView', { url });
  await expect(site.getByText('Good to see you, Maya')).toBeVisible();
  await openScreen(page, 'ChatBox', { room_id: 101 });
  // Each draft contains 'whisper' in small letters, so that one search through the storage finds
  // whichever was left.
  await page.getByPlaceholder('Type a message').fill('A whisper to Amara');
  await openScreen(page, 'JournalAdd');
  await entry.fill('A whisper to myself');
  await openScreen(page, 'PeriodsTracker');
  await note.fill('A whispering mood');
  await page.evaluate(() => {
    window.phone.background();
    window.phone.push({ notification: { title: 'Your session begins' } });
    window.phone.foreground();
  });
  await openScreen(page, 'ConfirmLogout');
  await button(page, 'Logout').click();
  await expect(
    page.getByText('What you wrote and did not save or send will be lost.'),
  ).toBeVisible();
  // Because of the drafts the first press only brings up a warning. This one, on the last 'Logout'
  // shown, confirms it.
  await page.getByText('Logout', { exact: true }).last().click();

  await enterEmail(page, 'noah@example.com');
  await signInWith(page, 'Welcome1');
  await expect(home(page)).toBeVisible();
  const left = () => [JSON.stringify(localStorage).includes('whisper'), window.phone.notifications];
  expect(await page.evaluate(left)).toEqual([false, []]);
  await openScreen(page, 'JournalAdd');
  await expect(entry).toHaveValue('');
  await openScreen(page, 'PeriodsTracker');
  await expect(note).toHaveValue('');
  await openScreen(page, 'WebViewHeader', { url });
  // The embedded site has a sign-in of its own to lose; it greeted Maya by name before.
  await expect(site.getByText('Not signed in')).toBeVisible();
});

test('a link that is pressed while the whole app waits opens after that, and not for the next person', async ({
  openApp,
  server,
}) => {
  const page = await openApp({ as: 'maya@example.com' });
  const chats = page.getByText('Need help?');
  const goes = (text: string) => expect(page.getByText(text)).toBeVisible();
  await openScreen(page, 'DeleteAccount');
  const refuse = server.faults.hold('/user/delete-account', 1);
  // Refuses the deletion once it is let go, so the account stays and the waiting link has
  // somewhere to open.
  server.faults.fail('/user/delete-account', 409, { message: 'A session is running' }, 1);
  await button(page, 'Continue').click();
  await goes('Deleting your account…');
  await openLink(page, CHATS);
  // What it opened would close with the account.
  await expect(chats).toBeHidden();
  refuse();
  await goes('A session is running');
  await expect(chats).toBeVisible();

  await openScreen(page, 'ConfirmLogout');
  const signOut = server.faults.hold('/auth/logout', 1);
  await button(page, 'Logout').press('Enter');
  await goes('Signing you out…');
  // Pressed while the sign-out is still undecided. The link belongs to Maya and must be dropped,
  // not opened once Noah is in.
  await openLink(page, CHATS);
  signOut();
  await enterEmail(page, 'noah@example.com');
  await signInWith(page, 'Welcome1');
  await expect(home(page)).toBeVisible();
  await expect(chats).toBeHidden();
});

test('what a notification tells one expert does not open for the next', async ({
  openApp,
  server,
}) => {
  const page = await openApp({ as: 'amara@example.com', edition: PROVIDER_APP });
  await expect(home(page)).toBeVisible();
  // Ends Amara's session at the next request for her data, so the notification opens the app just
  // as she loses it.
  server.faults.fail('/user/sub', 403, { code: 'AUTH401' }, 1);
  const clientDetails = JSON.stringify({ client: { name: 'Whispering Will' } });
  // The function runs in the browser and cannot see the variables of the test, so the data is
  // handed over as an argument.
  await page.evaluate(
    (data) => {
      window.phone.close();
      window.phone.push({ data, notification: { title: 'A client needs help' } });
      window.phone.tap();
    },
    { type: 'bulletin', notificationType: 'invite', clientDetails },
  );
  await enterEmail(page, 'jonas@example.com');
  await signInWith(page, 'Welcome1');
  await expect(home(page)).toBeVisible();
  await expect(page.getByText('Whispering Will')).toBeHidden();
});

test('a deleted account leaves nothing, though another request met its end first', async ({
  openApp,
}) => {
  const page = await openApp({ as: 'maya@example.com' });
  await openScreen(page, 'JournalAdd');
  await page.getByLabel('Start writing...').fill('A whisper to myself');
  await page.route('**/user/delete-account', async (route) => {
    // The server deletes the account here, but the route is never fulfilled. Coming back makes the
    // app ask for other things, and one of those answers tells of the end first.
    await route.fetch();
    // Its answer never comes.
    await comeBack(page);
  });
  await openScreen(page, 'DeleteAccount');
  await button(page, 'Continue').click();
  await expect(button(page, 'Get Started')).toBeVisible();
  const left = () => JSON.stringify(localStorage).includes('whisper');
  expect(await page.evaluate(left)).toBe(false);
  await expect(page.getByText('Your session has expired')).toBeHidden();
});

test('a deleted account whose answer got lost says so at its end, and leaves nothing', async ({
  openApp,
  server,
}) => {
  const page = await openApp({ as: 'maya@example.com' });
  await openScreen(page, 'JournalAdd');
  await page.getByLabel('Start writing...').fill('A whisper to myself');
  let isCut = false;
  // The route registered last is asked first. This one catches what the later ones do not, and
  // lets it pass until the cut.
  await page.route(/./, (route) => (isCut ? route.abort() : route.fallback()));
  // An answer that is still on its way would tell of the end at once.
  await page.route(`${server.url}/**`, async (route) => {
    if (isCut) return route.abort();
    const response = await route.fetch();
    // Asked again after the fetch, because the cut may have come while this answer was on its way.
    return isCut ? route.abort() : route.fulfill({ response });
  });
  await page.route('**/user/delete-account', async (route) => {
    // Set before the deletion is sent, so that no other answer can slip through and give the end
    // away.
    isCut = true;
    await route.fetch();
    await route.abort();
  });
  await openScreen(page, 'DeleteAccount');
  await button(page, 'Continue').click();
  await expect(page.getByText('Unable to reach services')).toBeVisible();
  // The first answer after it is one that everybody gets.
  await page.route('**/user/language-list', (route) => route.continue());
  // The route just added goes before the cut, so this list loads while the rest stays unreachable.
  // It shows that an answer which needs no session must not settle the open question.
  await openScreen(page, 'Language');
  await expect(page.getByText('Deutsch')).toBeVisible();
  // Handlers may still be busy with a request, and their errors no longer matter.
  await page.unrouteAll({ behavior: 'ignoreErrors' });
  await comeBack(page);
  // The app meets the ended session only now, and has to connect it with the deletion it had asked
  // for instead of calling it expired.
  await expect(page.getByText('Your account has been deleted')).toBeVisible();
  const left = () => JSON.stringify(localStorage).includes('whisper');
  expect(await page.evaluate(left)).toBe(false);
});

test('who reads an article when their session ends gets to the sign-in', async ({
  openApp,
  server,
}) => {
  const page = await openApp({ as: 'maya@example.com' });
  await openScreen(page, 'Language');
  // Ends the session on the server alone. The app notices nothing until coming back makes it ask.
  server.world.signOutEverywhere(server.world.byId(1));
  await comeBack(page);
  await expect(button(page, 'Get Started')).toBeVisible();
});
