import type { Page, Request } from '@playwright/test';

/**
 * Follows what a phone asks from now on. The function that this gives waits until the app has done all that
 * follows from the answers, and waits for no others than those of `held`.
 */
export function followRequests(page: Page, held?: string): () => Promise<void> {
  const open = new Set<Request>();
  page.on('request', (request) => open.add(request));
  page.on('requestfinished', (request) => open.delete(request));
  page.on('requestfailed', (request) => open.delete(request));
  return async () => {
    do await page.evaluate(() => new Promise((atRest) => requestIdleCallback(atRest)));
    while ([...open].some((request) => !held || !request.url().includes(held)));
  };
}
