/*
 * Checks that a screen whose request hangs does not hang with it. The server holds back the
 * request for the orders; then the screen is opened again, the app comes back or its socket
 * reconnects, and a fresh request has to bring the orders. The last test keeps requests hanging
 * until the screen offers a retry. Time passes on the page's own clock, so no test really waits a
 * minute.
 */
import type { Page } from '@playwright/test';
import type { LocalServer } from '../dev-server/server.ts';
import { button, comeBack, expect, home, openScreen, test } from './story.ts';

const MAYA = { as: 'maya@example.com', time: Date.now() };
const orders = (page: Page) => button(page, 'Add dependents').first();

/** Opens a screen whose data are on their way, and stay there. */
async function openInVain(page: Page, server: LocalServer): Promise<void> {
  await expect(home(page)).toBeVisible();
  const { held } = server.faults;
  await openScreen(page, 'Orders');
  // Counted from what was held before, since the way back must not begin until this request is
  // caught.
  await expect.poll(() => server.faults.held).toBe(held + 1);
}

const returns: [string, (page: Page, server: LocalServer) => Promise<void>][] = [
  [
    'opens it again',
    async (page) => {
      await page.keyboard.press('Escape');
      await openScreen(page, 'Orders');
    },
  ],
  ['comes back to the app', comeBack],
  ['has the chat’s connection again', async (_, { faults }) => faults.cutSockets()],
];
for (const [way, comesBack] of returns) {
  test(`who has opened a screen without reception sees it as soon as the user ${way}`, async ({
    openApp,
    server,
  }) => {
    const page = await openApp(MAYA);
    // What was asked on the dead line is never answered; the next one would be.
    server.faults.hold('GET /order', 1);
    await openInVain(page, server);
    await page.clock.runFor(10_000);
    await comesBack(page, server);
    await expect(orders(page)).toBeVisible();
  });
}

test('on a line that stays dead, a screen says so after a minute, and comes with the line', async ({
  openApp,
  server,
}) => {
  const page = await openApp(MAYA);
  const letGo = server.faults.hold('GET /order');
  await openInVain(page, server);
  // A chat connection that came back would make the screen ask again, as the test above shows, so
  // it is kept cut here.
  server.faults.sockets.set(1, 'cut');
  await page.clock.runFor(60_000);
  await expect(button(page, 'Retry')).toBeVisible();
  letGo();
  server.faults.sockets.clear();
  await expect(orders(page)).toBeVisible();
});
