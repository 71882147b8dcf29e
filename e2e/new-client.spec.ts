/*
 * Follows people at their beginnings: a first plan, a first expert, and a new account with its
 * first entries. The tests use more than one page where the story does, such as a shop in a popup
 * or the phones of a client and an expert who share one server. Faults are set before the step
 * they are to disturb, and the app has to catch up afterwards without a restart.
 */
import { enterEmail, fillForm, lastCode } from './signInStory.ts';
import { button, comeBack, expect, home, openScreen, PROVIDER_APP, test, times } from './story.ts';

test('who has paid in the browser comes back to what was bought', async ({ openApp }) => {
  const page = await openApp({ as: 'noah@example.com' });
  // The popup may open during the press, so waiting for it begins before.
  const browser = page.waitForEvent('popup');
  await button(page, 'Signup for a plan').click();
  const shop = await browser;
  await shop.getByText('Fitness Month').click();
  await expect(shop.getByText('Payment success')).toBeVisible();
  // Payment happens outside the app, which learns of it only when the person returns.
  await comeBack(page);
  await expect(button(page, 'Signup for a plan')).toBeHidden();
  await page.getByText('Experts', { exact: true }).last().click();
  await expect(page.getByText('(Fitness)')).toBeVisible();
});

test('an expert who accepts an invitation can be written to at once', async ({
  openApp,
  server,
}) => {
  const MAYA = 1;
  const maya = await openApp({ as: 'maya@example.com' });
  await openScreen(maya, 'SwitchList', { service_id: 1 });
  await maya
    .getByLabel(/^Invite, /)
    .first()
    .click();
  await expect(maya.getByText('Invite Sent')).toBeVisible();

  const clara = await openApp({ as: 'clara@people.example', edition: PROVIDER_APP });
  // The client's phone cannot be reached when the expert accepts.
  server.faults.sockets.set(MAYA, 'cut');
  // The entry in sockets stands until it is deleted below, while this call is made once. Together
  // they keep the news of the acceptance from Maya's open app.
  server.faults.cutSockets(MAYA);
  await clara.getByRole('button', { name: /^Accept, / }).click();
  await expect(clara.getByText('Successfully accepted client request')).toBeVisible();
  server.faults.sockets.delete(MAYA);
  // The connection is allowed again, but the news was missed: the chat with Clara has to be found
  // by opening the list.
  await openScreen(maya, 'Chat');
  await maya.getByRole('button', { name: /Clara Jensen/ }).click();
  await maya.getByPlaceholder('Type a message').fill('Hello, shall we begin?');
  await button(maya, 'Send').click();
  await clara.getByText('Chats', { exact: true }).click();
  await expect(clara.getByText('Hello, shall we begin?')).toBeVisible();
});

/** Whether an answer says no more than that there is nothing. */
const isNothing = (answer: unknown): boolean =>
  typeof answer === 'object' && answer !== null ? Object.values(answer).every(isNothing) : !answer;

test('the first entries are made where a server answers 404 for all that is not there yet', async ({
  openApp,
  server,
}) => {
  // Reading is done by GET and by some tracker addresses that use POST and end in 'data'. Other
  // requests keep their answers, so that entries can be made.
  const isQuestion = (request: string) => /^GET |^POST \/user\/tracker\/.*data$/.test(request);
  // An answer such as { list: [], count: 0 } is empty all the way down and becomes a 404, while {
  // id: 5 } passes unchanged. Set before the app opens, so that its first questions are met too.
  server.faults.alter = (request, answer) =>
    isQuestion(request) && isNothing(answer)
      ? Response.json({ message: 'Not found' }, { status: 404 })
      : answer;
  const page = await openApp();
  const sees = (text: string) => expect(page.getByText(text, { exact: true })).toBeVisible();
  await enterEmail(page, 'vera@example.com');
  await fillForm(page);
  await button(page, 'Create Account').click();
  const code = page.getByPlaceholder('Enter 4 or 6-digit OTP');
  await expect(code).toBeVisible();
  await code.fill(lastCode(server));
  await button(page, 'Create Account').click();
  await expect(home(page)).toBeVisible();

  await openScreen(page, 'WeightTracker');
  await button(page, 'One kilogram more').click();
  await sees('66.00 Kg');
  // Polled, as the new weight may be on the screen before the server has answered.
  await expect.poll(() => times(server, 'POST /user/tracker/10/entry 200')).toBe(1);

  await openScreen(page, 'PeriodsTracker');
  await button(page, 'Create Period Entry').click();
  await sees('Period entry created successfully');
  await button(page, 'OK').click();
  // The button changes from 'Create' to 'Update' once the app knows of the entry.
  await expect(button(page, 'Update Period Entry')).toBeVisible();

  // Without a body there is no goal yet, and it is asked for first.
  await openScreen(page, 'MealTracker');
  const next = button(page, 'Next');
  for (const name of ['Weight', 'Height', 'Age']) {
    // A click lands in the middle of the slider, and any value there will do as an answer.
    await page.getByRole('slider', { name }).click();
    await next.click();
  }
  for (const name of ['Female', 'Medium']) {
    await page.getByRole('radio', { name }).click();
    await next.click();
  }
  await sees('0.00');
  await button(page, 'Add to Lunch').click();
  await button(page, 'Search').click();
  await page.getByLabel('Search for food').fill('mango');
  await button(page, 'Mango').click();
  // Pressed by key, which needs the button to take the focus and no pointer to reach it.
  await button(page, 'ADD').press('Enter');
  await button(page, 'Track your meal').click();
  await sees('90.00');

  // Exact texts respect capitals, so 'No appointments found' and 'No Appointments found' are not
  // interchangeable.
  for (const [screen, nothing] of [
    ['Appointments', 'No appointments found'],
    ['Sessions', 'No Appointments found'],
    ['Orders', 'No orders found'],
    ['Subscription', 'No active subscription found'],
    ['Insights', 'No insights found'],
  ] as const) {
    await openScreen(page, screen);
    await expect(page.getByText(nothing, { exact: true }).first()).toBeVisible();
  }
});
