/*
 * Turns the state of a plan into what people see of it: the popup for a client, the target of the
 * cart and the status line for an expert. The functions only compute and leave opening and drawing
 * to their callers. In each of them the order of the checks matters, since the first that applies
 * decides.
 */
import { getToday, readableDate, toDate } from '../../core/dates/dates';
import type { Target } from '../../core/navigation/route';
import { type ChatRoom, SERVICE_IDS, type User } from '../../core/store';
import type { Allotment, Quota } from './api';

/** Nothing while neither kind is known, so that nobody reads that there are none. */
function sessionsLeft({ chatSession, videoSession }: Allotment): number | undefined {
  if (chatSession === undefined && videoSession === undefined) return undefined;
  // One known kind is enough: 2 chat sessions without a video count give 2.
  return (chatSession ?? 0) + (videoSession ?? 0);
}

/** A listener's talks need no plan. */
const isListener = ({ service }: Allotment) => service.id === SERVICE_IDS.LISTENER;

/** The popup that tells a client what is wrong with the plan, if anything is. */
export function gatePopup(allotment: Allotment, providerName: string): Target | undefined {
  if (!allotment.active || isListener(allotment)) return undefined;
  const { is_provider_plan, form_link, pending_request, quelmo_plan_link } = allotment;
  // Comes before the count of sessions, so a plan that can be extended leads there even with none
  // left.
  if (allotment.is_extendable) {
    return { screen: 'OrderExpireActions', params: { service_id: allotment.serviceId } };
  }
  // An unknown count is taken as 1 and opens nothing, while a known 0 does. Plans bought from the
  // expert skip this check.
  if (!is_provider_plan && (sessionsLeft(allotment) ?? 1) < 1) {
    return allotment.session_request_enabled && form_link
      ? { screen: 'SessionRequestRenewal', params: { form_link, providerName, pending_request } }
      : { screen: 'SessionRenewal', params: { providerName } };
  }
  const { provider, service } = allotment;
  // The popup needs the expert's id and name, so without them there is none.
  if (!allotment.is_provider_inactive || !provider) return undefined;
  return {
    screen: 'InactiveProvider',
    params: {
      provider: { id: provider.id, name: provider.name },
      service: { id: service.id, display_name: service.display_name },
      is_provider_plan,
      quelmo_plan_link,
    },
  };
}

/** Where the cart leads. */
export function buyPlan(
  allotment: Allotment | undefined,
  user: Partial<User> | null,
  providerName: string,
): Target<'BuyPlan'> {
  type Offer = Target<'BuyPlan'>['params'];
  const to = (type: Offer['type'], data: Offer['data']): Target<'BuyPlan'> => ({
    screen: 'BuyPlan',
    params: { type, data: { user_name: user?.name, ...data } },
  });
  if (!allotment?.active) return to('NoActivePlans', {});
  const { chat_session, video_session } = allotment;
  const sum = (field: keyof Quota) => chat_session[field] + video_session[field];
  if (allotment.is_provider_plan) {
    return to('ProviderPlan', {
      provider_name: providerName,
      is_provider_active: !allotment.is_provider_inactive,
      provider_plan_link: allotment.provider_plan_link,
    });
  }
  // Chat and video are added up: monthly totals of 4 and 2 give 6. A sum of 0 means no monthly
  // figures are passed on.
  const monthly = { total: sum('monthly_total'), taken: sum('monthly_taken') };
  return to('SessionAvail', {
    service_name: allotment.service.name,
    total_session: { total: sum('total'), taken: sum('taken') },
    monthly_session: monthly.total > 0 ? monthly : undefined,
    quelmo_plan_link: allotment.quelmo_plan_link,
  });
}

/** What an expert reads of the client's plan: a warning, or how much is left. */
export function planStatus(
  { locked }: Pick<ChatRoom, 'locked'>,
  allotment: Allotment | undefined,
): { pill: 'Switched' | 'Inactive order' | 'Plan expired' } | { text: string } | undefined {
  // Needs no plan, so a closed room shows this even before the plan is known.
  if (locked) return { pill: 'Switched' };
  if (!allotment || isListener(allotment)) return undefined;
  if (!allotment.active) return { pill: 'Inactive order' };
  const end = toDate(allotment.planEnd);
  // A plan whose end equals today still counts as running.
  if (end < getToday()) return { pill: 'Plan expired' };
  const left = sessionsLeft(allotment);
  if (left === undefined) return undefined;
  const till = readableDate(end);
  // With 2 chat sessions and 1 video session this begins '3 sessions'; an empty date leaves out
  // the 'till' part.
  return { text: `${left} sessions${till && ` till ${till}`}` };
}
