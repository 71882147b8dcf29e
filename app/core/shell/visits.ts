import { STORAGE } from '../config/constants/storage';
import { navigate } from '../navigation/navigationRef';
import { storage } from '../platform/storage';
import type { User } from '../store';

export const getVisitCount = () => storage.get<number>(STORAGE.visitCount);

export async function add_visit_count(): Promise<number> {
  const count = ((await getVisitCount()) ?? 0) + 1;
  await storage.set(STORAGE.visitCount, count);
  return count;
}

function openPopup(route: 'CorporateInvitePopUp' | 'RateUs' | 'ShareApp'): void {
  if (!navigate(route)) setTimeout(() => navigate(route), 3000);
}

export async function handle_show_rate_popup(): Promise<void> {
  const count = await getVisitCount();
  if (!count || count > 20 || (await storage.get(STORAGE.dontShowReviewPopup))) return;
  if (count % 5 === 0) openPopup('RateUs');
}

export async function handle_show_share_popup(): Promise<void> {
  const count = await getVisitCount();
  if (count === 4 || count === 8) openPopup('ShareApp');
}

export async function handle_show_corp_invite_popup(user?: Partial<User>): Promise<void> {
  const count = await getVisitCount();
  if (!count || !user?.id || !user.pendingCorporateOrders?.length) return;
  if (await storage.get(`${STORAGE.hideCorpInviteModal}_${user.id}`)) return;
  if (count <= 20 && count % 2 === 1) openPopup('CorporateInvitePopUp');
}

/** Counts a visit; some visits invite the user to rate, to share or to join a corporate plan. */
export async function countVisit(user?: Partial<User>): Promise<void> {
  await add_visit_count();
  await Promise.allSettled([
    handle_show_rate_popup(),
    handle_show_share_popup(),
    handle_show_corp_invite_popup(user),
  ]);
}
