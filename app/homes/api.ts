import { call } from '../core/http/call';
import { path, query } from '../core/http/path';
import { instant, list, maybe, number, type Read, record, text } from '../core/kinds';
import { device } from '../core/platform/device';

/** A session that has begun, or an appointment that begins soon or has begun. */
const userUpdate = record({
  /** "session" or "appointment" */
  type: text,
  /** "video", "audio" or "chat" */
  session_type: text,
  uuid: text,
  chat_room_id: maybe(number),
  /** The expert. */
  provider: maybe(record({ name: text, img: text })),
  /** When an appointment begins. */
  time: maybe(instant),
});
export type UserUpdate = Read<typeof userUpdate>;

const updates = record({ updates: list(userUpdate) });
/** What goes on right now, of one service or of all. Query key: ["user-updates", service]. */
export const getUpdates = async (service_id?: number) =>
  updates(await call(`/user/updates${service_id ? query({ service_id }) : ''}`));

/** The image takes the place of the user's own picture. */
const corporateInfo = record({ data: maybe(record({ image: text })) });
/** The organisation that the user came by, if any. Query key: ["CORPORATE_INFO"]. */
export const getCorporateInfo = async () =>
  corporateInfo.read(
    await call('/homescreen/homepage/getcorporate-info', {
      failure: 'Corporate info request failed',
    }),
  ) ?? {};

const quote = record({ Quote: text });
/** Each edition has quotes of its own. A day without one is no failure. */
export const getQuote = () =>
  call(path`/homescreen/homepage/getquote/${device.displayName()}`)
    .then(quote)
    .catch(() => null);
