import { expect, test } from './story.ts';

test('a signed-in client lands on the home', async ({ openApp }) => {
  const { page } = await openApp({ as: 'maya@example.com' });
  page.on('console', (m) => console.log(m.type(), m.text()));
  page.on('pageerror', (e) => console.log('ERR', e));
  await page.waitForTimeout(3000);
  await page.screenshot({ path: '/tmp/r/home.png' });
  await expect(page.getByText('Home')).toBeVisible();
});
