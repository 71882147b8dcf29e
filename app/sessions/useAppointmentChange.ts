import { changeCached } from '../core/http/changeCached';
import { tellFailure } from '../core/http/queryClient';
import { readSoon } from '../core/http/readAgain';
import { sendOnce } from '../core/http/sendOnce';
import { useChange } from '../ui/useChange';
import { noteOpposite, noteScreen } from '../ui/useOwnTap';
import {
  acceptAppointment,
  appointmentKey,
  cancelAppointment,
  fetchAppointment,
  rejectAppointment,
} from './appointmentApi';
import type { Appointment } from './records';
import { sessionKeys } from './sessionApi';

const CHANGES = {
  accept: { send: acceptAppointment, status: 'accepted' },
  reject: { send: rejectAppointment, status: 'rejected' },
  cancel: { send: cancelAppointment, status: 'cancelled' },
} as const;
type Kind = keyof typeof CHANGES;

/** Who hears nothing of a cancelled appointment would go on counting on it. */
const answer = sendOnce({
  send: ({ id, kind }: { id: number; kind: Kind }) => CHANGES[kind].send(id),
  find: async ({ id, kind }) =>
    (await fetchAppointment(id)).status === CHANGES[kind].status || undefined,
});

/** For lists that a bad connection keeps from being read: nothing else tells that it is cancelled. */
const showInLists = (id: number, status: Appointment['status']) =>
  void changeCached<Appointment[]>(
    { queryKey: sessionKeys.appointments() },
    (rows) => rows?.map((one) => (one.id === id ? { ...one, status } : one)),
    'ended',
  );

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
  const { mutate, isPending } = useChange({
    about: ['appointment-change', id],
    mutationFn: ({ kind }: { kind: Kind } & Then) => answer({ id, kind }),
    onSuccess: (_, { kind, onDone }) => {
      const { status } = CHANGES[kind];
      const changed = (one?: object) => one && { ...one, status };
      void changeCached({ queryKey: appointmentKey(id) }, changed, 'ended');
      onDone?.();
    },
    onError: (error, { onFailed = tellFailure }) => onFailed(error),
    onSettled: (_, error, { kind }) => {
      // After a failure, too: the other side may have been quicker.
      const isRead = readSoon(appointmentKey(id), sessionKeys.appointments()).then(() => {
        if (!error) showInLists(id, CHANGES[kind].status);
        // A list moves up as well, and the next appointment would open.
        if (!error && kind === 'accept') noteOpposite();
        else noteScreen();
      });
      // A row waits in its place until then, or a second tap would cancel the next appointment.
      return error ? undefined : isRead;
    },
  });
  return {
    change: (kind: Kind, then: Then = {}) => mutate({ kind, ...then }),
    isBusy: isPending,
  };
}
