/*
 * Checks how an expert finds and invites clients and answers their requests, with a stress on
 * double presses and lost answers. The tests act on the lists and forms, then count requests at
 * the server or look at what the lists hold. Several steps hold back an answer or stop the page's
 * clock, so that a second press or a swipe falls into the moment while the first answer is still
 * awaited.
 */
import {
  button,
  expect,
  openScreen,
  PROVIDER_APP,
  pressTwice,
  tapOn,
  test,
  times,
} from './story.ts';

const expert = (as: string) => ({ as, edition: PROVIDER_APP });

test('an expert finds clients, invites them, and enters new ones once', async ({
  openApp,
  server,
}) => {
  const page = await openApp(expert('amara@example.com'));
  await openScreen(page, 'EHRClients');
  const search = page.getByPlaceholder('Search by name or email...');

  // Few have it, and none of them stands on the first page.
  await button(page, 'Filter').click();
  await page.getByRole('radio', { name: 'Switched' }).click();
  await button(page, 'Apply Filters').click();
  await expect(page.getByText('Deepika Iyer')).toBeVisible();
  await expect(page.getByText('Maya Lindqvist')).toBeHidden();

  await page.getByRole('tab', { name: 'Invited' }).click();
  await expect(page.getByText('Zoë van Dijk')).toBeVisible();
  await search.fill('sara');
  await expect(page.getByText('Zoë van Dijk')).toBeHidden();
  server.faults.lose('POST /ehr/client/invite');
  await pressTwice(button(page, 'Invite Sara Johansson'));
  // The letter has left, though the answer got lost.
  await expect(page.getByText('Unable to reach services')).toBeVisible();
  await expect(page.getByText('Invite Sent')).toBeVisible();
  // The press was doubled and the answer lost, yet one request went out, so the client gets a
  // single letter.
  expect(times(server, 'POST /ehr/client/invite')).toBe(1);

  await button(page, 'Add Client').click();
  await page.getByText('Do you want to add Multiple?').click();
  await page.getByText('Add Another Client').click();
  const names = page.getByPlaceholder('First name');
  const emails = page.getByPlaceholder('Enter email address');
  await names.first().fill('Ada');
  await emails.first().fill('ada@mail.example');
  await names.last().fill('Ben');
  // This address belongs to Sara Johansson, who is in the registry already. The row is therefore
  // bound to be turned down once it is tried.
  await emails.last().fill('sara.johansson@mail.example');
  await page.route(
    '**/ehr/client',
    async (route) => {
      // The server enters Ada, but the page sees a broken connection and has to treat her as not
      // sent.
      await route.fetch();
      await route.abort();
    },
    { times: 1 },
  );
  await button(page, 'Send Invitation').click();
  // Of one only the answer got lost, after which the other one is not tried. Both are known by then.
  const known = page.getByText('This client is in your registry already', { exact: true });
  await expect(page.getByText('Unable to reach services', { exact: true })).toBeVisible();
  await button(page, 'Send Invitation').click();
  // Ada is known through the request whose answer got lost, Ben's row through the address of Sara.
  // Both rows get the message, so neither refusal hides the other.
  await expect(known).toHaveCount(2);
  await button(page, 'Remove client 1').click();
  // The value is read without first or last, so this also proves that a single row is left, and
  // that it is Ben's.
  await expect(names).toHaveValue('Ben');
  await emails.fill('ben@mail.example');
  await button(page, 'Send Invitation').click();
  await expect(search).toBeVisible();
  await search.fill('mail.example');
  await expect(page.getByText('Ben', { exact: true })).toBeVisible();
  // Ada was sent twice and must stand in the list once.
  await expect(page.getByText('Ada', { exact: true })).toHaveCount(1);
});

test('an expert answers who waits, on arrival and in the list', async ({ openApp, server }) => {
  const page = await openApp({ ...expert('elif@people.example'), time: Date.now() });
  const accept = page.getByRole('button', { name: /^Accept, / });
  const reject = page.getByRole('button', { name: /^Reject, / });
  await expect(page.getByText('1 of 3')).toBeVisible();
  // Phones do not hold a card where it is when another one leaves.
  const content = '* { scroll-snap-type: none !important; overflow-anchor: none !important }';
  const asOnPhones = await page.addStyleTag({ content });
  // The answer to the first press is held back and then lost, which leaves time to move on to the
  // second card. When the first card goes, the count falls from three to two.
  const letGo = server.faults.hold('/client-requests');
  server.faults.lose('/client-requests');
  await accept.first().click();
  await accept.nth(1).scrollIntoViewIfNeeded();
  await expect(page.getByText('2 of 3')).toBeVisible();
  letGo();
  await expect(page.getByText('1 of 2')).toBeVisible();
  // A ratio of 1 asks for the whole button to be in view. The card being read must stay in place
  // when the one before it leaves, even without the browser's own anchoring.
  await expect(accept.first()).toBeInViewport({ ratio: 1 });
  await asOnPhones.evaluate((style) => (style as HTMLElement).remove());

  // Who taps once more does not reject the next client unread.
  const tap = await tapOn(reject.first());
  // With the clock standing still, the second tap comes at the same moment as the first for the
  // page, however slow the machine is. It must not reach the card that has moved up.
  await page.clock.setFixedTime(Date.now());
  await tap();
  await expect(page.getByText('1 of 1')).toBeVisible();
  await tap();
  await page.clock.setSystemTime(Date.now());
  await expect(reject).toBeEnabled();
  // The shorter path also matches the reading of the list, so those requests are taken off. Two
  // are left: one accept and one reject, and none for the second tap.
  expect(times(server, 'GET /client-requests/') - times(server, 'GET /client-requests/all')).toBe(
    2,
  );
  await page.getByText('Skip for now').click();
  // Without requests it goes at once.
  await openScreen(page, 'PendingClientRequestsPopup');

  await button(page, 'Requests').click();
  // Else this list may still be read when the fault for an answer is set.
  await expect(reject).toHaveCount(1);
  await page.getByRole('tab', { name: 'Pending' }).click();
  // Lists of other tabs may stay in the page unseen, so only visible buttons are counted.
  await expect(reject.filter({ visible: true })).toHaveCount(1);
  server.faults.fail('/client-requests/', 409, { message: 'The client has changed plans' }, 1);
  await reject.last().click();
  await expect(page.getByText('The client has changed plans')).toBeVisible();
  // The refusal was for one request and left the client in the list, so the same button can be
  // pressed again and now succeeds.
  await reject.last().click();
  await expect(page.getByText('Successfully rejected the request.')).toBeVisible();
  await expect(page.getByText('Nothing to show.')).toBeHidden();
  await page.getByRole('tab', { name: 'All' }).click();
  // An answered request must offer no Reject under the other tab either.
  await expect(reject).toHaveCount(0);
});
