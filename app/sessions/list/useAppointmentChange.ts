import { useIsMutating, useMutation, useQueryClient } from '@tanstack/react-query';
import { isProviderEdition } from '../../core/config/editions';
import { arrive } from '../../core/http/arrive';
import { messageOf, ServerError } from '../../core/http/errors';
import { navigate } from '../../core/navigation/navigationRef';
import { showSnackbar } from '../../ui/snackbar';
import {
  acceptAppointment,
  appointmentKey,
  cancelAppointment,
  fetchAppointment,
  rejectAppointment,
} from '../appointmentApi';
import type { Appointment } from '../records';
import { sessionKeys } from '../sessionApi';
import type { Action } from './actions';

const CHANGES = {
  Cancel: { send: cancelAppointment, status: 'cancelled' },
  Reschedule: { send: cancelAppointment, status: 'cancelled' },
  Accept: {
    send: acceptAppointment,
    status: 'accepted',
    told: 'Appointment accepted successfully.',
  },
  Decline: {
    send: rejectAppointment,
    status: 'rejected',
    told: 'Appointment declined successfully.',
  },
} as const satisfies Partial<Record<Action, object>>;
export type Change = keyof typeof CHANGES;

const send = (change: Change, id: number) =>
  arrive(
    () => CHANGES[change].send(id),
    async () => (await fetchAppointment(id)).status === CHANGES[change].status,
  );

/** Opens the booking of another time for an appointment that has been given up. */
export function bookAnew({ id, User, Provider, service_id }: Appointment): void {
  navigate('ScheduleAppointment', {
    userID: User?.id,
    providerID: Provider?.id,
    serviceID: service_id,
    // The server lets only clients name what they replace.
    ref_id: isProviderEdition ? undefined : id,
  });
}

/**
 * Sends what somebody decides about an appointment of the list. One at a time for each appointment:
 * what runs is known by its id, however often its row is drawn anew meanwhile.
 */
export function useAppointmentChange(
  appointment: Appointment,
  onGivenUp: (appointment: Appointment) => void,
) {
  const { id, User, Provider } = appointment;
  const queries = useQueryClient();
  const mutationKey = ['appointment-change', id];
  const readAgain = () => {
    void queries.invalidateQueries({ queryKey: sessionKeys.appointments() });
    void queries.invalidateQueries({ queryKey: appointmentKey(id) });
  };
  const { mutate } = useMutation({
    mutationKey,
    mutationFn: (change: Change) => send(change, id),
    onSuccess: (_, change) => {
      const { status, ...rest } = CHANGES[change];
      if ('told' in rest) showSnackbar(rest.told);
      // The row must not offer what is done until the list has been read again.
      queries.setQueriesData<Appointment[]>({ queryKey: sessionKeys.appointments() }, (rows) =>
        rows?.map((one) => (one.id === id ? { ...one, status } : one)),
      );
      readAgain();
      if (change !== 'Reschedule') return;
      onGivenUp(appointment);
      // Wherever the user is by now: the old appointment is gone.
      bookAnew(appointment);
    },
    onError: (error, change) => {
      showSnackbar(messageOf(error));
      // The other side may have been quicker.
      readAgain();
      // Nobody knows yet whether it has been cancelled.
      if (change === 'Reschedule' && !(error instanceof ServerError)) onGivenUp(appointment);
    },
  });
  const change = (wanted: Change) => {
    if (queries.isMutating({ mutationKey }) > 0) return;
    // Nobody could be booked in its place.
    if (wanted === 'Reschedule' && !(isProviderEdition ? User : Provider)) {
      return showSnackbar('Something went wrong');
    }
    mutate(wanted);
  };
  return { change, isBusy: useIsMutating({ mutationKey }) > 0 };
}
