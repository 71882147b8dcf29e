/*
 * Drives the visit counter through 25 visits of one user and checks which popups each visit names.
 */
import { storage } from '../platform/storage';
import { countVisit } from './visits';

test('visits invite to rate, to share and to join a corporate plan', async () => {
  const user = { id: 42, pendingCorporateOrders: [{}] };
  const byVisit: Record<number, string> = {};
  for (let visit = 1; visit <= 25; visit++) {
    // Set before visit 17 is counted, so the odd visits 17 and 19 name nothing although they are
    // within the limit of 20.
    if (visit === 17) await storage.set('hide_corp_invite_modal_42', true);
    // Visit 20 would still be due for 'RateUs', so only this flag keeps it silent.
    if (visit === 20) await storage.set('dont_show_review_pop', true);
    const popups = await countVisit(user);
    if (popups.length > 0) byVisit[visit] = popups.join();
  }
  expect(byVisit).toEqual({
    1: 'CorporateInvitePopUp',
    3: 'CorporateInvitePopUp',
    4: 'ShareApp',
    5: 'CorporateInvitePopUp,RateUs',
    7: 'CorporateInvitePopUp',
    8: 'ShareApp',
    9: 'CorporateInvitePopUp',
    10: 'RateUs',
    11: 'CorporateInvitePopUp',
    13: 'CorporateInvitePopUp',
    15: 'CorporateInvitePopUp,RateUs',
  });
});
