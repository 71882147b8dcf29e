/*
 * Holds the steps that the sign-in tests share, from the first screen up to a filled-in form.
 * enterEmail and enterPhone start at Get Started and end with Continue; what comes next depends on
 * the account, so signInWith and fillForm first wait for the screen they expect.
 */
import type { Page } from '@playwright/test';
import type { LocalServer } from '../dev-server/server.ts';
import { button, expect } from './story.ts';

/** The code that the server sent last. The field that asks for it shows that it was sent. */
export function lastCode(server: LocalServer): string {
  const code = server.world.sent.at(-1)?.code;
  // Failing here names the cause at once, where an empty code would surface later as a puzzling
  // refusal.
  if (!code) throw new Error('No code was sent yet');
  return code;
}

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

/** What a new account needs. */
export async function fillForm(page: Page, password = 'Welcome1') {
  // Reached when the identifier has no account yet. The form is left unsent, so a test can change
  // or add fields before it creates the account.
  await expect(page.getByText('Create your account')).toBeVisible();
  await page.getByPlaceholder('Enter your name').fill('Vera Park');
  await page.getByPlaceholder('Password').fill(password);
}
