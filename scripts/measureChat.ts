import type { Page } from '@playwright/test';
import { seedChats } from '../dev-server/features/chatSeeds.ts';
import { chatWorld, say } from '../dev-server/features/chatWorld.ts';
import type { LocalServer } from '../dev-server/server.ts';
import { signInOn } from '../e2e/signInOn.ts';
import { EDITION, median, type Phone, slowDown, type Times, until } from './measuring.ts';

const ROOM = 101;
const AMARA = 11;
const RUNS = 5;

/** Runs the chat of the browser build in large worlds. Leaves the server with one of them. */
export async function measureChat(phone: Phone): Promise<Times> {
  const openings: number[] = [];
  const own: number[] = [];
  const bursts: { time: number; pause: number }[] = [];
  for (let run = 0; run < RUNS; run++) {
    const page = await openChats(phone, 'long-chat');
    openings.push(await until(page, 'Dr. Amara Singh', 'Message 999.'));
    for (let i = 0; i < RUNS; i++) {
      await page.getByLabel('Message', { exact: true }).fill(`own ${i}`);
      own.push(await until(page, 'Send', `own ${i}`));
    }
    bursts.push(await receiveBurst(page, phone.server));
    await page.context().close();
  }
  return {
    'opening a room of 1,000 messages': median(openings),
    'own message visible after "send"': median(own),
    'a burst of 500 received messages, all there': median(bursts.map(({ time }) => time)),
    'longest pause in that burst': median(bursts.map(({ pause }) => pause)),
    'work for a received message, 10 rooms': await costOfMessage(phone, 'ten-chats'),
    'the same, 1,000 rooms and 10,000 messages': await costOfMessage(phone, 'many-chats'),
  };
}

async function openChats({ server, browser, slowness }: Phone, scene: string, path = 'chat') {
  server.world.scene = scene;
  Object.assign(chatWorld(server.world), seedChats(server.world));
  const context = await browser.newContext({ viewport: { width: 390, height: 844 } });
  const page = await context.newPage();
  await signInOn(page, server, 'maya@example.com', EDITION);
  const link = `https://app.example/${path}`;
  await page.goto(`${server.url}/?${new URLSearchParams({ app: EDITION, link })}`);
  await page.getByText('Dr. Amara Singh').first().waitFor();
  await page.getByText('Trying to reconnect').waitFor({ state: 'hidden' });
  // Nobody presses at once.
  await page.waitForTimeout(1000);
  await slowDown(page, slowness);
  return page;
}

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
async function costOfMessage(phone: Phone, scene: string) {
  const { server } = phone;
  const page = await openChats(phone, scene, `chat?roomId=${ROOM}`);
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
