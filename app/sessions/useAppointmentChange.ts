import { useQueryClient } from '@tanstack/react-query';
import { arrive } from '../core/http/arrive';
import { changeCached } from '../core/http/changeCached';
import { tellFailure } from '../core/http/queryClient';
import { useChange } from '../ui/useChange';
import {
  acceptAppointment,
  appointmentKey,
  cancelAppointment,
  fetchAppointment,
  rejectAppointment,
} from './appointmentApi';
import { forget } from './booking/givenUp';
import type { Appointment } from './records';
import { sessionKeys } from './sessionApi';

interface Change {
  send: (id: number) => Promise<unknown>;
  status: Appointment['status'];
  /** What does as well. */
  orElse?: Appointment['status'];
}
const CHANGES = {
  accept: { send: acceptAppointment, status: 'accepted' },
  reject: { send: rejectAppointment, status: 'rejected' },
  cancel: { send: cancelAppointment, status: 'cancelled' },
  /** To book another time in its place. That can be done as well when the other side has declined it. */
  giveUp: { send: cancelAppointment, status: 'cancelled', orElse: 'rejected' },
} as const satisfies Record<string, Change>;
type Kind = keyof typeof CHANGES;

interface Then {
  /** Whether or not the user is still where it was pressed. */
  onDone?: () => void;
  /** In place of telling the message. */
  onFailed?: (error: Error) => void;
}

/**
 * Accepts, declines or cancels an appointment, wherever it shows: in a list, by itself or in the chat.
 * One change at a time for each appointment, on whichever of them it was pressed.
 */
export function useAppointmentChange(id: number) {
  const queries = useQueryClient();
  const { mutate, isPending } = useChange({
    about: ['appointment-change', id],
    mutationFn: ({ kind }: { kind: Kind } & Then) => {
      const { send, status, orElse = status }: Change = CHANGES[kind];
      return arrive(
        () => send(id),
        async () => [status, orElse].includes((await fetchAppointment(id)).status),
      );
    },
    onSuccess: (_, { kind, onDone }) => {
      // What is over must not be offered until it has been read again.
      const changed = <One extends object>(one: One): One => ({
        ...one,
        status: CHANGES[kind].status,
      });
      void changeCached<object>({ queryKey: appointmentKey(id) }, (one) => one && changed(one));
      void changeCached<{ id: number }[]>({ queryKey: sessionKeys.appointments() }, (rows) =>
        rows?.map((row) => (row.id === id ? changed(row) : row)),
      );
      // Who has answered or cancelled it is not looking for another time.
      if (kind !== 'giveUp') forget(id);
      onDone?.();
    },
    onError: (error, { onFailed }) => {
      (onFailed ?? tellFailure)(error);
      // The other side may have been quicker.
      void queries.invalidateQueries({ queryKey: appointmentKey(id) });
      void queries.invalidateQueries({ queryKey: sessionKeys.appointments() });
    },
  });
  return {
    change: (kind: Kind, then: Then = {}) => mutate({ kind, ...then }),
    isBusy: isPending,
  };
}
