import { siteAddress } from '../dev-server/sites/hosts.ts';
import { enterEmail, signInWith } from './signInStory.ts';
import { button, expect, home, openScreen, test } from './story.ts';

test('the next person on the phone meets nothing of the one before', async ({
  openApp,
  server,
}) => {
  const page = await openApp({ as: 'maya@example.com' });
  const url = siteAddress(new Request(server.url), 'events');
  const site = page.locator('iframe').last().contentFrame();
  const entry = page.getByLabel('Start writing...');
  const note = page.getByPlaceholder('Feeling energetic/ cramps/ happy...');

  await openScreen(page, 'WebView', { url });
  await expect(site.getByText('Good to see you, Maya')).toBeVisible();
  await openScreen(page, 'ChatBox', { room_id: 101 });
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
  await expect(site.getByText('Not signed in')).toBeVisible();
});
