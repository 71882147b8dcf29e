/*
 * Walks through creating an account by e-mail or phone, with the one-time code, the employer's
 * word or an invite code as proof. The steps are shared with other tests through enterEmail,
 * enterPhone and fillForm, and lastCode reads the code from the messages that the server keeps in
 * world.sent. Between the steps the tests break requests, let codes expire or move the page's
 * clock, then check both the page and the server's own record of accounts and messages.
 */
import type { Page } from '@playwright/test';
import { codes } from '../dev-server/features/codes.ts';
import { enterEmail, enterPhone, fillForm, lastCode } from './signInStory.ts';
import { button, expect, home, test, times } from './story.ts';

const create = (page: Page) => button(page, 'Create Account').click();

/** The rules for a password go a moment after its field was left, and all beneath them moves up. */
const rulesAreGone = (page: Page) =>
  expect(page.getByRole('checkbox', { name: 'Contains a number' })).toBeHidden();

test('an account by e-mail, with a second identifier for the next sign-in', async ({
  openApp,
  server,
}) => {
  const page = await openApp();
  await enterEmail(page, 'vera@example.com');
  // This password has a number, so that rule is ticked, but creating is still refused. The capital
  // W filled in below is the one difference that lets it pass.
  await fillForm(page, 'welcome1');
  await expect(page.getByRole('checkbox', { name: 'Contains a number' })).toBeChecked();
  await create(page);
  await expect(page.getByText('Password must have at least one')).toBeVisible();
  await page.getByPlaceholder('Password').fill('Welcome1');
  // The number is typed with its country code, and the longer prefix +1-649 has to win over plain
  // +1. The server later finds the person under +1 6492311234, with 649 as part of the number.
  await page.getByPlaceholder('Phone number').fill('+1 649 2311234');
  await expect(button(page, 'Country: Turks and Caicos Islands +1-649')).toBeVisible();
  // Filling the phone field has taken the focus from the password, so the button is about to move.
  // Waiting here keeps the press from meeting a layout in motion.
  await rulesAreGone(page);
  await create(page);
  await expect(page.getByText('OTP sent via email')).toBeVisible();
  await expect(page.getByText(/^\d+s$/)).toBeVisible();

  const field = page.getByPlaceholder('Enter 4 or 6-digit OTP');
  // Five digits fit neither length that the field asks for, so the page asks for the code again.
  // The four digits after them have a valid length and are refused as a wrong code instead.
  await field.fill('12345');
  await create(page);
  await expect(page.getByText('Please enter the OTP sent to you')).toBeVisible();
  await field.fill('1234');
  await create(page);
  await expect(page.getByText('This code is not valid')).toBeVisible();
  // A refused code stays in the field, where it can be corrected.
  await expect(field).toHaveValue('1234');

  // A cut request must not use up the code, since the same one is sent again below without being
  // filled in anew.
  server.faults.cut('/auth/register');
  await field.fill(lastCode(server));
  await create(page);
  await expect(page.getByText('Unable to reach services')).toBeVisible();
  server.faults.restore();
  // The account is there, though nobody hears of it.
  server.faults.lose('POST /auth/register');
  await create(page);
  await expect(home(page)).toBeVisible();
  // Looking the person up by phone and finding the e-mail address shows that both identifiers
  // belong to one account.
  expect(server.world.person('+1 6492311234')?.email).toBe('vera@example.com');
});

test('a code that has grown old is refused, and another one is sent', async ({
  openApp,
  server,
}) => {
  // The page's clock is moved by hand further down, so this page is opened with a time of its own.
  const page = await openApp({ time: Date.now() });
  await enterEmail(page, 'vera@example.com');
  await fillForm(page);
  await create(page);
  const field = page.getByPlaceholder('Enter 4 or 6-digit OTP');
  await expect(field).toBeVisible();
  await field.fill(lastCode(server));
  // The code in the field is the right one and expires just before it is sent, so its age is the
  // sole reason for the refusal.
  codes(server.world).expire();
  await create(page);
  await expect(page.getByText('This code has expired')).toBeVisible();
  // A minute in the mail app, where this one's timers stand still.
  await page.clock.fastForward(61_000);
  await button(page, 'Resend OTP').click();
  // lastCode reads the newest message. Without this wait it could still return the expired code,
  // because the press returns before the second message has to be there.
  await expect.poll(() => server.world.sent.length).toBe(2);
  await field.fill(lastCode(server));
  await create(page);
  await expect(home(page)).toBeVisible();
});

