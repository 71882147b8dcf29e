/*
 * Plays a client and an expert in the running app, through orders, subscriptions, a partner's form
 * and the cart of a chat, and checks what they see when an answer is refused, late or lost. A test
 * sets a fault on the server first, then presses the button that sends the request, and reads the
 * outcome from the page or from the count of requests. Holding an answer gives back a function
 * that lets it go, so whatever is to happen meanwhile must stand between the two.
 */
import { asMaya } from './chatStory.ts';
import { button, expect, openScreen, PROVIDER_APP, test, times } from './story.ts';

const MAYA = { as: 'maya@example.com' };

test('whom a client adds to an order stands there at once, until all places are taken', async ({
  openApp,
  server,
}) => {
  const page = await openApp(MAYA);
  await openScreen(page, 'Orders');
  await button(page, 'Add dependents').click();
  const add = button(page, '+ Add Dependent');
  // Opens the form itself, so it can't serve for a second try while the form is still open. The
  // name goes into the address as it is written, which is why the texts below say Nils@ and Ada@
  // with a capital.
  const invite = async (name: string) => {
    await add.click();
    await page.getByLabel('Name').fill(name);
    await page.getByLabel('Email').fill(`${name}@family.example`);
    await button(page, 'Send invite').click();
  };
  // Nils is invited, though the answer gets lost. The next press says so, and invites nobody twice.
  server.faults.lose('POST /order/dependent/send-invite');
  await invite('Nils');
  await expect(page.getByText('Unable to reach services')).toBeVisible();
  await button(page, 'Send invite').click();
  await expect(page.getByText('Nils@family.example is invited already')).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(page.getByText('Nils@family.example', { exact: true })).toBeVisible();
  // Who has closed the form before the answer came sees the newcomer, too.
  const letGo = server.faults.hold('POST /order/dependent/send-invite', 1);
  await invite('Ada');
  await page.keyboard.press('Escape');
  await expect(button(page, 'Send invite')).toBeHidden();
  letGo();
  await expect(page.getByText('Ada@family.example', { exact: true })).toBeVisible();
  // Nils and Ada have taken the last places, which the 3 / 3 on the orders screen confirms below.
  await expect(add).toBeDisabled();
  await button(page, 'Back').last().click();
  await expect(page.getByText('3 / 3')).toBeVisible();

  // Nothing is asked for an order that cannot be.
  await openScreen(page, 'OrderDependents', { orderId: 'abc' });
  await expect(page.getByText('Invaild Order Id')).toBeVisible();
  // Number('abc') is NaN, so a request sent without a check would go to this path. The count is
  // read once and without waiting, hence only after the refusal is on the screen.
  expect(times(server, 'GET /order/dependent/NaN')).toBe(0);
});

test('an expert sees what a client has bought of their service', async ({ openApp }) => {
  const page = await openApp({ as: 'amara@example.com', edition: PROVIDER_APP });
  await openScreen(page, 'Orders', { service_id: 1, user_id: 1 });
  await expect(page.getByText('#4120')).toBeVisible();
  // A hidden check also passes while nothing has loaded yet. It means something here because #4120
  // was seen first.
  await expect(page.getByText('#4987')).toBeHidden();
  await expect(page.getByText('Dependents')).toBeHidden();
});

