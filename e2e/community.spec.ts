/*
 * Checks which groups the community screen shows to a client who comes with a topic, and to an
 * expert. The client's first request is refused, and coming back to the app has to fetch the
 * groups without opening the screen anew. The server's request log settles what the screen does
 * not show, namely which topics were asked for.
 */
import { button, comeBack, expect, openScreen, PROVIDER_APP, test, times } from './story.ts';

const MAYA = 'maya@example.com';

test('the community keeps its topic, and finds its groups after a failure', async ({
  openApp,
  server,
}) => {
  const page = await openApp({ as: MAYA });
  server.faults.fail('/community/tag/ocd', 400, {});
  await openScreen(page, 'Community', { tag: 'ocd' });
  await expect(button(page, 'Friends')).toBeVisible({ timeout: 20_000 });
  // At once, since it would also go by itself.
  expect(await page.getByText('Something went wrong').isVisible()).toBe(false);
  server.faults.restore();
  await comeBack(page);
  const group = button(page, 'Living with anxiety');
  await expect(group).toBeVisible();

  await page.getByRole('tab', { name: 'Community' }).click();
  await expect(group).toBeVisible();
  // The lookahead lets lines with the topic ocd pass, so the press on the tab must not have asked
  // for another topic.
  expect(server.log.filter((line) => /community\/tag\/(?!ocd)/.test(line))).toEqual([]);

  await group.click();
  await expect(page.locator('iframe').last()).toHaveAttribute('src', /groups\/living-with-anxiety/);
});

test('experts see the groups for experts, whatever topic leads there', async ({
  openApp,
  server,
}) => {
  const page = await openApp({ as: 'amara@example.com', edition: PROVIDER_APP });
  await openScreen(page, 'Community', { tag: 'therapy' });
  await expect(page.getByText('Private Groups')).toBeVisible();
  await expect(button(page, 'Practice and paperwork')).toBeVisible();
  expect(times(server, 'GET /community/tag')).toBe(0);
});
