/*
 * Takes a client through choosing an expert: filters, search by name, invitations, automatic
 * matching, and leaving one expert for another. What the list shows is compared with the search
 * that the server keeps for the client and the service, and with its count of requests. Several
 * steps depend on the ones before: an invited expert drops out of the filtered list, and the last
 * invitation closes the list. The second test is about order alone, with an answer read before an
 * invitation arriving after it.
 */
import { searchOf } from '../dev-server/care/matching.ts';
import { AMARA, CHATS, field, MAYA } from './chatStory.ts';
import { button, comeBack, expect, openScreen, pressTwice, test, times } from './story.ts';

const THERAPY = 1;
const FITNESS = 10;

test('a client finds experts by filters and a name, and each is invited once', async ({
  openApp,
  server,
}) => {
  const page = await openApp({ as: 'maya@example.com', link: CHATS });
  const invites = () => page.getByRole('button', { name: /^Invite, / });
  await openScreen(page, 'SwitchList', { service_id: THERAPY });
  await expect(page.getByText('Clara Jensen')).toBeVisible();

  await button(page, 'Filter').click();
  await page.getByLabel('Status: Select').click();
  await page.getByRole('menuitem', { name: 'Not Invited' }).click();
  await page.getByLabel('Languages: Select').click();
  await page.getByRole('checkbox', { name: 'German' }).click();
  await page.keyboard.press('Escape');
  await button(page, 'Apply').click();
  await expect(invites()).toHaveCount(2);

  // The answer gets lost, and the list shows that the expert has the invitation all the same.
  server.faults.lose('POST /provider/client-invite');
  await pressTwice(invites().first());
  await expect(page.getByText('Unable to reach services')).toBeVisible();
  await expect(page.getByText('Clara Jensen')).toBeHidden();
  // Of the two that passed the filter, the invited one no longer counts as not invited, so one is
  // left.
  await expect(invites()).toHaveCount(1);
  expect([...searchOf(server.world, MAYA, THERAPY).invited]).toHaveLength(1);

  await button(page, 'Search by name').click();
  await page.getByPlaceholder('Search by name...').fill('clara');
  // Filters and name apply together: Clara has been invited by now, and the filter still asks for
  // experts who have not.
  await expect(page.getByText('No providers found matching your search.')).toBeVisible();
  await button(page, 'Search by name').click();
  await button(page, 'Search by name').click();
  await expect(page.getByPlaceholder('Search by name...')).toHaveValue('clara');
  await button(page, 'Filter').click();
  await button(page, 'Reset').click();
  await button(page, 'Apply').click();
  await expect(page.getByText('Invite Sent')).toBeVisible();
  await page.getByPlaceholder('Search by name...').fill('');

  // A refusal puts the switch back.
  const matching = page.getByRole('switch', { name: 'Auto Matching' });
  server.faults.fail('/client-requests/enable', 409, { message: 'Please try again later' }, 1);
  await matching.click();
  await expect(page.getByText('Please try again later')).toBeVisible();
  await expect(matching).not.toBeChecked();
  await matching.click();
  // The switch may move before the answer is there, so the check waits until it can be used again.
  await expect(matching).toBeEnabled();
  await expect(matching).toBeChecked();

  // It shows for a second only, which the page itself cannot miss.
  const told = page.waitForFunction(() =>
    document.body.textContent?.includes('All invites have been sent.'),
  );
  // Five more invitations empty the list. The positions run 125, 100, 75, 50 and 25 pixels from
  // the button's left edge, and each round waits for its request before the next expert is
  // invited.
  for (let left = 5; left > 0; left -= 1) {
    const sent = times(server, 'POST /provider/client-invite');
    // A second tap in the same place would not be taken.
    const position = { x: 25 * left, y: 20 };
    await invites().first().click({ position });
    await expect.poll(() => times(server, 'POST /provider/client-invite')).toBe(sent + 1);
  }
  // The watch was started before the loop, so the message is noticed even while the last round is
  // still being checked.
  await told;
  await expect(page.getByText('All invites have been sent.')).toBeHidden();
  await expect(page.getByText('Choose Expert')).toBeHidden();
});

