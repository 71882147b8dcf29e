import type { Page } from '@playwright/test';
import { chatWorld } from '../dev-server/features/chatWorld.ts';
import type { LocalServer } from '../dev-server/server.ts';
import type { World } from '../dev-server/world.ts';
import { expect, PROVIDER_APP } from './story.ts';

/** Maya, a client, and Dr. Amara Singh, her therapist, in the room that they share. */
export const MAYA = 1;
export const AMARA = 11;
export const ROOM = 101;

/** Leads to the list of chats. */
export const CHATS = 'https://app.zevanor.example/chat';
const link = (roomId: number) => `${CHATS}?roomId=${roomId}`;
export const asMaya = (roomId = ROOM) => ({ as: 'maya@example.com', link: link(roomId) });
export const asAmara = (roomId = ROOM) => ({
  as: 'amara@example.com',
  edition: PROVIDER_APP,
  link: link(roomId),
});

export const field = (page: Page) =>
  page.getByLabel('Message', { exact: true }).and(page.getByPlaceholder('Type a message'));

export async function write(page: Page, text: string): Promise<void> {
  await field(page).fill(text);
  await page.getByRole('button', { name: 'Send', exact: true }).click();
}

export async function connected(page: Page): Promise<void> {
  await expect(field(page)).toBeVisible();
  await expect(page.getByText('Trying to reconnect')).toBeHidden();
}

/** Its phone reads all chats once more soon after its start. What it learns after that came by its connection. */
export const hasCaughtUp = (server: LocalServer) =>
  expect
    .poll(() => server.log.filter((line) => /^GET .chat.(user|provider) /.test(line)).length)
    .toBe(2);

/** The bubbles that hold one of the texts, from top to bottom. */
export const bubbles = (page: Page, texts: string[]) =>
  page.evaluate((wanted) => {
    const found = [...document.querySelectorAll('[dir="auto"]')].filter(
      (element) => wanted.includes(element.textContent ?? '') && element.checkVisibility(),
    );
    const top = (element: Element) => element.getBoundingClientRect().top;
    return found.sort((a, b) => top(a) - top(b)).map((element) => element.textContent);
  }, texts);

/** Each text stands there once, and in this order. */
export const expectBubbles = (page: Page, texts: string[]) =>
  expect.poll(() => bubbles(page, texts)).toEqual(texts);

/** What the server has stored, for what the screen cannot tell. */
export const stored = (world: World, text: string, roomId = ROOM) =>
  chatWorld(world)
    .rooms.find(({ id }) => id === roomId)
    ?.messages.filter(({ content }) => content === text) ?? [];

export const refusedEvents = (world: World) => chatWorld(world).refused;
