/*
 * Plays clients and an expert in the browser against a local server that the test can also reach
 * directly. `openApp` gives a signed-in page, `server.faults` delays or breaks chosen requests,
 * and `pathwayWorld` gives access to the stored plans. Steps go through the screen, and their
 * outcome is read on the page, in the server's log through `times`, or in the stored world. Where
 * something must not show up again, the code first waits for a sign that the app has moved on,
 * since absence proves little before that.
 */
import type { Page } from '@playwright/test';
import { pathwayWorld } from '../dev-server/features/pathwayWorld.ts';
import {
  button,
  colourAt,
  expect,
  home,
  openScreen,
  PROVIDER_APP,
  SHADED_WHITE,
  test,
  times,
} from './story.ts';

const MAYA = 'maya@example.com';
const TOMAS = 'tomas@corp.example';
const THERAPY_APP = 'org.zevanor.therapy';
const COMPLETE = 'PATCH /pathway/activity 200';

const back = (page: Page) => page.keyboard.press('Escape');
/**
 * The name goes into the pattern unescaped, so characters such as ( or ? would act as pattern
 * signs. Only the start is bound, and more text may follow the title.
 */
const card = (page: Page, name: string) =>
  page.getByRole('button', { name: new RegExp(`^${name}`) });

test('an activity is done once and celebrated once, wherever its user goes meanwhile', async ({
  openApp,
  server,
}) => {
  const page = await openApp({ as: MAYA, edition: THERAPY_APP });
  const journal = card(page, 'Write three lines');
  await expect(journal).toBeVisible();
  // The completion stays pending until `letGo` runs, so the checks in between meet an activity
  // that is neither open nor done.
  const letGo = server.faults.hold('PATCH /pathway/activity', 1);
  await journal.click();
  await expect(home(page)).toBeHidden();
  // The same activity stands in another list, and on the home again.
  await openScreen(page, 'PathwayActivityList', { serviceId: 1 });
  await expect(journal.last()).toBeDisabled();
  await back(page);
  await back(page);
  await expect(journal).toBeDisabled();

  server.faults.cut('/pathway/activity/confetti-ack');
  letGo();
  await expect(page.getByText('Congratulations!')).toBeVisible();
  // Listening starts before the tap, because a request that fails at once would otherwise be
  // missed and the wait would run out.
  const isUntold = page.waitForEvent('requestfailed', (request) =>
    request.url().endsWith('/confetti-ack'),
  );
  await button(page, 'Awesome!').click();
  await isUntold;
  await expect(page.getByText('Congratulations!')).toBeHidden();
  await expect(journal).toBeEnabled();
  expect(times(server, COMPLETE)).toBe(1);

  // The server has not heard of it yet. The user has, and only the server is told again.
  server.faults.restore();
  // Emptied so that the count below covers only what is sent after the connection is back.
  server.log.length = 0;
  await openScreen(page, 'PathwayActivityList', { serviceId: 1 });
  await expect.poll(() => times(server, 'PATCH /pathway/activity/confetti-ack 200')).toBe(1);
  await expect(page.getByText('Congratulations!')).toBeHidden();
});

test('a featured activity greets on the home, and again only when the plan has changed', async ({
  openApp,
  server,
}) => {
  const page = await openApp({ as: TOMAS });
  const greeting = button(page, 'Explore');
  await expect(greeting).toBeVisible();
  // The tabs of the home.
  await expect.poll(() => colourAt(page, 5, 835)).toEqual(SHADED_WHITE);
  await button(page, 'Close').last().click();
  await expect(greeting).toBeHidden();

  // Nor when the phone has closed the app meanwhile.
  await page.reload();
  await expect(card(page, 'Say what went well')).toBeVisible();

  const reads = () => times(server, 'GET /pathway/activity 200');
  // The count is taken before leaving the home. Once it has grown, the plan has been read again,
  // and a greeting that is still hidden then means something.
  const before = reads();
  await openScreen(page, 'Journal');
  await back(page);
  await expect.poll(reads).toBeGreaterThan(before);
  await expect(card(page, 'Say what went well')).toBeVisible();
  await expect(greeting).toBeHidden();

  // The plan changes while the user writes, and nothing slides over that.
  await card(page, 'Say what went well').click();
  await expect(page.getByText('Activity marked as complete!')).toBeVisible();
  await expect(home(page)).toBeHidden();
  await expect(greeting).toBeHidden();
  await button(page, 'Back').last().click();
  await button(page, 'Not Interested').click();
  await expect
    .poll(() => pathwayWorld(server.world).entries.findLast(({ step }) => step.id === 91)?.skipped)
    .toBe(true);
  await expect(home(page)).toBeVisible();
});

test('at midnight the plan of the new day takes the place of the old one', async ({
  openApp,
  server,
}) => {
  const page = await openApp({ as: MAYA, edition: THERAPY_APP, time: Date.now() });
  // The page works out 23:59 in its own time zone, as that is the midnight the app lives by. After
  // the reload, running the clock for a minute and a half ends shortly after 00:00.
  await page.clock.setSystemTime(await page.evaluate(() => new Date().setHours(23, 59, 0, 0)));
  await page.reload();
  await expect(card(page, 'Write three lines')).toBeVisible();
  // Changed in the stored world behind the app's back, so the new card can come only from the app
  // reading the plan again.
  pathwayWorld(server.world).chosen.set(1, new Set([3]));
  await page.clock.runFor('01:30');
  await expect(card(page, 'Thank somebody')).toBeVisible();
  await expect(card(page, 'Write three lines')).toBeHidden();
});

test('an expert adds a pathway, and the client’s own change keeps it', async ({
  openApp,
  server,
}) => {
  // Sorts a copy by number. Without the comparison 10 would come before 2, as plain `sort`
  // compares text.
  const chosen = () => [...(pathwayWorld(server.world).chosen.get(1) ?? [])].sort((a, b) => a - b);
  const expert = await openApp({ as: 'jonas@example.com', edition: PROVIDER_APP });
  await openScreen(expert, 'ProviderClientPathwayView', { userId: 1, serviceId: 4 });
  await button(expert, 'Choose Focus Area').click();
  await expert.getByRole('checkbox', { name: /Steady blood sugar/ }).click();
  await button(expert, 'Update (2)').click();
  await expect(expert.getByText('Pathways updated successfully!')).toBeVisible();
  expect(chosen()).toEqual([1, 2, 5, 6, 7, 10]);

  // Saving replaces the choice, so without the saved one there is nothing to confirm.
  const page = await openApp({ as: MAYA });
  const saved = /\/pathway\?serviceId=4/;
  await page.route(saved, (route) => route.fulfill({ status: 400, json: { message: 'Not now' } }));
  await openScreen(page, 'SelectPathways', { serviceId: 4 });
  await expect(page.getByText('Not now')).toBeVisible();
  await expect(page.getByText(/Confirm Selection/)).toBeHidden();
  await page.unroute(saved);
  await button(page, 'Retry').click();
  await page.getByRole('checkbox', { name: /Eat with joy/ }).click();
  await button(page, 'Confirm Selection (1)').click();
  await expect(page.getByText('Pathways assigned successfully!')).toBeVisible();
  // The tap took one tick away: the 2 of the expert's update became 1, and 5 has left the stored
  // numbers. The others remain, among them what the expert added, which an outdated selection
  // would have overwritten.
  expect(chosen()).toEqual([1, 2, 6, 7, 10]);
});
