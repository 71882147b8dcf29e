import { ask, call, post, tell } from '../core/http/call';
import { ServerError } from '../core/http/errors';
import { orNone } from '../core/http/orNone';
import { type Page, pageOrNone } from '../core/http/pages';
import { path, query } from '../core/http/path';
import { list } from '../core/kinds';
import {
  type Appointment,
  type AvailableSlots,
  appointment,
  availabilitySlot,
  availableSlots,
  type BookingParties,
  type BookingPreview,
  bookingPreview,
  chatAppointment,
  dayOff,
} from './records';

/** All that shows one appointment. Whoever changes it marks this stale. */
export const appointmentKey = (id: number) => ['appointment', id];

export const appointmentKeys = {
  detail: (id: number) => [...appointmentKey(id), 'detail'],
  /** Its card in the chat. */
  card: (id: number) => [...appointmentKey(id), 'card'],
  // The lists that the server keeps.
  current: () => ['appointments', 'current'],
  past: () => ['appointments', 'past'],
  pastPages: () => ['appointments', 'past', 'pages'],
  others: () => ['appointments', 'others'],
  allSlots: () => ['slots'],
  /** With whom is part of the key, so that nobody is offered another expert's hours. */
  slots: (date: string, zone: string, { userID, providerID, serviceID }: BookingParties) => [
    ...appointmentKeys.allSlots(),
    date,
    zone,
    { userID, providerID, serviceID },
  ],
  preview: (date: string, { userID, providerID, serviceID }: BookingParties) => [
    'booking-preview',
    date,
    { userID, providerID, serviceID },
  ],
};

/** The free slots of a day; `date` is the day's first instant in the zone that the user has chosen. */
export const fetchSlots = async (parties: BookingParties, date: string): Promise<AvailableSlots> =>
  availableSlots(await ask('/appointment/available-slots', { ...parties, date }));

export const fetchDetails = async (
  parties: BookingParties,
  date: string,
): Promise<BookingPreview> =>
  bookingPreview(await ask('/appointment/details', { ...parties, date }));

export interface Booking extends BookingParties {
  /** The instant of the slot. */
  date: string;
  type: 'chat' | 'video';
  /** The appointment that this one replaces. */
  ref_id?: number;
  call_reminder: boolean;
}
export const createAppointment = (booking: Booking) => post('/appointment/schedule', booking);

const appointments = list(appointment, 'id');
export const fetchAppointments = () => orNone(appointments, call('/appointment'));
export const fetchPastAppointments = () => orNone(appointments, call('/appointment/past'));
export const fetchOtherAppointments = () => orNone(appointments, call('/appointment/others'));

const PAST_PAGE = 20;
/** Pages count from 0. */
export const fetchPastPage = (page: number): Promise<Page<Appointment>> =>
  pageOrNone(
    appointment,
    'id',
    call(`/appointment/past${query({ page, limit: PAST_PAGE })}`, {
      failure: 'something went wrong',
    }),
    PAST_PAGE,
  );

export const fetchAppointment = async (id: number): Promise<Appointment> =>
  appointment(await call(path`/appointment/${id}`));

export const fetchSystemMessageAppointment = async (id: number) =>
  chatAppointment(await call(path`/chat/system-message/appointment/${id}`));

export const cancelAppointment = (id: number) => tell(path`/appointment/${id}/cancel`);
export const acceptAppointment = (id: number) => tell(path`/appointment/${id}/accept`);
export const rejectAppointment = (id: number) => tell(path`/appointment/${id}/reject`);

const timeslots = list(availabilitySlot, 'id');
/** What the server says of a failure here is not meant for the expert. */
export const fetchTimeslots = () =>
  orNone(
    timeslots,
    call('/appointment/timeslots').catch((error) => {
      if (!(error instanceof ServerError)) throw error;
      throw new ServerError('Something went wrong', error.statusCode, error.code);
    }),
  );

/** The times are "09:30:00" in the given zone, the days 0 for Sunday to 6 for Saturday. */
export const createTimeslots = (
  startTime: string,
  endTime: string,
  days: number[],
  timezone: string,
) => post('/appointment/timeslots', { startTime, endTime, days, timezone });

export const deleteSlot = (id: number) =>
  call(path`/appointment/timeslots/${id}`, { method: 'DELETE' });

const daysOff = list(dayOff, 'id');
export const fetchDaysOff = () => orNone(daysOff, call('/appointment/daysoff'));

export const addDayOff = (start: string, end: string, repeat: boolean) =>
  post('/appointment/daysoff', { start, end, repeat });

export const deleteDayoff = (id: number) =>
  call(path`/appointment/daysoff/${id}`, { method: 'DELETE' });