test('a refused pause says why; a late one closes no other question', async ({
  openApp,
  server,
}) => {
  const page = await openApp(MAYA);
  await openScreen(page, 'Subscription');
  await page.getByText('Care Complete').click();
  // The path is only the beginning of what the app asks, /subscription/812/pause. The last
  // argument limits the refusal to one request, so that the next press of Confirm meets the held
  // answer instead.
  server.faults.fail('PATCH /subscription/812', 409, { message: 'A payment is under way' }, 1);
  await button(page, 'Pause, Care Complete').click();
  await button(page, 'Confirm').click();
  await expect(page.getByText('A payment is under way')).toBeVisible();

  const letGo = server.faults.hold('PATCH /subscription/812', 1);
  // The refusal has left the question open, so Confirm can be pressed again without asking anew.
  await button(page, 'Confirm').click();
  await expect(button(page, 'Confirm')).toBeDisabled();
  await page.keyboard.press('Escape');
  // Asked again, it goes on waiting, and nothing is sent twice.
  await button(page, 'Pause, Care Complete').click();
  await expect(page.getByText('Your subscription will be paused.')).toBeVisible();
  await expect(button(page, 'Confirm')).toBeDisabled();
  await page.keyboard.press('Escape');
  await page.getByText('Fitness Month').click();
  await button(page, 'Cancel, Fitness Month').click();

  const question = page.getByText('Your subscription will be canceled.');
  await expect(question).toBeVisible();
  // The answer to the pause comes while the question about another subscription is open. It may
  // report its success, but must leave that question standing.
  letGo();
  await expect(page.getByText('Your subscription is paused')).toBeVisible();
  await expect(question).toBeVisible();
  await expect(page.getByText('Inactive (3)')).toBeVisible();
  // One request was refused and one was held. Opening the question again while the second was
  // under way has added none.
  expect(times(server, 'PATCH /subscription/812/pause')).toBe(2);

  // What went through though its answer got lost stands in its place, and cannot be asked for again.
  await page.keyboard.press('Escape');
  await page.getByText('Nutrition for two').click();
  // The server carries out the resume and only its answer is lost. So the error shows, and yet the
  // count of inactive ones falls from 3 to 2.
  server.faults.lose('PATCH /subscription/771/resume');
  await button(page, 'Resume, Nutrition for two').click();
  await expect(page.getByText('Unable to reach services')).toBeVisible();
  await expect(page.getByText('Inactive (2)')).toBeVisible();
  await expect(button(page, 'Resume, Nutrition for two')).toBeHidden();
});

test('the partner takes whom it knows, and loses nothing that it knew', async ({
  openApp,
  server,
}) => {
  const page = await openApp(MAYA);
  await openScreen(page, 'VerederHome');
  await button(page, 'Pharmacy').click();
  await page.getByLabel('First Name *').fill('Maja');
  await button(page, 'Date of Birth *').click();
  await page.getByLabel('Date', { exact: true }).fill('1990-05-05');
  await button(page, 'OK').click();
  server.faults.fail('POST /healthcare/vereder', 500, { message: 'Please try later' }, 1);
  await button(page, 'Save & Continue').click();
  await expect(page.getByText('Please try later')).toBeVisible();
  // Listening starts before the click and is awaited after it, since a request sent in between
  // would otherwise be missed.
  const saved = page.waitForRequest((one) => one.method() === 'POST');
  await button(page, 'Save & Continue').click();
  // Further fields may be sent, too. The memberId was not typed in this test, so it shows that
  // what was known before survives a changed name and a failed first try.
  expect((await saved).postDataJSON()).toMatchObject({
    memberId: 'V-20417',
    firstName: 'Maja',
    dateOfBirth: '1990-05-05',
  });
  await button(page, 'Pharmacy').click();
  // What the partner shows lives in a frame of its own, which locators of the outer page don't
  // search.
  const partner = page.locator('iframe').contentFrame();
  await expect(partner.getByText('Your plan pays for this.')).toBeVisible();
});

test('the cart of a chat tells what is left, and leads out and back', async ({
  openApp,
  server,
}) => {
  // With no count given, this goes on failing until restore is called, however often the app asks.
  server.faults.fail('GET /allotment/', 500, { message: 'Please try later' });
  const page = await openApp(asMaya());
  await button(page, 'Buy a plan').click();
  await expect(page.getByText('Please try later')).toBeVisible();
  server.faults.restore();
  await button(page, 'Buy a plan').click();
  await expect(page.getByText('13 / 16 sessions')).toBeVisible();
  await button(page, 'Explore All Plans').click();
  await expect
    .poll(() => page.evaluate(() => window.phone.opened))
    .toEqual([expect.stringMatching(/\/plans\/all$/)]);
  await page.bringToFront();
  await page.keyboard.press('Escape');
  await expect(page.getByText('13 / 16 sessions')).toBeHidden();
  await expect(button(page, 'Buy a plan')).toBeVisible();

  // A 404 is read as having no plan and gets a text of its own, unlike the 500 above, whose
  // message is shown as it came.
  server.faults.fail('GET /allotment/', 404, { message: 'There is no such plan' });
  const other = await openApp(asMaya());
  await button(other, 'Buy a plan').click();
  await expect(
    other.getByText('you currently have no active plans yet', { exact: false }),
  ).toBeVisible();
});