test('an account by phone: another way to the code, or none at all', async ({
  openApp,
  server,
}) => {
  const page = await openApp({ time: Date.now() });
  await enterPhone(page, '2025550177');
  await fillForm(page);
  await create(page);
  await expect(page.getByText('OTP sent via WhatsApp')).toBeVisible();
  // Unlike fastForward, runFor fires the timers along the way one after the other, so the
  // countdown runs down as it would for somebody who watches it.
  await page.clock.runFor(61_000);
  await button(page, 'Resend OTP').click();
  await expect(page.getByText('Last Used')).toBeVisible();
  await button(page, 'Get a code via SMS, 2025550177').click();
  await expect(page.getByText('OTP sent via SMS')).toBeVisible();
  // Two messages after two ways means that Resend OTP sent nothing by itself: it opened the
  // choice, and the press on SMS sent the second code.
  expect(server.world.sent.map(({ by }) => by)).toEqual(['whatsapp', 'sms']);
  await page.clock.runFor(61_000);
  await button(page, 'Resend OTP').click();
  await page.getByText('Verify Later').click();
  await expect(home(page)).toBeVisible();
});

test('where phone numbers cannot be verified, the way leads back to the identifier', async ({
  openApp,
  server,
}) => {
  const page = await openApp();
  await enterPhone(page, '2025550177');
  await fillForm(page);
  const message = 'Phone verification is not enabled';
  // The server's message is expected on the page word for word, which is why one constant serves
  // both sides.
  server.faults.fail('/auth/send-otp', 400, { message });
  await create(page);
  await expect(page.getByText(message)).toBeVisible();
  await expect(button(page, 'Use email address')).toBeVisible();
});

test('an employer vouches for the address, or for the invite code', async ({ openApp, server }) => {
  const page = await openApp();
  await enterEmail(page, 'vera@corp.example');
  await fillForm(page);
  // Whoever goes back before that is known, to correct the address, say, has no account yet.
  const letGo = server.faults.hold('/auth/send-otp', 1);
  await create(page);
  await expect(page.getByText('Sending OTP...')).toBeVisible();
  await page.keyboard.press('Escape');
  letGo();
  // The late answer has to be out before the form is filled in again, otherwise the test would not
  // show that it does no harm to somebody who went back.
  await expect.poll(() => times(server, 'POST /auth/send-otp 200')).toBe(1);
  // Escape led back to the identifier, where the address is still filled in, so Continue is
  // enough.
  await button(page, 'Continue').click();
  await fillForm(page);
  await create(page);
  await expect(home(page)).toBeVisible();
  // The account exists although no code went out, because the employer's address took the place of
  // one.
  expect(server.world.sent).toEqual([]);

  const other = await openApp();
  await enterEmail(other, 'omar@example.com');
  await fillForm(other);
  await other.getByText('Have a corporate invite code?').click();
  const invite = other.getByPlaceholder('Enter your invite code');
  await invite.fill('NOPE');
  await rulesAreGone(other);
  await create(other);
  await expect(other.getByText('This invite code is not valid')).toBeVisible();
  // The blanks around the code are tolerated, and the next test spells it TeamCare, so neither
  // they nor the case of the letters matter.
  await invite.fill(' TEAMCARE ');
  server.faults.fail('/user/corporate/order', 409, {});
  await create(other);
  // The account is there, whatever becomes of the plan.
  await expect(other.getByText('Failed to apply invite code')).toBeVisible();
  await expect(home(other)).toBeVisible();
  // One account is Vera's and one is Omar's. The attempt that was left early and the one with the
  // wrong invite code have added none.
  expect(times(server, 'POST /auth/register 200')).toBe(2);
});

test('a plan that was joined while signing up is on the first home', async ({
  openApp,
  server,
}) => {
  const page = await openApp();
  await enterEmail(page, 'omar@example.com');
  await fillForm(page);
  await page.getByText('Have a corporate invite code?').click();
  await page.getByPlaceholder('Enter your invite code').fill('TeamCare');
  await rulesAreGone(page);
  // The start has read the account's plans by then.
  const letGo = server.faults.hold('/user/corporate/order', 1);
  await create(page);
  // Checked while the order is still held: the home is shown without the plan at first, and has to
  // change by itself once the order goes through.
  await expect(button(page, 'Signup for a plan')).toBeVisible();
  letGo();
  await expect(button(page, 'Emotional wellbeing')).toBeVisible();
  await expect(button(page, 'Signup for a plan')).toBeHidden();
});
