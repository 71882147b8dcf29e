import { type Browser, test as base, type Page } from '@playwright/test';
import { type LocalServer, startServer } from '../dev-server/server.ts';
import { signInOn } from './signedIn.ts';

export { expect } from '@playwright/test';

export const CLIENT_APP = 'org.zevanor.quelmo.app';
export const PROVIDER_APP = 'org.zevanor.partner.app';

/** A phone with one edition of the app on it. */
export interface Phone {
  page: Page;
  /** Cuts the phone's network, or brings it back. */
  offline(isOffline: boolean): Promise<void>;
}

interface PhoneOptions {
  edition?: string;
  /** The e-mail address of a demo account that is signed in already. */
  as?: string;
  /** The address that opened the app. */
  link?: string;
}

interface Stories {
  /** A server with a world of its own, so that stories run side by side. */
  server: LocalServer;
  /** Opens the app on a new phone; a story may have several. */
  openApp: (options?: PhoneOptions) => Promise<Phone>;
}

export const test = base.extend<Stories & { scene: string | undefined }>({
  scene: [undefined, { option: true }],
  server: async ({ scene }, use) => {
    const server = await startServer({ scene, quiet: true });
    await use(server);
    await server.close();
  },
  openApp: async ({ browser, server, contextOptions, viewport, hasTouch }, use) => {
    const phones: Phone[] = [];
    await use(async (options = {}) => {
      const settings = { ...contextOptions, viewport, hasTouch };
      const phone = await openPhone(browser, server, settings, options);
      phones.push(phone);
      return phone;
    });
    // Phones of a finished story would go on looking for their server.
    for (const { page } of phones) await page.context().close();
  },
});

async function openPhone(
  browser: Browser,
  server: LocalServer,
  settings: object,
  { edition = CLIENT_APP, as, link }: PhoneOptions,
): Promise<Phone> {
  const context = await browser.newContext(settings);
  const page = await context.newPage();
  if (as) await signInOn(page, server, as, edition);
  const query = new URLSearchParams({ app: edition, ...(link && { link }) });
  await page.goto(`${server.url}/?${query}`);
  return { page, offline: (isOffline) => context.setOffline(isOffline) };
}
