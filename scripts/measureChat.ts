import type { Page } from '@playwright/test';
import { seedChats } from '../dev-server/features/chatSeeds.ts';
import { chatWorld, say } from '../dev-server/features/chatWorld.ts';
import type { LocalServer } from '../dev-server/server.ts';
import { signInOn } from '../e2e/signInOn.ts';
import { EDITION, median, type Phone, slowDown, type Times, until } from './measuring.ts';

const ROOM = 101;
const AMARA = 11;
const RUNS = 10;

/** Runs the chat of the browser build in large worlds. Leaves the server with one of them. */
export async function measureChat(phone: Phone): Promise<Times> {
  const firsts: number[] = [];
  const openings: number[] = [];
  const own: number[] = [];
  const bursts: { time: number; pause: number }[] = [];
  for (let run = 0; run < RUNS; run++) {
    const page = await openChats(phone, 'long-chat');
    // The browser has to compile the room's code, as phones have not. So both are told, half of the runs each.
    const isFirst = run % 2 === 0;
    if (!isFirst) await visit(page, 'Jonas Weber');
    (isFirst ? firsts : openings).push(await until(page, 'Dr. Amara Singh', 'Message 999.'));
    for (let i = 0; i < 5; i++) {
      await page.getByLabel('Message', { exact: true }).fill(`own ${i}`);
      own.push(await until(page, 'Send', `own ${i}`));
    }
    bursts.push(await receiveBurst(page, phone.server));
    await page.context().close();
  }
  return {
    'opening a room of 1,000 messages': median(openings),
    'the same, as the first room': median(firsts),
    'own message visible after "send"': median(own),
    'a burst of 500 received messages, all there': median(bursts.map(({ time }) => time)),
    'longest pause in that burst, from 50 ms on': median(bursts.map(({ pause }) => pause)),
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

async function visit(page: Page, name: string) {
  await page.getByText(name).first().click();
  await page.getByLabel('Message', { exact: true }).waitFor();
  await page.keyboard.press('Escape');
  await page.getByLabel('Message', { exact: true }).waitFor({ state: 'detached' });
  await page.waitForTimeout(1000);
}

/**
 * A pause is a time in which nothing answers a press. Pictures do not tell it: with nobody's finger on
 * it, a busy browser draws one each 100 ms. It tells those above 50 ms itself.
 */
async function receiveBurst(page: Page, server: LocalServer) {
  const result = page.evaluate(async () => {
    let pause = 0;
    const note = (list: PerformanceObserverEntryList) => {
      pause = Math.max(pause, ...list.getEntries().map(({ duration }) => duration));
    };
    new PerformanceObserver(note).observe({ type: 'longtask' });
    const isThere = () =>
      [...document.querySelectorAll('div[dir="auto"]')].some(
        (one) => one.textContent === 'burst 500',
      );
    while (!isThere()) await new Promise(requestAnimationFrame);
    const end = Date.now();
    // What is drawn around the screen follows, and counts as well.
    await new Promise((resolve) => setTimeout(resolve, 1000));
    return { end, pause };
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
