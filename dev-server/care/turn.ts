import type { SessionState } from '../../app/sessions/records';
import type { World } from '../world.ts';
import type { Session } from './meeting.ts';
import { planOf } from './orders.ts';

const UNUSED: SessionState[] = ['created', 'cancelled', 'invalid'];
const uses = (state: SessionState) => (UNUSED.includes(state) ? 0 : 1);

/**
 * Moves a session on: the one way to do so, since it takes one of those that its client has bought when it
 * begins to count, and gives it back when it no longer does.
 */
export function turn(world: World, session: Session, state: SessionState): void {
  const plan = planOf(world, session.client_id, session.service_id);
  if (plan) plan[session.type].taken += uses(state) - uses(session.state);
  session.state = state;
}
