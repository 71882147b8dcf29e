import type { ClientProfile } from './api';

/** What the client asked help for: "Sleep, Grief". */
export const wishesOf = ({ service_preference }: ClientProfile): string =>
  (service_preference?.specialization ?? [])
    .map(({ name }) => name)
    .filter(Boolean)
    .join(', ');

/** "Chat - $15, Video - $60", with what has a price. */
export const pricesOf = ({
  session_cost: { chat, video },
}: Pick<ClientProfile, 'session_cost'>): string =>
  [Number(chat) && `Chat - $${chat}`, Number(video) && `Video - $${video}`]
    .filter(Boolean)
    .join(', ');
