import { StackActions } from '@react-navigation/native';
import { useEffect } from 'react';
import { isProviderEdition } from '../../core/config/editions';
import { readableTimeDateString } from '../../core/dates/dates';
import { queryClient } from '../../core/http/queryClient';
import { isInSession } from '../../core/navigation/inSession';
import { navigate, navigationRef } from '../../core/navigation/navigationRef';
import { keptDrafts, useDraft } from '../../core/session/keptDrafts';
import type { Appointment, BookingParties } from '../records';
import { type Filter, sessionKeys } from '../sessionApi';

// Remembers appointments that were cancelled to be moved, until a new time stands or the user has read
// that there is none: leaving the booking of the new time would leave them without one, unawares.

interface GivenUp {
  old: Appointment;
  /** The server has said so. Until then it may still stand. */
  isCertain: boolean;
  /** When the two meet anyway: none of these is the new time. */
  others: number[];
}

const ALL = 'all';
const kept = keptDrafts<GivenUp[]>('given-up-appointments', () => false);
const change = (next: (all: GivenUp[]) => GivenUp[]) =>
  void kept.restore().then(() => kept.change(ALL, next(kept.of(ALL) ?? [])));

/** With whom the viewer has an appointment. */
export const otherOf = ({ User, Provider }: Appointment) => (isProviderEdition ? User : Provider);

const isWith = ({ serviceID, providerID, userID }: BookingParties, one: Appointment) =>
  one.service_id === serviceID && otherOf(one)?.id === (isProviderEdition ? userID : providerID);

const another = ({ id, User, Provider, service_id }: Appointment) => ({
  userID: User?.id,
  providerID: Provider?.id,
  serviceID: service_id,
  // The server lets only clients name what they replace.
  ref_id: isProviderEdition ? undefined : id,
});

const stands = ({ status }: Appointment) => status === 'pending' || status === 'accepted';

/** Said before the server is asked: the app may be closed before it has answered. */
export function giveUp(old: Appointment, isCertain = false): void {
  const others = queryClient
    .getQueriesData<Appointment[]>({ queryKey: sessionKeys.appointments() })
    .flatMap(([, rows]) => rows ?? [])
    .filter((one) => one.id !== old.id && stands(one) && isWith(another(old), one))
    .map(({ time }) => Date.parse(time));
  change((all) => [{ old, isCertain, others }, ...all.filter((one) => one.old.id !== old.id)]);
}

/** It stands after all, or its user has read that it does not. */
export const forget = (id: number): void => change((all) => all.filter(({ old }) => old.id !== id));

/** A new time stands, in the place of one of them alone. */
export function settle(booked: BookingParties & { date: string; ref_id?: number }): void {
  change((all) => {
    const settled =
      all.find(({ old }) => old.id === booked.ref_id) ?? all.find(({ old }) => isWith(booked, old));
    return all
      .filter((one) => one !== settled)
      .map((one) => ({ ...one, others: [...one.others, Date.parse(booked.date)] }));
  });
}

/** The appointment that these two have given up last, and that nothing has replaced yet. */
export const useGivenUpBy = (parties: BookingParties): Appointment | undefined =>
  useDraft(kept, ALL)?.find(({ old, isCertain }) => isCertain && isWith(parties, old))?.old;

/** The same for a list, which also tells what became of it elsewhere. */
export function useGivenUpIn(
  rows: Appointment[] | undefined,
  { serviceId, userId }: Filter,
): Appointment | undefined {
  const all = useDraft(kept, ALL) ?? [];
  const newTimeFor = ({ old, others }: GivenUp) =>
    rows?.find(
      (one) =>
        one.id !== old.id &&
        stands(one) &&
        isWith(another(old), one) &&
        !others.includes(Date.parse(one.time)),
    );
  const settled = all.find(newTimeFor);
  const date = settled && newTimeFor(settled)?.time;
  useEffect(() => {
    if (settled && date) settle({ ...another(settled.old), ref_id: settled.old.id, date });
  }, [settled, date]);

  const isGone = ({ old }: GivenUp) =>
    rows !== undefined &&
    !rows.some((one) => one.id === old.id && stands(one)) &&
    // What is past has left the list by itself.
    Date.parse(old.time) > Date.now();
  return all.find(
    (one) =>
      one !== settled &&
      (one.isCertain || isGone(one)) &&
      // Among the appointments of others a new time would not stand.
      (serviceId === 0 || serviceId === one.old.service_id) &&
      (userId === undefined || userId === one.old.User?.id),
  )?.old;
}

export function givenUpText(old: Appointment): string {
  const name = otherOf(old)?.name;
  return `Your appointment${name ? ` with ${name}` : ''} on ${readableTimeDateString(old.time)} is cancelled, and there is no new time yet.`;
}

/** Opens the booking of another time for an appointment that has been given up. */
export const bookAnew = (old: Appointment) => navigate('ScheduleAppointment', another(old));

/**
 * The same after an answer. By then the user may be booking with somebody else, and that screen must
 * not turn into this one.
 */
export function bookAnewOnTop(old: Appointment): void {
  if (!navigationRef.isReady() || isInSession()) return;
  navigationRef.dispatch(StackActions.push('ScheduleAppointment', another(old)));
}
