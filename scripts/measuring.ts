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
