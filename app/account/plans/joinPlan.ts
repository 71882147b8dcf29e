import { setChats } from '../../chat';
import { MINUTE, SECOND } from '../../core/dates/dates';
import { retry } from '../../core/flow/retry';
import { readAgain } from '../../core/http/readAgain';
import { sendOnce } from '../../core/http/sendOnce';
import { listOf } from '../../core/kinds';
import { type ActiveService, appActions, chatActions, store } from '../../core/store';
import { pathwayKeys } from '../../pathways';
import { getSubscriptions, subscribePlan } from '../api';
import { corpInfoKey, hasCode } from '../corporate/api';

/** Codes are read without regard to capitals, and a phone's language must not change their letters. */
export const inviteCodeOf = (typed: string): string => typed.trim().toLowerCase();

const join = sendOnce({
  send: subscribePlan,
  find: async (code) => ((await hasCode(code)) ? { activeServices: undefined } : undefined),
});

/**
 * Joins the plan of an employer's invite code. It fails only when the code is refused; `onStale` is
 * told as in `followPlans`.
 */
export async function applyInviteCode(
  typed: string,
  onStale?: (error: unknown) => void,
): Promise<void> {
  const joined = await join(inviteCodeOf(typed));
  await followPlans(joined?.activeServices, onStale);
}

/** Reads again soon what could not be read now, or the app would offer what has just been paid for. */
const soon = retry(() => store.getState().token && void followPlans(), 5 * SECOND, 5 * MINUTE);

/**
 * Lets the homes, the chats and the plans follow what an employer's plan, or a purchase, has just
 * changed. The change stands whatever happens here; `onStale` is told when the homes can only follow later.
 */
export async function followPlans(
  activeServices?: ActiveService[],
  onStale: (error: unknown) => void = () => {},
): Promise<void> {
  void readAgain(['CORPORATE_INFO'], ['allotment'], corpInfoKey, pathwayKeys.corporate());
  const isTold = Array.isArray(activeServices);
  if (isTold) {
    store.dispatch(chatActions.setActiveServices(listOf(activeServices, 'service_id')));
  }
  const homes = followHomes();
  // What the app has is kept until the chats tell of others.
  Promise.all([homes, isTold || setChats()]).then(soon.stop, soon.later);
  await homes.catch(onStale);
}

let asked = 0;

async function followHomes(): Promise<void> {
  asked += 1;
  const turn = asked;
  const plans = await getSubscriptions();
  // An earlier answer that comes late does not know of the last change.
  if (plans && turn === asked)
    store.dispatch(appActions.setSubsOnly(plans.sub, plans.tiles, plans.services));
}
