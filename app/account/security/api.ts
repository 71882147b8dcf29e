import { takeAway } from '../../core/http/arrive';
import { call, post } from '../../core/http/call';
import { listOf } from '../../core/http/listOf';

/** A phone or browser that is signed in to the account. */
export interface ActiveSession {
  id: number | string;
  device?: string | null;
  ip?: string | null;
  app_name?: string | null;
  last_active?: string | null;
  /** The one that asks. */
  is_current?: boolean;
}

export const sessionsKey = ['active-sessions'];

export async function getActiveSessions(): Promise<ActiveSession[]> {
  const failure = 'Failed to fetch sessions';
  const sessions = await call<ActiveSession[]>('/user/active-sessions', { failure });
  return listOf(sessions, 'id');
}

export const revokeSession = (session_id: ActiveSession['id']) =>
  takeAway(() => post<unknown>('/user/revoke-session', { session_id }, 'Failed to revoke session'));
