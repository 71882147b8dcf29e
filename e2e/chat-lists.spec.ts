/*
 * Checks the list of chats on both editions: its order, unread counts, presence, paging, search
 * and the split into active and closed. The stories change rooms in the server's world and, where
 * a phone should hear of it at once, also send the event themselves. Before such an event they
 * wait until the app has caught up, so that it is the event that changes the list. Rooms added
 * before the app opens come with its first reading.
 */
import { chatWorld, roomOf, say, sendTo } from '../dev-server/features/chatWorld.ts';
import { AMARA, CHATS, field, hasCaughtUp, MAYA, ROOM } from './chatStory.ts';
import { comeBackAfter, expect, PROVIDER_APP, test } from './story.ts';

const JONAS = 12;

test('the client sees who has written, and begins a service that has no chat yet', async ({
  openApp,
  server,
}) => {
  const page = await openApp({ as: 'maya@example.com', link: CHATS, time: Date.now() });
  const rows = page.getByRole('button').filter({ hasText: /Therapy|Group|Diet/ });
  await expect(rows.first()).toContainText('Sleep well circle');

  say(server.world, ROOM, AMARA, 'Did you sleep well?');
  // The new message lifts its room above the group that was first.
  await expect(rows.first()).toContainText('Dr. Amara Singh');
  await expect(rows.first()).toContainText('Did you sleep well?');
  await expect(rows.first().getByLabel('1 unread')).toBeVisible();

  const jonas = page.getByRole('button').filter({ hasText: 'Jonas Weber' }).first();
  await expect(jonas.getByLabel('Online')).toBeHidden();
  await hasCaughtUp(server);
  // The world and the event have to agree, or a later reading of the list would show him offline
  // again.
  chatWorld(server.world).present.add(JONAS);
  sendTo(server.world, [MAYA], 'status', { user_id: JONAS, isOnline: true });
  await expect(jonas.getByLabel('Online')).toBeVisible();

  await rows.first().click();
  await expect(field(page)).toBeVisible();
  await page.getByLabel('Back').last().click();
  // Opening the chat was enough to read it; the count must not return with the list.
  await expect(rows.first().getByLabel('1 unread')).toBeHidden();

  await expect(rows.first()).not.toContainText('yesterday');
  await comeBackAfter(page, 1);
  await expect(rows.first()).toContainText('yesterday at');

  // Its only chat is closed, so it waits for a new one.
  await expect(page.getByText('(Fitness)')).toBeVisible();
  await page.getByLabel('More').click();
  await page.getByText('Chat History').click();
  await expect(page.getByText('Thank you for everything!')).toBeVisible();
});

test('the expert finds a chat among many', async ({ openApp, server }) => {
  const chat = chatWorld(server.world);
  const like = roomOf(server.world, ROOM);
  for (let i = 1; i <= 12; i++) {
    const id = 300 + i;
    const name = `Client ${i}`;
    chat.extras.set(id, { id, name, image: '', role: 'client' });
    const members = [AMARA, id].map((id) => ({ id, admin: false, active: true }));
    // Rooms 301 to 312, created from 11 to 22 January 2020. Each gets its own empty message list,
    // as the spread would otherwise share the one of the copied room.
    chat.rooms.push({ ...like, id, members, messages: [], created: `2020-01-${10 + i}T10:00:00Z` });
  }
  const page = await openApp({ as: 'amara@example.com', edition: PROVIDER_APP, link: CHATS });
  const clients = page.getByRole('button').filter({ hasText: /^.?Client \d/ });
  await expect(clients).toHaveCount(3);
  await page.getByText('Load More Rooms').click();
  // The first tap brings eight more clients, from 3 to 11, and the second the last one, after
  // which there is nothing left to load.
  await expect(clients).toHaveCount(11);
  await page.getByText('Load More Rooms').click();
  await expect(clients).toHaveCount(12);
  await expect(page.getByText('Load More Rooms')).toBeHidden();

  // Nobody else tells a phone of it.
  await expect(page.getByText('Trying to reconnect')).toBeHidden();
  await hasCaughtUp(server);
  roomOf(server.world, 312).locked = true;
  sendTo(server.world, [AMARA], 'updates', {
    action: 'update',
    type: 'room',
    data: { room_id: 312, locked: true },
  });
  await expect(clients).toHaveCount(11);

  await page.getByLabel('Search').click();
  // Client 12 is room 312, which was closed just now. Finding it shows that the search ignores
  // case and is not bound to the active chats.
  await page.getByPlaceholder('Search here...').fill('CLIENT 12');
  await expect(clients).toHaveCount(1);
  await page.getByPlaceholder('Search here...').fill('nobody');
  await expect(page.getByText('No Rooms Available')).toBeVisible();

  await page.keyboard.press('Escape');
  // Leaving the search leads back to the tab it was begun from.
  await expect(page.getByRole('tab', { name: 'Active' })).toHaveAttribute('aria-selected', 'true');
  await page.getByRole('tab', { name: 'Closed' }).click();
  await expect(page.getByText('Client 12')).toBeInViewport();
});
