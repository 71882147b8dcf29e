import type { Browser, Page } from '@playwright/test';
import { seedChats } from '../dev-server/features/chatSeeds.ts';
import { chatWorld, say } from '../dev-server/features/chatWorld.ts';
import type { LocalServer } from '../dev-server/server.ts';
import { signInOn } from '../e2e/signInOn.ts';

export const EDITION = 'org.zevanor.quelmo.app';
const ROOM = 101;
const AMARA = 11;

interface Line {
  name: string;
  value: string;
}
export const ms = (time: number) => `${time.toFixed(time < 10 ? 1 : 0)} ms`;
export const median = (values: number[]) => values.sort((a, b) => a - b)[values.length >> 1] ?? 0;

/** Runs the chat of the browser build in large worlds. Leaves the server with one of them. */
export async function measureChat(server: LocalServer, browser: Browser): Promise<Line[]> {
  const page = await openChats(server, browser, 'long-chat');
  const opening = await until(page, 'Dr. Amara Singh', 'Message 999.');
  const own: number[] = [];
  for (let i = 0; i < 9; i++) {
    await page.getByLabel('Message', { exact: true }).fill(`own ${i}`);
    own.push(await until(page, 'Send', `own ${i}`));
  }
  const burst = await receiveBurst(page, server);
  await page.context().close();

  const small = await costOfMessage(server, browser, 'ten-chats');
  const large = await costOfMessage(server, browser, 'many-chats');
  return [
    { name: 'opening a room of 1,000 messages', value: ms(opening) },
    { name: 'own message visible after "send"', value: ms(median(own)) },
    { name: 'a burst of 500 received messages, all there', value: ms(burst.time) },
    { name: 'longest pause in that burst', value: ms(burst.pause) },
    { name: 'work for a received message, 10 rooms', value: ms(small) },
    { name: 'the same, 1,000 rooms and 10,000 messages', value: ms(large) },
  ];
}

async function openChats(server: LocalServer, browser: Browser, scene: string, path = 'chat') {
  server.world.scene = scene;
  Object.assign(chatWorld(server.world), seedChats(server.world));
  const context = await browser.newContext({ viewport: { width: 390, height: 844 } });
  const page = await context.newPage();
  await signInOn(page, server, 'maya@example.com', EDITION);
  const link = `https://app.example/${path}`;
  await page.goto(`${server.url}/?${new URLSearchParams({ app: EDITION, link })}`);
  await page.getByText('Dr. Amara Singh').first().waitFor();
  await page.getByText('Trying to reconnect').waitFor({ state: 'hidden' });
  return page;
}

/** Presses what has this label or text and waits for the first picture that holds the other text. */
const until = (page: Page, press: string, text: string) =>
  page.evaluate(
    async ({ press, text }) => {
      const shows = (wanted: string) =>
        [...document.querySelectorAll<HTMLElement>('div[dir="auto"]')].find((element) =>
          element.textContent?.startsWith(wanted),
        );
      const target = document.querySelector<HTMLElement>(`[aria-label="${press}"]`) ?? shows(press);
      const begin = performance.now();
      target?.click();
      while (!shows(text)) await new Promise(requestAnimationFrame);
      return performance.now() - begin;
    },
    { press, text },
  );

async function receiveBurst(page: Page, server: LocalServer) {
  const result = page.evaluate(async () => {
    let last = performance.now();
    let pause = 0;
    const isThere = () =>
      [...document.querySelectorAll('div[dir="auto"]')].some(
        (one) => one.textContent === 'burst 500',
      );
    while (!isThere()) {
      await new Promise(requestAnimationFrame);
      pause = Math.max(pause, performance.now() - last);
      last = performance.now();
    }
    return { end: Date.now(), pause };
  });
  const begin = Date.now();
  for (let i = 1; i <= 500; i++) say(server.world, ROOM, AMARA, `burst ${i}`);
  const { end, pause } = await result;
  return { time: end - begin, pause };
}

/** The time that the page's script thread works for one message in the open room. */
async function costOfMessage(server: LocalServer, browser: Browser, scene: string) {
  const page = await openChats(server, browser, scene, `chat?roomId=${ROOM}`);
  const session = await page.context().newCDPSession(page);
  await session.send('Performance.enable');
  const worked = async () => {
    const { metrics } = await session.send('Performance.getMetrics');
    return (metrics.find(({ name }) => name === 'ScriptDuration')?.value ?? 0) * 1000;
  };
  const costs: number[] = [];
  for (let i = 0; i < 30; i++) {
    const before = await worked();
    say(server.world, ROOM, AMARA, `one more ${i}`);
    await page.getByText(`one more ${i}`, { exact: true }).waitFor();
    costs.push((await worked()) - before);
  }
  await page.context().close();
  // The least, since whatever else the machine does only adds to it.
  return Math.min(...costs);
}
