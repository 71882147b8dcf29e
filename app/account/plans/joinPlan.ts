import { setChats } from '../../chat';
import { listOf } from '../../core/http/listOf';
import { once } from '../../core/http/once';
import { queryClient } from '../../core/http/queryClient';
import { wholePlans } from '../../core/session/bootstrap';
import { type ActiveService, appActions, chatActions, store } from '../../core/store';
import { pathwayKeys } from '../../pathways';
import { getSubscriptions, subscribePlan } from '../api';
import { corpInfoKey, hasCode } from '../corporate/api';

/** Codes are read without regard to capitals, and a phone's language must not change their letters. */
export const inviteCodeOf = (typed: string): string => typed.trim().toLowerCase();

const join = once({
  send: subscribePlan,
  alike: async (code) => ((await hasCode(code)) ? [code] : []),
  isTakenOnce: true,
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

/**
 * Lets the homes, the chats and the plans follow what an employer's plan has just changed. The change
 * stands whatever happens here; `onStale` is told when the homes can follow no sooner than at the next
 * start.
 */
export async function followPlans(
  activeServices?: ActiveService[],
  onStale: (error: unknown) => void = () => {},
): Promise<void> {
  void queryClient.invalidateQueries({ queryKey: ['CORPORATE_INFO'] });
  void queryClient.invalidateQueries({ queryKey: corpInfoKey });
  void queryClient.invalidateQueries({ queryKey: pathwayKeys.corporate() });
  if (Array.isArray(activeServices)) {
    store.dispatch(chatActions.setActiveServices(listOf(activeServices, 'service_id')));
  } else {
    // What the app has is kept until the chats tell of others.
    setChats().catch(() => {});
  }
  const answer = await getSubscriptions().catch(onStale);
  if (!Array.isArray(answer?.sub)) return;
  const { sub, tiles, services } = wholePlans(answer);
  store.dispatch(appActions.setSubsOnly(sub, tiles, services));
}
