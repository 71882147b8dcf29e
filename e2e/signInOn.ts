import type { Page } from '@playwright/test';
import type { LocalServer } from '../dev-server/server.ts';

/** Puts the session of a demo account on a phone before the app starts there. */
export async function signInOn(page: Page, server: LocalServer, email: string, edition: string) {
  const person = server.world.person(email);
  if (!person) throw new Error(`There is no demo account ${email}`);
  const pair = server.world.signIn(person, edition);
  const entry = (service: string, account: string, password: string) => ({
    [`secrets/${edition}/${edition}_${service}`]: JSON.stringify({ account, password }),
  });
  await page.addInitScript(
    (entries) => {
      // Only the first time: the app itself takes care of its tokens afterwards.
      if (sessionStorage.getItem('seeded')) return;
      sessionStorage.setItem('seeded', 'yes');
      for (const [name, value] of Object.entries(entries)) localStorage.setItem(name, value);
    },
    {
      ...entry('token', 'access_token', pair.token),
      ...entry('refresh_token', 'refresh_token', pair.refresh_token),
      [`${edition}/language`]: JSON.stringify({ display: 'English', prefix: 'en' }),
    },
  );
}
