/*
 * Plays the group chat, the canned responses and the reports of experts through one or two browser
 * pages against the dev server. Pages act as the users do, while the stories reach into
 * `server.world` to prepare invites and rooms or to check what was really stored, and into
 * `server.faults` to fail, hold or lose answers. The small helpers at the top carry a page from
 * the list of chats into the group and on to its profile, so `openGroup` has to come before
 * `openProfile`.
 */
import type { Page } from '@playwright/test';
import { complaints } from '../dev-server/features/chatDesk.ts';
import { roomOf, sendTo } from '../dev-server/features/chatWorld.ts';
import { invites } from '../dev-server/features/groups.ts';
import {
  AMARA,
  asAmara,
  asMaya,
  CHATS,
  connected,
  field,
  hasCaughtUp,
  ROOM,
  write,
} from './chatStory.ts';
import { enterEmail, signInWith } from './signInStory.ts';
import {
  button,
  chooseFile,
  expect,
  home,
  openLink,
  PROVIDER_APP,
  pressTwice,
  test,
  times,
} from './story.ts';

/**
 * The group's room id. It has to belong to the same room as the name that the helpers below look
 * for, because the stories click by name and check by id.
 */
const CIRCLE = 104;

const openGroup = async (page: Page) => {
  await page.getByRole('button', { name: /Sleep well circle.*Group/ }).click();
  await expect(field(page)).toBeVisible();
};
/**
 * The exact name tells the button inside the chat from the row in the list, whose longer name also
 * holds "Group". Waiting for the member count means that the profile is open before a story goes
 * on.
 */
const openProfile = async (page: Page) => {
  await page.getByRole('button', { name: 'Sleep well circle', exact: true }).click();
  await expect(page.getByText(/^Members \d+ \/ 50$/)).toBeVisible();
};

