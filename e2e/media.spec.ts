/*
 * Plays, likes and finishes media, and checks that the server is told how long somebody listened.
 * The position is read from the text of the player and polled, since playback runs in real time.
 * What was listened to is read directly from the local server's world, counted from the moment
 * listening() is called. That call therefore has to come before the first press on 'Play'.
 */
import type { Page } from '@playwright/test';
import { mediaAddresses } from '../dev-server/features/media.ts';
import { entriesOf } from '../dev-server/features/trackers.ts';
import type { LocalServer } from '../dev-server/server.ts';
import { LISTENING } from '../dev-server/trackers/entry.ts';
import { button, expect, openScreen, test, times } from './story.ts';

const MAYA = 'maya@example.com';
/**
 * The name goes into the pattern as it stands and is matched from its beginning, so a card may say
 * more after its title.
 */
const card = (page: Page, name: string) =>
  page.getByRole('button', { name: new RegExp(`^${name}`) }).last();
const heart = (page: Page, title: string) =>
  page.getByRole('checkbox', { name: `Like ${title}` }).last();
const back = (page: Page) => page.keyboard.press('Escape');

/** Gives the seconds of each window that the server has been told of since. */
function listening({ world }: LocalServer) {
  const entries = () => entriesOf(world, world.byId(1), LISTENING);
  // Earlier entries are skipped by their number. The function returned reads the list anew at each
  // call, and a window from 0 to 2400 comes out as 2.
  const before = entries().length;
  return () =>
    entries()
      .slice(before)
      .map(({ start = 0, end = 0 }) => Math.round((end - start) / 1000));
}
/** Where the medium is, in seconds. Its length stands behind, and alone while the player loads. */
async function position(page: Page): Promise<number> {
  // Does not wait for the texts. With fewer than two the result is NaN, which fulfils neither
  // playedTo nor isRewound, so their polls look again.
  const [text, length] = await page.getByText(/^\d\d:\d\d$/).allInnerTexts();
  if (!text || !length) return Number.NaN;
  const [minutes = 0, seconds = 0] = text.split(':').map(Number);
  // '02:04' becomes 2 * 60 + 4 = 124.
  return minutes * 60 + seconds;
}
const playedTo = (page: Page, seconds: number) =>
  expect.poll(() => position(page)).toBeGreaterThanOrEqual(seconds);
const isRewound = (page: Page) => expect.poll(() => position(page)).toBe(0);

test('a meditation is found, liked, played and found again', async ({ openApp, server }) => {
  const page = await openApp({ as: MAYA });
  const listened = listening(server);
  await openScreen(page, 'DiscoverMedia');
  await page.getByRole('button', { name: 'See All: Browse By Categories' }).click();
  await page.getByPlaceholder('Search here').fill('CALM');
  await card(page, 'Calm').click();

  // A heart that is refused stays as it was, and can be pressed again.
  server.faults.fail('POST /media/like', 400, { message: 'Not now' }, 1);
  const title = 'Thoughts are clouds';
  await heart(page, title).click();
  await expect(page.getByText('Not now')).toBeVisible();
  await expect(heart(page, title)).not.toBeChecked();
  await heart(page, title).click();
  await expect(heart(page, title)).toBeChecked();

  await card(page, title).click();
  await expect(heart(page, title)).toBeChecked();
  await button(page, 'Play').click();
  await playedTo(page, 2);
  // Nothing is reported while the medium plays; leaving the player sends the one window.
  expect(listened()).toEqual([]);
  await back(page);
  await expect.poll(() => listened()).toHaveLength(1);

  await back(page);
  await back(page);
  await expect(card(page, title)).toBeVisible();
  await card(page, title).click();
  await heart(page, title).click();
  await expect(heart(page, title)).not.toBeChecked();
  await back(page);
  await expect(card(page, title)).toBeHidden();
  // This time the medium was opened but not played, so no second window is added.
  expect(listened()).toHaveLength(1);
});

test('an activity is done when its medium has played to the end, though the network is away for a moment', async ({
  openApp,
  server,
}) => {
  const page = await openApp({ as: MAYA });
  const listened = listening(server);
  await openScreen(page, 'Meditation');
  await card(page, 'Breathe for a minute').click();
  await button(page, 'Play').click();
  await playedTo(page, 1);
  server.faults.cut('POST /media/pathway');
  // Set up before the bar is pressed, because the request may fail before the press has returned.
  const isAway = page.waitForEvent('requestfailed', (one) => one.url().includes('/media/pathway'));
  const bar = await page.getByRole('slider', { name: 'Position' }).boundingBox();
  if (!bar) throw new Error('The player has no bar');
  // By a slow finger.
  await page.mouse.click(bar.x + bar.width * 0.95, bar.y + bar.height / 2, { delay: 700 });
  await isAway;
  server.faults.restore();
  await expect(button(page, 'Play')).toBeVisible();
  await isRewound(page);
  // Counted with its status, so an attempt that failed meanwhile does not matter: the activity has
  // to be completed once.
  await expect.poll(() => times(server, 'POST /media/pathway/complete 200')).toBe(1);
  await expect.poll(listened).toHaveLength(1);
  await back(page);
  await expect(page.getByText('Congratulations!')).toBeVisible();
});

test('what breaks off goes on where it was, and another medium is a new start', async ({
  openApp,
  server,
}) => {
  const page = await openApp({ as: MAYA });
  const listened = listening(server);
  await openScreen(page, 'MediaPlayer', { mediaId: 301 });
  await button(page, 'Play').click();
  await playedTo(page, 1);
  // The address expires while somebody listens.
  for (const address of mediaAddresses(server.world).values()) address.until = 0;
  // Eight presses of 15 seconds go 120 seconds ahead, from about 1 to about 121, and need the
  // address that has just expired.
  await button(page, 'Forward 15 seconds').click({ clickCount: 8 });
  await expect(page.getByText('Media playback failed. Please try again.')).toBeVisible();
  await expect.poll(() => listened()).toHaveLength(1);
  await button(page, 'Play').click();
  // From 121 it takes a few seconds to 124, from the start more than two minutes. Reaching it
  // shows that the place was kept.
  await playedTo(page, 124);

  await openScreen(page, 'MediaPlayer', { mediaId: 357 });
  await expect(page.getByText('Deep breathing')).toBeVisible();
  await expect(button(page, 'Play')).toBeVisible();
  await isRewound(page);
  // The first window was told when playback failed, the second when another medium took the place
  // of this one.
  await expect.poll(() => listened()).toHaveLength(2);
});
