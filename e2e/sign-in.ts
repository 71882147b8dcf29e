/*
 * Offers small steps for tests that sign in: finding buttons and the home, entering an identifier
 * or a password, and opening a screen. They work on the page as a user would, except openScreen,
 * which calls the app's navigation from inside. Two helpers read the server instead: lastCode
 * gives an empty string when nothing was sent, and times counts the log lines that begin with the
 * given text, so leaving out the status counts all outcomes.
 */
import type { Page } from '@playwright/test';
import type { LocalServer } from '../dev-server/server.ts';
import { expect } from './story.ts';

/**
 * Without the exact match, Continue would also find a button named Continue with Google.
 */
export const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
export const home = (page: Page) => page.getByText('Home', { exact: true }).last();

/** The code that the server sent last. */
export const lastCode = (server: LocalServer) => server.world.sent.at(-1)?.code ?? '';

/** How often the app has sent this: "POST /auth/register". */
export const times = (server: LocalServer, request: string) =>
  server.log.filter((line) => line.startsWith(request)).length;

export async function enterEmail(page: Page, email: string) {
  await button(page, 'Get Started').click();
  await page.getByPlaceholder('Email Address').fill(email);
  await button(page, 'Continue').click();
}

export async function enterPhone(page: Page, phone: string) {
  await button(page, 'Get Started').click();
  await button(page, 'Use phone number instead').click();
  await page.getByPlaceholder('Phone Number').fill(phone);
  await button(page, 'Continue').click();
}

export async function signInWith(page: Page, password: string) {
  await expect(page.getByText('Welcome Back').last()).toBeVisible();
  await page.getByPlaceholder('Password').last().fill(password);
  await button(page, 'Sign In').last().click();
}

/** Opens a screen by its name, whichever way leads there in this edition. */
export async function openScreen(page: Page, name: string) {
  await page.evaluate((route) => {
    const root = document.getElementById('root') as unknown as Record<string, Fiber>;
    // React keeps its tree on the root element under a key with a random ending, so the key is
    // found by its beginning.
    const key = Object.keys(root).find((one) => one.startsWith('__reactContainer')) ?? '';
    interface Fiber {
      memoizedProps?: { navigation?: { navigate?: (name: string) => void } };
      child?: Fiber;
      sibling?: Fiber;
    }
    // A stack of the parts of the tree still to be visited, starting at the top.
    const waiting = [root[key]];
    while (waiting.length > 0) {
      const fiber = waiting.pop();
      if (!fiber) continue;
      const { navigation } = fiber.memoizedProps ?? {};
      if (navigation?.navigate) return navigation.navigate(route);
      // The child is pushed last and so taken first: the search goes down before it goes sideways.
      // Missing children and siblings land here too and are skipped above.
      waiting.push(fiber.sibling, fiber.child);
    }
    // Thrown inside the page, this rejects the evaluate call and so fails the test instead of
    // passing in silence.
    throw new Error('No navigator is on show');
  }, name);
}
