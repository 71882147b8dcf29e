import { refuse } from '../refusal.ts';
import type { World } from '../world.ts';
import type { Session } from './meeting.ts';
import { meetings } from './meetings.ts';
import { planOf } from './orders.ts';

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
  // Who was content has said that it took place.
  const isDoubtful = state === 'valid' && (session.rating ?? 0) < 3;
  const isOpen = state === 'pending' || state === 'disputed';
  const otherwise = () => refuse(409, 'This session has been settled already');

  if (by === 'client') {
    if (held) {
      if (!isOpen) throw otherwise();
      session.state = 'valid';
      return;
    }
    if (!comment.trim()) throw refuse(400, 'Please tell what happened');
    if (state !== 'pending' && !isDoubtful) throw otherwise();
    session.state = 'disputed';
    return;
  }
  if (!held) {
    if (!isOpen && !isDoubtful) throw otherwise();
    session.state = 'invalid';
    giveBack(world, session);
  } else if (comment) {
    if (state !== 'disputed' || updates.length > 0) throw otherwise();
    addUpdate(world, session, 'Your comment', 'Your expert has answered', comment);
  } else {
    if (state !== 'invalid') throw otherwise();
    // The client is asked.
    session.state = 'pending';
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

/** A session that did not take place is there for another time. */
function giveBack(world: World, { client_id, service_id, type }: Session): void {
  const quota = planOf(world, client_id, service_id)?.[type];
  if (quota) quota.taken = Math.max(0, quota.taken - 1);
}
