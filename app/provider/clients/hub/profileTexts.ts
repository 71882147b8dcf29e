import { listOf } from '../../../core/http/listOf';
import type { ClientProfile } from './api';

/** What the client asked help for: "Sleep, Grief". */
export const wishesOf = ({ service_preference }: ClientProfile): string =>
  listOf(service_preference?.specialization, 'name')
    .map(({ name }) => name)
    .filter(Boolean)
    .join(', ');

/** "Chat - $15, Video - $60", with what has a price. */
export function pricesOf({ session_cost }: ClientProfile): string {
  const { chat, video } = session_cost ?? {};
  // The server also writes prices as text, "0.00" too.
  return [Number(chat) && `Chat - $${chat}`, Number(video) && `Video - $${video}`]
    .filter(Boolean)
    .join(', ');
}
