/*
 * Photographs the chat lists of a client and of a provider, each in its own test, for somebody to
 * look at. Fixed pauses let the screen settle before each picture, and nothing is compared. Page
 * errors are printed and do not fail the test by themselves.
 */
import { PROVIDER_APP, test } from './story.ts';

const shot = (page: any, name: string) => page.screenshot({ path: `/tmp/lists/${name}.png` });

test('client', async ({ openApp }) => {
  const { page } = await openApp({ as: 'maya@example.com', link: 'https://x.example/chat' });
  // Only errors are printed, each cut to 400 characters.
  page.on('console', (m) => m.type() === 'error' && console.log(m.text().slice(0, 400)));
  page.on('pageerror', (e) => console.log('ERR', e));
  await page.waitForTimeout(3500);
  await shot(page, 'experts');
  await page.getByLabel('More').click();
  await page.waitForTimeout(400);
  await shot(page, 'experts-menu');
  await page.getByText('Chat History').click();
  await page.waitForTimeout(600);
  await shot(page, 'history');
});

test('provider', async ({ openApp }) => {
  const { page } = await openApp({ as: 'amara@example.com', edition: PROVIDER_APP, link: 'https://x.example/chat' });
  page.on('pageerror', (e) => console.log('ERR', e));
  await page.waitForTimeout(3500);
  await shot(page, 'rooms');
  await page.getByRole('tab', { name: 'Closed' }).click();
  await page.waitForTimeout(800);
  await shot(page, 'rooms-closed');
  await page.getByLabel('Search').click();
  await page.getByPlaceholder('Search here...').fill('noa');
  // The pause gives the list time to follow the typed text before the picture.
  await page.waitForTimeout(900);
  await shot(page, 'rooms-search');
});
