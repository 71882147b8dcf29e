/*
 * Follows an assessment from its questions to what comes of the result: a pathway for one person,
 * and for another a report that is shared with an expert and later deleted. The second story puts
 * its results straight into the server's world and keeps hold of them, so it can compare the
 * screen with what the server has. Requests are lost on purpose along the way, and each step has
 * to end in the right state once it is tried again.
 */
import type { Page } from '@playwright/test';
import { take, taken } from '../dev-server/features/assessmentWorld.ts';
import { chosenBy } from '../dev-server/features/pathwayWorld.ts';
import { DAY } from '../dev-server/times.ts';
import {
  button,
  expect,
  home,
  openLink,
  openScreen,
  PROVIDER_APP,
  pressInFrame,
  test,
} from './story.ts';

const MAYA = 1;
const KIND_TO_YOURSELF = 3;

const entries = (page: Page) => page.getByText('Entries', { exact: true }).click();
/**
 * Looked up afresh at each use, and takes the first entry in the list.
 */
const shareBox = (page: Page) => page.getByRole('checkbox', { name: /^Share/ }).first();

test('a link leads to an assessment, its result to a pathway', async ({ openApp, server }) => {
  const page = await openApp({ as: 'noah@example.com' });
  await expect(home(page)).toBeVisible();
  await openLink(page, 'https://app.zevanor.example/assessments/12/stress');
  const site = page.frameLocator('iframe').last();
  // Has to come before the loop, since all() does not wait: on a page still loading it would find
  // no answers, and none would be pressed.
  await expect(site.getByText('Did small things upset you?')).toBeVisible();
  for (const answer of await site.getByText('Often').all()) await pressInFrame(answer);
  await pressInFrame(site.getByText('See what it says'));

  await page.getByText('How you are').click();
  await expect(page.getByText('You carry a lot at present.', { exact: false })).toBeVisible();
  await expect(page.getByText('9 / 12')).toBeVisible();
  await expect(page.getByText('Get guided steps on managing worry')).toBeVisible();
  server.faults.lose('POST /pathway/subscribe-single');
  await page.getByText('Subscribe Pathway').last().click();
  await expect(page.getByText('Subscribed', { exact: true })).toBeVisible();
  const noah = server.world.byId(2);
  // The whole list is compared, so a pathway that was subscribed twice because of the lost request
  // would fail here.
  expect(chosenBy(server.world, noah).map(({ id }) => id)).toEqual([KIND_TO_YOURSELF]);
  await page.getByText('View Pathway').last().click();
  await expect(page.getByText('Kind to yourself', { exact: true })).toBeVisible();
});

test('a result is shared on a bad connection, read by the expert, and gone once it is deleted', async ({
  openApp,
  server,
}) => {
  const { world } = server;
  const maya = world.byId(MAYA);
  // Emptied in place, so that the entry taken next is the only one. The chart, the first box and
  // the single report below rely on that.
  taken(world).splice(0);
  const latest = take(world, maya, 'sleep', [4, 4, 3]);
  const page = await openApp({ as: 'maya@example.com' });
  await openScreen(page, 'Insights');
  // 11 is the sum of the answers, 4 + 4 + 3.
  await expect(page.getByLabel(/^Chart\. Trouble with sleep\. .* 11$/)).toBeVisible();
  await entries(page);
  await expect(shareBox(page)).not.toBeChecked();

  // The box tells what holds and can be taken back, though the list does not come.
  const list = '**/user/assessment/entry?*';
  // With the list cut off, the state of the box cannot come from a reload; it has to follow from
  // the answers to the changes themselves.
  await page.route(list, (route) => route.abort());
  server.faults.lose('PATCH /user/assessment/entry/');
  await shareBox(page).click();
  await expect(page.getByText('Something went wrong, Please try again later')).toBeVisible();
  await shareBox(page).click();
  await expect(shareBox(page)).toBeChecked();
  await shareBox(page).click();
  await expect(shareBox(page)).not.toBeChecked();
  // Polled on the server's own entry, as the box can change before the request has arrived.
  await expect.poll(() => latest.isShared).toBe(false);
  await shareBox(page).click();
  await expect(shareBox(page)).toBeChecked();
  // Lets the list load again; the pattern has to be the one given to route.
  await page.unroute(list);

  const expert = await openApp({ as: 'amara@example.com', edition: PROVIDER_APP });
  await openScreen(expert, 'UserInsights', { userId: MAYA });
  await entries(expert);
  await expert.getByText('How do you sleep?').click();
  // The only report opens at once.
  await expect(expert.getByText('You have been sleeping badly', { exact: false })).toBeVisible();
  await button(expert, 'Back').last().click();
  await expert
    .getByRole('button', { name: /^Your Answers, / })
    .first()
    .click();
  await expect(expert.getByText('A: Nearly always').first()).toBeVisible();

  // Added only now, as the expert's view above counts on a single report. Set back eight days, it
  // leaves the other entry the newest, which is the one to be deleted.
  const earlier = take(world, maya, 'sleep', [1, 1, 0]);
  earlier.at = Date.now() - 8 * DAY;
  await page
    .getByRole('button', { name: /^Delete, How do you sleep/ })
    .first()
    .click();
  server.faults.lose('DELETE /user/assessment/entry/');
  await button(page, 'Delete').last().click();
  await expect(page.getByText('Unable to reach services')).toBeVisible();
  // The question stays open after the failure, so the same button can be pressed again.
  await button(page, 'Delete').last().click();
  await expect(page.getByText('Are you sure', { exact: false })).toBeHidden();
  await page.getByText('Charts', { exact: true }).click();
  // With the newest entry gone, the earlier one is left: 1 + 1 + 0 is 2.
  await expect(page.getByLabel(/^Chart\. Trouble with sleep\. .* 2$/)).toBeVisible();
});
