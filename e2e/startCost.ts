import type { Page } from '@playwright/test';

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
