import { MINUTE } from '../core/dates/dates';
import { queryClient } from '../core/http/queryClient';
import { appState } from '../core/platform/appState';
import type { PushMessage } from '../core/platform/notices/push';
import { appointmentKey } from './appointmentApi';
import { sessionKeys } from './sessionApi';

// What the other side does with an appointment shows while the user looks at it.

/** Some pushes only tell of a change. What is on show is read again, the rest when it is. */
export function followAppointment({ data }: PushMessage): void {
  if (data?.type !== 'appointment') return;
  void queryClient.invalidateQueries({ queryKey: appointmentKey(Number(data.appointmentId)) });
  void queryClient.invalidateQueries({ queryKey: sessionKeys.appointments() });
}

interface Read {
  state: { data?: { status?: string; session?: { status: string } | null } | null };
}
/**
 * For the query of one appointment: a push may not come, and somebody is waiting for an answer, or for
 * the end of a session that counts once the other side has left, too.
 */
export const whileOpen = {
  refetchInterval: ({ state: { data } }: Read) =>
    (data?.status === 'pending' || data?.session?.status === 'active') &&
    appState.isActive() &&
    MINUTE / 2,
};
