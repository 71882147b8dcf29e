/*
 * Follows the overview of a user's health from the phone's records and typed entries to the figure
 * in the chart, and the questions that it asks on opening. The tests prepare both ends: what the
 * phone holds, through window.phone in the page, and what the server knows, through its world or
 * its faults. Figures are compared with the one read at the start, so they don't depend on what
 * the server's data hold for today.
 */
import type { Page } from '@playwright/test';
import { healthSyncs } from '../dev-server/features/healthData.ts';
import type { LocalServer } from '../dev-server/server.ts';
import {
  button,
  CLIENT_APP,
  comeBack,
  expect,
  openScreen,
  pressTwice,
  test,
  times,
} from './story.ts';

/** The user has let this phone sync steps, and has not walked yet today. */
async function syncSteps(page: Page, server: LocalServer) {
  // The function runs in the browser and sees none of the variables here, so the name of the app
  // is handed in. The page must be open already, as its storage holds the id of the device.
  const device_id = await page.evaluate((app) => {
    window.phone.health.allowed.push('steps');
    window.phone.health.records = [];
    return window.localStorage.getItem(`device/${app}`) ?? '';
  }, CLIENT_APP);
  // The sync is tied to the id of this very phone. Its last update lies a minute back, so a walk
  // recorded from now on is still to be read.
  healthSyncs(server.world).set('1 steps', {
    isOn: true,
    device_id,
    created_at: new Date().toISOString(),
    last_updated: new Date(Date.now() - 60_000).toISOString(),
    app: {
      id: 11,
      bundle_id: 'example.stridely.app',
      name: 'Stridely',
      color: '',
      drawing: '',
    },
    samples: new Map(),
  });
}

/** Today's figure of a tracker, once its chart is there. */
async function todayOf(page: Page, tracker: string): Promise<number> {
  await expect(page.getByRole('img', { name: tracker })).toBeVisible();
  // "Today : 1234" is cut at its spaces, and the last piece gives 1234.
  const text = await page.getByText(/Today : \d+$/).textContent();
  return Number(text?.split(' ').at(-1));
}
/**
 * The $ ends the match at the sum, or 32 would be found in 321 as well.
 */
const todayIs = (page: Page, sum: number) =>
  expect(page.getByText(new RegExp(`Today : ${sum}$`))).toBeVisible();

test('a walk is in the chart as soon as its user comes back', async ({ openApp, server }) => {
  // Where no new day begins meanwhile.
  const timezoneId = new Date().getUTCHours() < 12 ? 'Europe/Berlin' : 'America/New_York';
  // Before 12:00 UTC it is at most 13:59 in Berlin, and from then on at most 19:59 in New York.
  // Midnight is hours away in both.
  const page = await openApp({ as: 'maya@example.com', timezoneId, time: Date.now() });
  await openScreen(page, 'ChallengeHome');
  await syncSteps(page, server);
  await button(page, 'Get Started').click();
  const steps = await todayOf(page, 'Step');

  await page.evaluate(() => {
    const start = Date.now();
    const walk = { id: 'walk', kind: 'steps' as const, start, end: start + 1, value: 321 };
    window.phone.health.records = [{ ...walk, origin: 'example.stridely.app' }];
  });
  // What the current minute holds is read when it is over.
  await page.clock.setFixedTime(Date.now() + 61_000);
  await comeBack(page);
  await todayIs(page, steps + 321);
});

test('an entry whose answer got lost counts once', async ({ openApp, server }) => {
  const page = await openApp({ as: 'maya@example.com' });
  await openScreen(page, 'ChallengeHome');
  await syncSteps(page, server);
  await button(page, 'Get Started').click();
  await button(page, 'Step').click();
  await page.getByRole('menuitem', { name: 'Water' }).click();
  const glasses = await todayOf(page, 'Water');

  await button(page, '+ Add Entry').click();
  await button(page, 'Submit').click();
  await expect(page.getByText('Invalid value')).toBeVisible();
  // Two glasses after the refused zero, hence the + 2 below.
  for (let glass = 0; glass < 2; glass += 1) await button(page, 'More glasses').click();
  server.faults.lose('POST /user/tracker/1/entry');
  await pressTwice(button(page, 'Submit'));
  await todayIs(page, glasses + 2);
  // The second press sent nothing, and the lost answer did not make the app send the entry again.
  expect(times(server, 'POST /user/tracker/1/entry')).toBe(1);
});

test('what the overview has to ask waits for its user, and comes one by one', async ({
  openApp,
  server,
}) => {
  const page = await openApp({ as: 'tomas@corp.example' });
  await openScreen(page, 'ChallengeHome');
  const answer = server.faults.hold('/challenge/overview');
  await button(page, 'Get Started').click();
  // Leaves the overview while its answer is held, so that the answer arrives when the user is
  // elsewhere.
  await button(page, 'Your profile').last().click();
  await expect(page.getByText('Profile Settings')).toBeVisible();
  // Set up before the answer is let go, or it could slip by unnoticed.
  const loaded = page.waitForResponse(/challenge\/overview/);
  answer();
  await loaded;
  await button(page, 'Back').last().click();

  await expect(page.getByText('Join corporate challenge')).toBeVisible();
  await button(page, 'Ignore').click();
  // The second question shows only after the first has been dismissed.
  await expect(page.getByText(/Access Required/)).toBeVisible();
});
