/*
 * Chooses the one text that stands over the pictures, or none. The first check that holds wins, so
 * a call that is on hold and also reconnecting is shown as on hold.
 */
import type { CallState } from './Call';
import { MOST_SHOWN } from './others';

const OBSTACLES = {
  noPermission:
    'A session needs your camera and your microphone. Allow both in the settings of your phone, then join again.',
  banned: 'You have been removed from this session.',
  elsewhere: 'You have joined this session on another device.',
};

/** What the user should know of the call, beyond what its pictures show. */
export function statusOf(call: CallState): string | undefined {
  const { obstacle, isOver, isHeld, link, others, hasMet } = call;
  if (obstacle) return OBSTACLES[obstacle];
  if (isOver) return undefined;
  if (isHeld) return 'On hold, since you have taken another call.';
  if (link === 'connecting') return 'Connecting…';
  if (link === 'reconnecting') return 'Your connection is weak. Reconnecting…';
  if (others.length > MOST_SHOWN) return 'Too many people are here to show them all.';
  // One to three others are seen in their pictures, and no text is needed.
  if (others.length > 0) return undefined;
  // `hasMet` outlasts a stay: whoever comes back to an empty channel after meeting somebody reads
  // the first text.
  return hasMet ? 'Nobody else is here any more.' : 'You are in. Waiting for the others…';
}
