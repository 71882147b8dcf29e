/*
 * Keeps a visit counter in storage and decides from its new value which popups are due. The count
 * is raised and stored first, then each rule gets the same number and answers with a popup name or
 * undefined. Two of the rules also look for a stored flag that silences them.
 */
import { STORAGE } from '../config/constants/storage';
import { storage } from '../platform/storage';
import type { User } from '../store';

export const getVisitCount = () => storage.get<number>(STORAGE.visitCount);

export async function add_visit_count(): Promise<number> {
  const count = ((await getVisitCount()) ?? 0) + 1;
  await storage.set(STORAGE.visitCount, count);
  return count;
}

async function handle_show_corp_invite_popup(count: number, user?: Partial<User>) {
  // Leaves the odd visits 1 to 19, for a user with an id and at least one pending order.
  if (!user?.id || !user.pendingCorporateOrders?.length || count > 20 || count % 2 === 0) return;
  if (await storage.get(`${STORAGE.hideCorpInviteModal}_${user.id}`)) return;
  return 'CorporateInvitePopUp' as const;
}

async function handle_show_rate_popup(count: number) {
  // Passes visits 5, 10, 15 and 20. Storage is read last, so other visits cost no lookup.
  if (count > 20 || count % 5 > 0 || (await storage.get(STORAGE.dontShowReviewPopup))) return;
  return 'RateUs' as const;
}

const handle_show_share_popup = (count: number) =>
  count === 4 || count === 8 ? ('ShareApp' as const) : undefined;

/**
 * Counts a visit. Some visits invite the user to join a corporate plan, to rate or to share; the
 * answer names these popups in their order.
 */
export async function countVisit(user?: Partial<User>) {
  const count = await add_visit_count();
  // The array's order is the order of the answer: visit 5 gives the invitation, then 'RateUs'.
  const popups = [
    await handle_show_corp_invite_popup(count, user),
    await handle_show_rate_popup(count),
    handle_show_share_popup(count),
  ];
  return popups.filter((popup) => popup !== undefined);
}
