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

/** Presses what has this label or text and waits for the first picture that holds the other text. */
export const until = (page: Page, press: string, text: string) =>
  page.evaluate(
    async ({ press, text }) => {
      const shows = (wanted: string) =>
        [...document.querySelectorAll<HTMLElement>('div[dir="auto"]')].find((element) =>
          element.textContent?.startsWith(wanted),
        );
      const target = document.querySelector<HTMLElement>(`[aria-label="${press}"]`) ?? shows(press);
      // What still runs from before is not its fault.
      await new Promise((resolve) => requestIdleCallback(resolve));
      const begin = performance.now();
      target?.click();
      while (!shows(text)) await new Promise(requestAnimationFrame);
      return performance.now() - begin;
    },
    { press, text },
  );
