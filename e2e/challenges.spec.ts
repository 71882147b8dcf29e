/*
 * Takes members, an admin and an invited friend through finding, creating, joining and leaving
 * challenges. Each story loses the answer to some request that changes data, then checks that the
 * screen still arrives at the true state and, in the first two, that the server's own records
 * agree. The records are read through a lookup by name, which also supplies the ids and the token
 * that the faults and links are built from.
 */
import type { Page } from '@playwright/test';
import { challengeWorld } from '../dev-server/challenges/world.ts';
import type { LocalServer } from '../dev-server/server.ts';
import { button, expect, openScreen, pressTwice, test } from './story.ts';

/**
 * Gives a list and not the first match, so that a challenge created twice would show. The entries
 * are the world's own objects, not copies.
 */
const called = (server: LocalServer, name: string) =>
  challengeWorld(server.world).challenges.filter((challenge) => challenge.name === name);

const title = (page: Page, name: string) => page.getByRole('heading', { name, exact: true });
/**
 * Options open as menu items. The exact name matters: without it, '3 day' would also match an
 * option such as '13 day'.
 */
const choose = async (page: Page, field: RegExp, option: string) => {
  await page.getByRole('combobox', { name: field }).click();
  await page.getByRole('menuitem', { name: option, exact: true }).click();
};

test('somebody finds a challenge, joins although the answer gets lost, and leaves again', async ({
  openApp,
  server,
}) => {
  const page = await openApp({ as: 'maya@example.com' });
  await openScreen(page, 'ChallengeList');
  // The list is built anew for what is searched, and a press just then would be lost.
  await expect(page.getByText('Run the river')).toBeVisible();
  await page.getByPlaceholder('Search here').fill('desk');
  await expect(page.getByText('Run the river')).toBeHidden();
  // The name may be found both as a button and as text; first() settles on one, since a click on
  // several matches is an error.
  await button(page, 'Desk break club').or(page.getByText('Desk break club')).first().click();
  await expect(page.getByText('# 3', { exact: true })).toBeVisible();
  const [club] = called(server, 'Desk break club');
  server.faults.lose(`POST /challenge/${club?.id}/join`);
  await pressTwice(button(page, 'Join challenge'));

  await expect(page.getByText(/^Max streak/)).toBeVisible();
  await page.getByText('Connect with peers').click();
  await expect(page.getByPlaceholder(/message/i)).toBeVisible();
  // By the phone's key: a story is at the next "Back" so soon that the two would be a double tap.
  await page.keyboard.press('Escape');

  await button(page, 'More').click();
  await page.getByRole('menuitem', { name: 'Leave challenge' }).click();
  // Keeps the request waiting until answer() is called, which gives the story time to try every
  // way out of the dialog.
  const answer = server.faults.hold(`/user/challenge/${club?.id}/member`);
  server.faults.lose('DELETE /user/challenge');
  await button(page, 'Submit').click();
  // What looks like a way to stop it would not stop it, so there is none.
  await expect(button(page, 'Cancel')).toBeDisabled();
  await page.keyboard.press('Escape');
  // A tap in the page's corner region, beside the dialog, must not close it either.
  await page.touchscreen.tap(20, 200);
  await expect(page.getByText('Are you sure you want to leave')).toBeVisible();
  answer();
  // Nobody has heard of it, but the challenge is read again.
  await expect(page.getByText('Challenge Not found')).toBeVisible();
  await button(page, 'Back').last().click();
  const search = page.getByPlaceholder('Search here');
  await expect(search).toBeVisible();
  // Going back leads to the list as it was left, with the search still filled in.
  await expect(search).toHaveValue('desk');
  // Had no such challenge been found, this would be undefined and not false, so the check fails
  // instead of passing by accident.
  expect(club?.members.some(({ userId }) => userId === 1)).toBe(false);
});

test('what an admin creates is there once, though the answers get lost', async ({
  openApp,
  server,
}) => {
  const page = await openApp({ as: 'maya@example.com' });
  await openScreen(page, 'CreateChallenge');
  await page.getByLabel('Name', { exact: true }).fill('Round the park');
  // Sent too early on purpose: with only a name, the form has to ask for the mode.
  await button(page, 'Submit').click();
  await expect(page.getByText('Challenge mode required')).toBeVisible();
  await choose(page, /^Challenge Mode/, 'Highest total');
  await choose(page, /^Challenge type/, 'Step');
  await page.getByLabel('Individual Target (steps/day)').fill('5000');
  await choose(page, /^Days/, '3 day');
  await page.getByLabel(/^Max. Participants/).fill('5');
  server.faults.lose('POST /challenge');
  await button(page, 'Submit').click();
  await expect(title(page, 'Round the park')).toBeVisible();

  await page.getByRole('tab', { name: 'Teams' }).click();
  await button(page, 'Create team').click();
  // The spaces around the name are to be dropped; the stored name is compared below without them.
  await page.getByLabel('Team Name').fill(' Ducks ');
  await page.getByLabel('Description').fill('Once round the pond.');
  server.faults.lose('POST /challenge/');
  await button(page, 'Submit').click();
  await expect(title(page, 'Ducks')).toBeVisible();
  const teams = called(server, 'Round the park').map((challenge) =>
    challenge.teams.map(({ name }) => name),
  );
  // One challenge with one team. A second challenge would give two inner lists, and a team created
  // twice would give [['Ducks', 'Ducks']].
  expect(teams).toEqual([['Ducks']]);
});

test('a friend comes by a link and joins a team, until an admin takes him out', async ({
  openApp,
  server,
}) => {
  const [challenge] = called(server, 'Colleagues on foot');
  // The token is read from the server's world, as the friend would have got it from somebody's
  // invitation.
  const link = `https://app.zevanor.example/challenge/invite/${challenge?.token}`;
  const noah = await openApp({ as: 'noah@example.com', link });
  await button(noah, 'Accept Invite').click();
  // The invitation has the same tabs.
  await expect(button(noah, 'Accept Invite')).toBeHidden();
  await noah.getByRole('tab', { name: 'Teams' }).click();
  await noah.getByText('Stairway Society').click();
  server.faults.lose('POST /user/challenge/team');
  await button(noah, 'Join team').click();
  await expect(noah.getByText('Unable to reach services')).toBeVisible();
  // All the same he is in, as the screen finds out.
  await expect(noah.getByText('Invite Friends')).toBeVisible();

  const maya = await openApp({ as: 'maya@example.com' });
  await openScreen(maya, 'ChallengeUsersLeaderboard', { challengeId: challenge?.id ?? 0 });
  const own = maya.getByText('(YOU)');
  // Her steps depend on the day, and with them her place.
  await maya.getByPlaceholder('Search here').fill('maya');
  await expect(own).toBeVisible();
  await maya.getByPlaceholder('Search here').fill('noah');
  await expect(own).toBeHidden();
  await maya.getByText('Noah Okafor').click();
  await button(maya, 'Remove').click();
  await button(maya, 'Remove').click();
  // The search still says "noah", so an empty list means that he is gone, not that the challenge
  // has no members.
  await expect(maya.getByText('No members found')).toBeVisible();
  await button(noah, 'Back').last().click();
  // His app was not told here; going back is what makes it find out.
  await expect(noah.getByText('Challenge Not found')).toBeVisible();
});