test('a list that was read before an invitation does not take it back', async ({
  openApp,
  server,
}) => {
  const page = await openApp({ as: 'maya@example.com', link: CHATS });
  await openScreen(page, 'SwitchList', { service_id: THERAPY });
  await expect(page.getByText('Clara Jensen')).toBeVisible();

  let letGo = () => {};
  const held = new Promise<void>((resolve) => {
    letGo = resolve;
  });
  const old = page.waitForRequest('**/provider/list/1');
  await page.route(
    '**/provider/list/1',
    async (route) => {
      // The server answers at once, with the list as it stands before the invitation; the delay
      // lies between that answer and the page. The page may have given up the request by then, and
      // fulfilling it could fail, hence the empty catch.
      const response = await route.fetch();
      await held;
      await route.fulfill({ response }).catch(() => {});
    },
    { times: 1 },
  );
  await comeBack(page);
  await old;
  // The first reading came with the screen, the second with the return to the app. Waiting for
  // both in the log makes sure that the held answer is older than the invitation.
  await expect.poll(() => times(server, 'GET /provider/list/1')).toBe(2);
  await page
    .getByLabel(/^Invite, /)
    .first()
    .click();
  await expect(page.getByText('Invite Sent')).toBeVisible();
  // What was cut short is read again.
  await expect.poll(() => times(server, 'GET /provider/list/1')).toBe(3);
  letGo();
  await page
    .getByLabel(/^Invite, /)
    .first()
    .click();
  // Had the old answer been taken in, the first invitation would have vanished again and one would
  // be left.
  await expect(page.getByText('Invite Sent')).toHaveCount(2);
});

test('without preferences the questions come first, and a way back leads to the chats', async ({
  openApp,
}) => {
  const page = await openApp({ as: 'maya@example.com', link: CHATS });
  await openScreen(page, 'SwitchList', { service_id: FITNESS });
  await expect(page.getByText('Fitness Preferences')).toBeVisible();
  await button(page, 'Back').first().click();
  await expect(page.getByText('Experts').last()).toBeVisible();
  await expect(page.getByText('Choose Expert')).toBeHidden();
});

test('who leaves an expert says why in words that outlive a failure, and meets the others', async ({
  openApp,
  server,
}) => {
  const page = await openApp({ as: 'maya@example.com', link: CHATS });
  await page.getByRole('button', { name: /Dr. Amara Singh/ }).click();
  await expect(field(page)).toBeVisible();
  await button(page, 'Options').click();
  await page.getByText('Switch Therapy').click();
  await button(page, 'Submit').click();
  await expect(page.getByText('Please select a reason for switching.')).toBeVisible();

  const own = page.getByRole('radio', { name: 'Other (Please specify)' });
  await own.click();
  await page.getByPlaceholder('Specify your reason').fill('I would like to talk in Swedish');
  await page.getByRole('radio', { name: 'Language barrier' }).click();
  await expect(page.getByPlaceholder('Specify your reason')).toBeHidden();
  // Choosing another reason hides the text without discarding it, as the value checked after the
  // failure shows.
  await own.click();
  server.faults.cut('/provider/11/switch-feedback');
  await button(page, 'Submit').click();
  await expect(page.getByText('Unable to reach services')).toBeVisible();
  await expect(page.getByPlaceholder('Specify your reason')).toHaveValue(
    'I would like to talk in Swedish',
  );

  server.faults.restore();
  await button(page, 'Submit').click();
  await expect(page.getByText('Choose Expert')).toBeVisible();
  expect(searchOf(server.world, MAYA, THERAPY).left.get(AMARA)).toBe(
    'I would like to talk in Swedish',
  );
  await button(page, 'Back').click();
  // The room with the expert who was left is gone.
  await expect(page.getByRole('heading', { name: 'Experts' })).toBeVisible();
});
