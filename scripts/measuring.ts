import type { Browser, Page } from '@playwright/test';
import type { LocalServer } from '../dev-server/server.ts';

export const EDITION = 'org.zevanor.quelmo.app';

/** Milliseconds, by what took them. */
export type Times = Record<string, number>;

export interface Phone {
  server: LocalServer;
  browser: Browser;
  /** How many times slower than this machine. */
  slowness: number;
}

export const median = (values: number[]) => values.sort((a, b) => a - b)[values.length >> 1] ?? 0;

/** Slows down the page's processor, until the page closes. */
export async function slowDown(page: Page, slowness: number): Promise<void> {
  const session = await page.context().newCDPSession(page);
  await session.send('Emulation.setCPUThrottlingRate', { rate: slowness });
}

/**
 * Presses what has this label or text, and times the first picture that holds the other text. The press
 * is a real one: after it a browser hurries to draw, as a phone does.
 */
export async function until(page: Page, press: string, text: string): Promise<number> {
  const took = await page.evaluateHandle(async (wanted) => {
    const shows = () =>
      [...document.querySelectorAll('div[dir="auto"]')].some((element) =>
        element.textContent?.startsWith(wanted),
      );
    const time = new Promise<number>((resolve) => {
      const watch = async () => {
        const begin = performance.now();
        while (!shows()) await new Promise(requestAnimationFrame);
        resolve(performance.now() - begin);
      };
      addEventListener('click', watch, { capture: true, once: true });
    });
    return { time };
  }, text);
  await page.getByLabel(press, { exact: true }).or(page.getByText(press)).last().click();
  return took.evaluate(({ time }) => time);
}
