import { isProviderEdition } from '../../core/config/editions';
import { readableTimeDateString } from '../../core/dates/dates';
import { navigate } from '../../core/navigation/navigationRef';
import { keptDrafts, useDraft } from '../../core/session/keptDrafts';
import type { Appointment, BookingParties } from '../records';

// Remembers appointments that were cancelled to be moved, until a new time is booked or the user has read
// that there is none: leaving the booking of the new time would leave them without one, unawares.

const ALL = 'all';
const kept = keptDrafts<Appointment[]>('appointments-without-new-time', () => false);
const change = (next: (all: Appointment[]) => Appointment[]) =>
  void kept.restore().then(() => kept.change(ALL, next(kept.of(ALL) ?? [])));

/** With whom the viewer has an appointment. */
export const otherOf = ({ User, Provider }: Appointment) => (isProviderEdition ? User : Provider);

const isWith = ({ serviceID, providerID, userID }: BookingParties, one: Appointment) =>
  one.service_id === serviceID && otherOf(one)?.id === (isProviderEdition ? userID : providerID);

/** Once the server has cancelled it. */
export const giveUp = (old: Appointment): void => change((all) => [old, ...all]);

/** Its user has read that there is no new time. */
export const forget = (id: number): void => change((all) => all.filter((one) => one.id !== id));

/** A new time is booked, in the place of one of them alone. */
export const settle = (booked: BookingParties): void =>
  change((all) => {
    const settled = all.find((one) => isWith(booked, one));
    return all.filter((one) => one !== settled);
  });

/** What was given up last and has no new time yet: of all, or of those who are about to book. */
export const useGivenUp = (parties?: BookingParties): Appointment | undefined =>
  useDraft(kept, ALL)?.find((one) => !parties || isWith(parties, one));

/** Nothing of a new time: one may stand that the other side suggests, or whose answer got lost. */
export function givenUpText(old: Appointment): string {
  const name = otherOf(old)?.name;
  return `Your appointment${name ? ` with ${name}` : ''} on ${readableTimeDateString(old.time)} is cancelled.`;
}

/** Opens the booking of another time for an appointment that has been given up. */
export const bookAnew = ({ id, User, Provider, service_id }: Appointment) =>
  navigate('ScheduleAppointment', {
    userID: User?.id,
    providerID: Provider?.id,
    serviceID: service_id,
    // The server lets only clients name what they replace.
    ref_id: isProviderEdition ? undefined : id,
  });
