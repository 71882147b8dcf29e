import { changeCached } from '../core/http/changeCached';
import { tellFailure } from '../core/http/queryClient';
import { readSoon } from '../core/http/readAgain';
import { useChange } from '../ui/useChange';
import { noteAnswer } from '../ui/useOwnTap';
import {
  acceptAppointment,
  appointmentKey,
  cancelAppointment,
  rejectAppointment,
} from './appointmentApi';
import { forget } from './booking/givenUp';
import { sessionKeys } from './sessionApi';

const CHANGES = {
  accept: { send: acceptAppointment, status: 'accepted' },
  reject: { send: rejectAppointment, status: 'rejected' },
  cancel: { send: cancelAppointment, status: 'cancelled' },
};
type Kind = keyof typeof CHANGES;

interface Then {
  /** Whether or not the user is still where it was pressed. */
  onDone?: () => void;
  /** In place of telling the message. */
  onFailed?: (error: Error) => void;
}

/**
 * Accepts, declines or cancels an appointment, wherever it shows: in a list, by itself or in the chat.
 * One change at a time for each appointment, on whichever of them it was pressed. `final` as in `useChange`.
 */
export function useAppointmentChange(id: number, final?: string) {
  const { mutate, isPending } = useChange({
    about: ['appointment-change', id],
    final,
    mutationFn: ({ kind }: { kind: Kind } & Then) => CHANGES[kind].send(id),
    onSuccess: (_, { kind, onDone }) => {
      const { status } = CHANGES[kind];
      const changed = (one?: object) => one && { ...one, status };
      void changeCached({ queryKey: appointmentKey(id) }, changed, 'ended');
      // Who has answered or cancelled it is not looking for another time.
      forget(id);
      onDone?.();
    },
    onError: (error, { onFailed = tellFailure }) => onFailed(error),
    onSettled: (_, error) => {
      // After a failure, too: the other side may have been quicker.
      const isRead = readSoon(appointmentKey(id), sessionKeys.appointments()).then(noteAnswer);
      // A row waits in its place until then, or a second tap would cancel the next appointment.
      return final || error ? undefined : isRead;
    },
  });
  return {
    change: (kind: Kind, then: Then = {}) => mutate({ kind, ...then }),
    isBusy: isPending,
  };
}
