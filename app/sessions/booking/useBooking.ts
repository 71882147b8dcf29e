/*
 * Keeps the user's choices and derives from them what can be booked. Day and zone select the
 * query, its answer becomes `slots`, the remembered name finds `chosen` among them, and `booking`
 * exists only while both time and kind are on offer.
 */
import { useQuery } from '@tanstack/react-query';
import { useMemo, useState } from 'react';
import { type Day, today } from '../../core/dates/day';
import { momentIn, timezone } from '../../core/dates/zones';
import { useClock } from '../../ui/useClock';
import { appointmentKeys, fetchSlots } from '../appointmentApi';
import type { BookingParties } from '../records';
import { hasBegun, isOffered, type Kind, kindFor, nameOf, slotsOf } from './slots';

/** What is chosen on the way to an appointment, and what there is to choose from. */
export function useBooking({ userID, providerID, serviceID }: BookingParties) {
  const [zone, setZone] = useState(timezone);
  const [day, setDay] = useState(today);
  // The slot's name, not its instant: after a change of zone "09:00" stays chosen if the new list
  // has it.
  const [time, setTime] = useState<string>();
  const [wish, setWish] = useState<Kind>();
  const now = useClock(Date.now);

  const parties = { userID, providerID, serviceID };
  const query = useQuery({
    queryKey: appointmentKeys.slots(day, zone, parties),
    queryFn: () => fetchSlots(parties, momentIn(zone, day).toISOString()),
    retry: false,
  });
  const offer = query.data;
  // The clock is left out of the dependencies, so a tick does not rebuild the slots; `isOver` is
  // added afterwards.
  const slots = useMemo(
    () =>
      slotsOf(offer?.timeslots ?? [], day, zone).map((slot) => ({ ...slot, name: nameOf(slot) })),
    [offer, day, zone],
  );
  const kind = offer && kindFor(wish, offer);
  // A time that begins while the screen is open drops out here, and `booking` with it.
  const chosen = slots.find((slot) => slot.name === time && !hasBegun(slot, now));

  return {
    zone,
    setZone,
    day,
    // Another day clears the time but keeps the wish for a kind.
    chooseDay: (next: Day) => {
      setDay(next);
      setTime(undefined);
    },
    query,
    slots: slots.map((slot) => ({ ...slot, isOver: hasBegun(slot, now) })),
    chosen,
    chooseTime: setTime,
    kind,
    chooseKind: setWish,
    /** What there is to continue with: only what is on offer now. */
    booking:
      chosen && kind && isOffered(kind, offer) ? { date: chosen.instant, type: kind } : undefined,
  };
}
