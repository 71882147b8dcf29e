/*
 * Reads the account's active sessions and revokes one of them, with both operations tied to the
 * same cache key.
 */
import { call, post } from '../../core/http/call';
import { takeAway } from '../../core/http/takeAway';
import { flag, id, list, type Read, record, text } from '../../core/kinds';

/** A phone or browser that is signed in to the account. */
const activeSession = record({
  id,
  device: text,
  ip: text,
  app_name: text,
  last_active: text,
  /** The one that asks. */
  is_current: flag,
});
/**
 * Derived from the record above, so a field added there appears in the type as well.
 */
export type ActiveSession = Read<typeof activeSession>;

export const sessionsKey = ['active-sessions'];

const sessions = list(activeSession, 'id');
export const getActiveSessions = async (): Promise<ActiveSession[]> =>
  sessions(await call('/user/active-sessions', { failure: 'Failed to fetch sessions' }));

/**
 * The request is handed over as a function, so takeAway decides when it is sent.
 */
export const revokeSession = (session_id: ActiveSession['id']) =>
  takeAway(
    () => post('/user/revoke-session', { session_id }, 'Failed to revoke session'),
    sessionsKey,
  );
