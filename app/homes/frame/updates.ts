import { MINUTE } from '../../core/dates/dates';
import type { Target } from '../../core/navigation/route';
import type { UserUpdate } from '../api';

/** Where an update leads, unless it lacks what the screen needs. */
export function targetOf(update: UserUpdate): Target<'JoinSession' | 'ChatBox'> | undefined {
  const { type, session_type, uuid, chat_room_id } = update;
  if (type === 'session' && session_type === 'video') {
    return uuid ? { screen: 'JoinSession', params: { uuid } } : undefined;
  }
  return chat_room_id ? { screen: 'ChatBox', params: { room_id: chat_room_id } } : undefined;
}

/** Whole minutes until then; the minute around the start counts as none. */
export const minutesUntil = (time: string, now: number): number =>
  Math.trunc((Date.parse(time) - now) / MINUTE);

/** The update that lies beneath while the finger has moved so far: the next, or the one before. */
export const neighbourOf = (position: number, moved: number, count: number): number =>
  (position + (moved > 0 ? count - 1 : 1)) % count;

/** The update that shows after a swipe over so much of the width. */
export const afterSwipe = (
  position: number,
  moved: number,
  width: number,
  count: number,
): number => (Math.abs(moved) >= width * 0.4 ? neighbourOf(position, moved, count) : position);
