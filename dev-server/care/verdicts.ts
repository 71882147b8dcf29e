import { refuse } from '../refusal.ts';
import type { World } from '../world.ts';
import type { Session } from './meeting.ts';
import { meetings } from './meetings.ts';
import { turn } from './turn.ts';

export function sessionOf(world: World, id: number | string, type: string, userId: number) {
  const found = meetings(world).sessions.find(
    (one) =>
      one.id === Number(id) &&
      one.type === type &&
      [one.client_id, one.provider_id].includes(userId),
  );
  if (!found) throw refuse(404, 'This session does not exist');
  return found;
}

interface Verdict {
  by: 'client' | 'provider';
  /** Whether the session took place. */
  held: boolean;
  comment: string;
}

/** What a client or an expert says of a session moves it on, as long as it is open. */
export function judge(world: World, session: Session, { by, held, comment }: Verdict): void {
  const { state, locked, updates } = session;
  if (locked) throw refuse(409, 'This session has been locked');
  // A good rating says that it took place.
  const isDoubtful = state === 'valid' && (session.rating ?? 0) < 3;
  const isOpen = state === 'pending' || state === 'disputed';
  const otherwise = () => refuse(409, 'This session has been settled already');

  if (by === 'client') {
    if (held) {
      if (!isOpen) throw otherwise();
      turn(world, session, 'valid');
      return;
    }
    if (!comment.trim()) throw refuse(400, 'Please tell what happened');
    if (state !== 'pending' && !isDoubtful) throw otherwise();
    turn(world, session, 'disputed');
    return;
  }
  if (!held) {
    if (!isOpen && !isDoubtful) throw otherwise();
    turn(world, session, 'invalid');
  } else if (comment) {
    if (state !== 'disputed' || updates.length > 0) throw otherwise();
    addUpdate(world, session, 'Your comment', 'Your expert has answered', comment);
  } else {
    if (state !== 'invalid') throw otherwise();
    // The client is asked.
    turn(world, session, 'pending');
  }
}

/** Experts read the first heading, clients the second. */
export const addUpdate = (
  world: World,
  session: Session,
  type: string,
  title: string,
  message: string,
) =>
  session.updates.push({
    id: world.nextId(),
    type,
    title,
    message,
    time: new Date().toISOString(),
  });
