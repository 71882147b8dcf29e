import { DAY } from '../../core/dates/dates';
import type { ActiveService } from '../../core/store';

/** What to tell a client about the order behind a chat, if anything. */
export function orderNotice(
  { active, plan_end }: Pick<ActiveService, 'active' | 'plan_end'>,
  now = Date.now(),
): { text: string; isOver: boolean } | undefined {
  if (!active) return { text: 'Inactive order', isOver: true };
  const left = Date.parse(plan_end ?? '') - now;
  if (left < 0) return { text: 'Your order is expired', isOver: true };
  const days = Math.floor(left / DAY);
  if (!(days <= 5)) return undefined;
  return {
    text: `Your order will expire in ${days} ${days === 1 ? 'day' : 'days'}`,
    isOver: false,
  };
}
