// Who may enter a session's video channel, and what the entries do to the session.

import { randomUUID } from 'node:crypto';
import { MINUTE } from '../times.ts';
import { part, type World } from '../world.ts';
import type { Session } from './meeting.ts';
import { meetings } from './meetings.ts';
import { turn } from './turn.ts';

interface Access {
  uuid: string;
  uid: number;
  expires: number;
}

const tokens = part(() => new Map<string, Access>());

/** Longer sessions have to renew it. */
const TOKEN_MS = 20 * MINUTE;

export function letIn(world: World, { uuid }: Session, uid: number) {
  const token = `channel-${randomUUID()}`;
  tokens(world).set(token, { uuid, uid, expires: Date.now() + TOKEN_MS });
  return { uuid, uid, token };
}

/** What a token opens, as long as it is good. */
export function accessBy(world: World, token: string): Access | undefined {
  const access = tokens(world).get(token);
  return access && access.expires > Date.now() ? access : undefined;
}

const sessionOf = (world: World, uuid: string) =>
  meetings(world).sessions.find((one) => one.uuid === uuid);

/** Somebody is there. */
export function begin(world: World, uuid: string): void {
  const session = sessionOf(world, uuid);
  if (!session) return;
  turn(world, session, 'active');
  session.time ??= new Date().toISOString();
}

/** The two have met, and both are gone. Whoever comes back opens it again. */
export function finish(world: World, uuid: string): void {
  const session = sessionOf(world, uuid);
  if (!session?.time) return;
  turn(world, session, 'valid');
  session.duration = Math.max(1, Math.round((Date.now() - Date.parse(session.time)) / MINUTE));
}
