import { instant, maybe, number, type Read, record, text } from '../core/kinds';

/** A session that has begun, or an appointment that begins soon or has begun. */
export const userUpdate = record({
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