test('an invite link leads nowhere once it was reset', async ({ openApp, server }) => {
  const page = await openApp({ as: 'amara@example.com', edition: PROVIDER_APP, link: CHATS });
  await openGroup(page);
  await openProfile(page);
  await page.getByText('Invite via link').click();
  const link = page.getByText(/^https:.*\/chat\/invite\//);
  // Read before the reset, as the page replaces the text. The old address is needed twice: to see
  // that the link changed, and to open it as somebody else.
  const first = await link.innerText();
  await page.getByText('Reset link').click();
  await expect(link).not.toHaveText(first);

  const late = await openApp({ as: 'tomas@corp.example', link: first });
  await expect(late.getByText('This invite link is no longer valid')).toBeVisible();
  // The server's word holds; it is not asked again and again.
  expect(times(server, 'GET /chat/invite/info')).toBe(1);
});

test('a signed-out person follows an invite link into the group and writes there', async ({
  openApp,
  server,
}) => {
  // Puts the code straight into the server's invites, so that no admin has to make a link first.
  invites(server.world).set('welcome', CIRCLE);
  const page = await openApp({ edition: PROVIDER_APP, link: `${CHATS}/invite/welcome` });
  await enterEmail(page, 'jonas@example.com');
  await signInWith(page, 'Welcome1');
  await expect(page.getByText('Zevanor Group Invite')).toBeVisible();
  await page.getByText('Join Group').click();
  await openGroup(page);
  await write(page, 'Hello everybody');
  // The page may show the message before the server has it, so the room's last message is polled
  // for, not read once.
  await expect
    .poll(() => roomOf(server.world, CIRCLE).messages.at(-1)?.content)
    .toBe('Hello everybody');
});

test('who joins a group from the list of chats goes back to that list', async ({
  openApp,
  server,
}) => {
  invites(server.world).set('welcome', CIRCLE);
  // Her home opens nothing by itself, which could cover the list.
  const page = await openApp({ as: 'lena@example.com' });
  await expect(home(page)).toBeVisible();
  await openLink(page, CHATS);
  const list = page.getByRole('heading', { name: 'Experts' });
  await expect(list).toBeVisible();
  await openLink(page, `${CHATS}/invite/welcome`);
  await page.getByText('Join Group').click();
  await expect(page.getByText('Welcome to Sleep well circle')).toBeVisible();
  await expect(page.getByText('Join Group')).toBeHidden();
  await page.keyboard.press('Escape');
  await expect(list).toBeHidden();
});

test('an admin looks after the group', async ({ openApp, server }) => {
  // Maya's page is opened first and stays open through the whole story, because her removal has to
  // reach a screen that is already showing the group.
  const maya = await openApp({ as: 'maya@example.com', link: CHATS });
  await openGroup(maya);

  const page = await openApp({ as: 'amara@example.com', edition: PROVIDER_APP, link: CHATS });
  await openGroup(page);
  await openProfile(page);

  await page.getByLabel('Edit name and description').click();
  const update = button(page, 'Update');
  // The name differs from the stored one by two spaces at its end, which does not count as a
  // change, so there is nothing to update.
  await page.getByLabel('Name', { exact: true }).fill('Sleep well circle  ');
  await expect(update).toBeDisabled();
  await page.getByLabel('Name', { exact: true }).fill('Quiet nights');
  await page.getByLabel('Description', { exact: true }).fill('');
  await update.click();
  await expect(page.getByText('We share what helps us to sleep.', { exact: true })).toBeHidden();
  // An emptied description has to arrive as an empty text. Were it left out of the request as if
  // unset, the old one would stay.
  await expect.poll(() => roomOf(server.world, CIRCLE).desc).toBe('');

  await page.getByRole('button', { name: 'Noah Okafor' }).click();
  await page.getByText('Make Admin').click();
  // One admin before and one more now. The exact match keeps the "Make Admin" entry out of the
  // count.
  await expect(page.getByText('Admin', { exact: true })).toHaveCount(2);

  // The group's screens close for somebody who is taken out of it.
  await maya.getByRole('button', { name: 'Quiet nights' }).click();
  await expect(maya.getByText('Members 4 / 50')).toBeVisible();
  await page.getByRole('button', { name: 'Maya Lindqvist' }).click();
  await page.getByText('Remove', { exact: true }).click();
  await expect(page.getByText('Members 3 / 50')).toBeVisible();
  await expect(maya.getByText('Experts')).toBeVisible();
  await expect(maya.getByText('Quiet nights')).toBeHidden();

  // A picture that does not arrive does not stay either.
  server.faults.fail('POST /chat/room', 500, { message: 'The picture is too heavy' }, 1);
  // Taken before the upload, to be compared with what is shown after it has failed.
  const before = roomOf(server.world, CIRCLE).img;
  await page.getByLabel('Change picture').click();
  const picture = { name: 'night.png', mimeType: 'image/png', buffer: Buffer.from('not much') };
  await chooseFile(page, page.getByLabel('Gallery'), picture);
  await expect(page.getByText('The picture is too heavy')).toBeVisible();

  // Screens lie on top of one another and each can have its own Back, so the last one belongs to
  // the screen in front. After this step the last Back is the chat's, which holds the group's
  // picture.
  await page.getByLabel('Back').last().click();
  await expect(page.getByLabel('Back').last().locator('img')).toHaveAttribute('src', before);
});

test('a member leaves the group', async ({ openApp, server }) => {
  const page = await openApp({ as: 'maya@example.com', link: CHATS });
  await openGroup(page);
  // Set before the profile opens, so that its first request for the members fails and Retry has
  // something to repeat.
  server.faults.fail(`/chat/room/${CIRCLE}/members`, 403, {}, 1);
  await openProfile(page);
  await page.getByText('Retry').click();
  await expect(page.getByText('Admin', { exact: true })).toBeVisible();
  // Maya is a member and no admin, so she is not offered the link.
  await expect(page.getByText('Invite via link')).toBeHidden();
  // The answer gets lost, and by then they have gone back to the chat.
  server.faults.lose('POST /chat/room/member/remove');
  // Keeps the request waiting until `letGo` is called. That leaves time to see the button disabled
  // and to close the profile while the leaving is still under way; without it the answer could
  // come before the Escape.
  const letGo = server.faults.hold('POST /chat/room/member/remove', 1);
  await page.getByText('Exit Group').click();
  await expect(page.getByRole('button', { name: 'Exit Group' })).toBeDisabled();
  await page.keyboard.press('Escape');
  await expect(page.getByText('Exit Group')).toBeHidden();
  letGo();
  await expect(page.getByText('Experts')).toBeVisible();
  await expect(page.getByText('Sleep well circle')).toBeHidden();
});

test('an expert answers with a canned response', async ({ openApp }) => {
  // Maya's chat is open before the expert writes, so the response has to reach her page live.
  const maya = await openApp(asMaya());
  await expect(field(maya)).toBeVisible();
  const page = await openApp(asAmara());
  await connected(page);
  await page.getByLabel('Canned responses').click();
  await page.getByText('Refer Other Services').click();
  // Its screen is for clients.
  await expect(page.getByLabel('Send Nutrition')).toBeVisible();
  await expect(page.getByLabel('Preview Nutrition')).toBeHidden();
  await page.getByLabel('Back').last().click();
  await page.getByText('Exercises').click();
  // Two quick presses may send one message. The counts below check this on both sides, because a
  // duplicate could show on just one of them.
  await pressTwice(page.getByLabel('Send Box breathing'));
  await expect(field(page)).toBeVisible();
  await expect(page.getByText('Four counts in')).toHaveCount(1);
  await expect(maya.getByText('Four counts in')).toHaveCount(1);

  // Swaps the `link` parameter in the address, which loads the app anew at the list of chats. The
  // row is then built from what the server has, not from what the open chat remembered.
  await page.goto(page.url().replace(/link=.*/, `link=${encodeURIComponent(CHATS)}`));
  const row = page.getByRole('button').filter({ hasText: 'Four counts in' });
  await expect(row).toContainText('Maya');
  // The expert's own message must not count as unread for the expert.
  await expect(row.getByLabel(/unread/)).toBeHidden();
});

test('a canned response that a closed room did not take says so, and can be deleted', async ({
  openApp,
  server,
}) => {
  const page = await openApp(asAmara());
  await connected(page);
  await hasCaughtUp(server);
  // With a deaf socket the response shows in the chat but gets no confirmation, so it is still
  // pending when the room closes. The line before has to come first, or earlier traffic could be
  // cut off as well.
  server.faults.sockets.set(AMARA, 'deaf');
  await page.getByLabel('Canned responses').click();
  await page.getByText('Others').click();
  await page.getByLabel('Send Out of office').click();
  await expect(page.getByText('I am away today')).toBeVisible();
  // The flag changes the server's state, and the update below tells the phone of it. Both are
  // needed: the flag alone would not reach the open page, and the update alone would contradict
  // the room that the server holds.
  roomOf(server.world, ROOM).locked = true;
  const data = { room_id: ROOM, locked: true };
  sendTo(server.world, [AMARA], 'updates', { action: 'update', type: 'room', data });
  await expect(page.getByText('Not sent')).toBeVisible();
  await page.getByText('Delete', { exact: true }).click();
  await expect(page.getByText('Are you sure you want to delete this message?')).toBeVisible();
  // The message has a Delete of its own behind the dialog, so the last one is the dialog's.
  await button(page, 'Delete').last().click();
  await expect(page.getByText('I am away today')).toBeHidden();
});

test('a client reports an expert in their own words', async ({ openApp, server }) => {
  const page = await openApp(asMaya());
  await page.getByLabel('Options').click();
  await page.getByText(/report/i).click();
  await expect(page.getByText('Report provider')).toBeVisible();
  await page.getByText('Other').click();
  // The spaces around the words are there on purpose: the complaint checked at the end has none.
  await page.getByPlaceholder('Specify the reason').fill('  Wrote at night ');
  // Fails once. The second Submit comes without typing again, so the reason has to survive the
  // failure.
  server.faults.fail('/complaint', 500, { message: 'Not now' }, 1);
  await page.getByText('Submit').click();
  await expect(page.getByText('Not now')).toBeVisible();
  await page.getByText('Submit').click();
  await expect(page.getByText("Report submitted. We'll review it shortly.")).toBeVisible();
  // The comparison covers the whole list, so it also shows that the failed attempt left no second
  // complaint behind.
  expect(complaints(server.world)).toEqual([{ by: 1, against: AMARA, reason: 'Wrote at night' }]);
});

test('a report that arrives after its sheet was closed leaves the chat open', async ({
  openApp,
  server,
}) => {
  const page = await openApp({ as: 'maya@example.com', link: CHATS });
  await page.getByRole('button', { name: /Amara Singh/ }).click();
  await page.getByLabel('Options').click();
  await page.getByText(/report/i).click();
  await page.getByText('Missed scheduled sessions').click();
  // The report has to be still on its way when Escape closes the sheet, so its answer is held
  // until `letGo`.
  const letGo = server.faults.hold('/complaint');
  await page.getByText('Submit').click();
  await page.keyboard.press('Escape');
  letGo();
  await expect(page.getByText("Report submitted. We'll review it shortly.")).toBeVisible();
  // The late success must not close anything more. If it went back one step as though the sheet
  // were still there, the chat would be gone and the list of chats would show.
  await expect(field(page)).toBeVisible();
  await expect(page.getByText('Experts')).toBeHidden();
});
