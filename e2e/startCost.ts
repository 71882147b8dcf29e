import type { Page } from '@playwright/test';
import type { LocalServer } from '../dev-server/server.ts';
import { followRequests } from './followRequests.ts';

/** What the app asks, pictures aside, before its home shows. `start` opens it and waits for the home. */
export async function requestsBeforeHome(
  server: LocalServer,
  page: Page,
  start: () => Promise<unknown>,
) {
  // The home waits for the chats. What it asks for itself comes after their answer, all else before.
  const letGo = server.faults.hold('/chat/');
  const atRest = followRequests(page, '/chat/');
  const others = [/get-app-services/, /user\/sub$/].map((url) => page.waitForResponse(url));
  server.log.length = 0;
  await Promise.all([start(), Promise.all(others).then(atRest).then(letGo)]);
  const asked = server.log.filter((line) => !line.includes('/static/'));
  return asked.slice(0, asked.findIndex((line) => line.startsWith('GET /chat/')) + 1);
}

/** Counts the modules that the bundle runs, by standing between it and its module register. */
export async function countModules(page: Page): Promise<() => Promise<number>> {
  await page.addInitScript(() => {
    type Define = (factory: (...args: unknown[]) => unknown, ...rest: unknown[]) => void;
    const counter = window as unknown as { modulesRun: number };
    counter.modulesRun = 0;
    let define: Define;
    Object.defineProperty(window, '__d', {
      get: () => define,
      set: (real: Define) => {
        define = (factory, ...rest) =>
          real(
            (...args) => {
              counter.modulesRun += 1;
              return factory(...args);
            },
            ...rest,
          );
      },
    });
  });
  return () => page.evaluate(() => (window as unknown as { modulesRun: number }).modulesRun);
}
