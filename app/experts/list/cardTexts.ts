import { timeAgo, WEEK } from '../../core/dates/dates';
import { PALETTE } from '../../ui/theme';
import type { ProviderSummary } from '../records';
import { UNKNOWN } from './filters';

/** Where the expert practises. Cities that are states of their own are named once. */
export function placeOf({ city, state, country }: ProviderSummary['location']): string {
  const region = state && state !== city ? [state] : [];
  return [city || UNKNOWN, ...region, country || UNKNOWN].join(', ');
}

/** Whether the expert is likely to answer soon. */
export function presenceOf({
  isOnline,
  lastActive,
}: Pick<ProviderSummary, 'isOnline' | 'lastActive'>): { text: string; dot: string } {
  if (isOnline) return { text: 'Online', dot: PALETTE.green[500] };
  if (!lastActive) return { text: 'Offline', dot: PALETTE.red[500] };
  const isRecent = Date.now() - Date.parse(lastActive) < 2 * WEEK;
  return {
    text: `Last online: ${timeAgo(lastActive)}`,
    dot: isRecent ? PALETTE.orange[400] : PALETTE.red[500],
  };
}

const CHIPS = 4;

/** The first specializations. The last chip says that there are more. */
export const chipsOf = (specialization: string[]) =>
  specialization.length > CHIPS ? [...specialization.slice(0, CHIPS), '+1'] : specialization;
