import { call, post } from '../core/http/call';
import { ServerError } from '../core/http/errors';
import { listOf } from '../core/http/listOf';
import type { Page } from '../core/http/pages';
import { path, query } from '../core/http/path';
import type {
  Appointment,
  AvailabilitySlot,
  AvailableSlots,
  BookingParties,
  BookingPreview,
  ChatAppointment,
  DayOffEntry,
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

/** One record that must be there: its absence is a failure, not an empty screen. */
async function one<Answer>(asked: Promise<Answer | null>): Promise<Answer> {
  const answer = await asked;
  if (answer === null) throw new Error('Something went wrong');
  return answer;
}
const list = async <Row extends { id: number }>(asked: Promise<Row[] | null>): Promise<Row[]> =>
  listOf(await asked, 'id');

/** The free slots of a day; `date` is the day's first instant in the zone that the user has chosen. */
export async function fetchSlots(parties: BookingParties, date: string): Promise<AvailableSlots> {
  const answer = await post<Partial<AvailableSlots>>('/appointment/available-slots', {
    ...parties,
    date,
  });
  return {
    timeslots: listOf(answer?.timeslots),
    chatSessionAvailable: answer?.chatSessionAvailable === true,
    videoSessionAvailable: answer?.videoSessionAvailable === true,
  };
}

export const fetchDetails = (parties: BookingParties, date: string) =>
  one(post<BookingPreview>('/appointment/details', { ...parties, date }));

export interface Booking extends BookingParties {
  /** The instant of the slot. */
  date: string;
  type: 'chat' | 'video';
  /** The appointment that this one replaces. */
  ref_id?: number;
  call_reminder: boolean;
}
export const createAppointment = (booking: Booking) => post('/appointment/schedule', booking);

export const fetchAppointments = () => list(call<Appointment[]>('/appointment'));
export const fetchPastAppointments = () => list(call<Appointment[]>('/appointment/past'));
export const fetchOtherAppointments = () => list(call<Appointment[]>('/appointment/others'));

const PAST_PAGE = 20;
/** Pages count from 0. */
export async function fetchPastPage(page: number): Promise<Page<Appointment>> {
  const answer = await call<Appointment[]>(
    `/appointment/past${query({ page, limit: PAST_PAGE })}`,
    { failure: 'something went wrong' },
  );
  return { rows: listOf(answer, 'id'), isLast: (answer?.length ?? 0) < PAST_PAGE };
}

export const fetchAppointment = (id: number) => one(call<Appointment>(path`/appointment/${id}`));

export const fetchSystemMessageAppointment = (id: number) =>
  call<ChatAppointment>(path`/chat/system-message/appointment/${id}`);

export const cancelAppointment = (id: number) => call(path`/appointment/${id}/cancel`);
export const acceptAppointment = (id: number) => call(path`/appointment/${id}/accept`);
export const rejectAppointment = (id: number) => call(path`/appointment/${id}/reject`);

/** What the server says of a failure here is not meant for the expert. */
export const fetchTimeslots = () =>
  list(call<AvailabilitySlot[]>('/appointment/timeslots')).catch((error) => {
    if (!(error instanceof ServerError)) throw error;
    throw new ServerError('Something went wrong', error.statusCode, error.code);
  });

/** The times are "09:30:00" in the given zone, the days 0 for Sunday to 6 for Saturday. */
export const createTimeslots = (
  startTime: string,
  endTime: string,
  days: number[],
  timezone: string,
) => post('/appointment/timeslots', { startTime, endTime, days, timezone });

export const deleteSlot = (id: number) =>
  call(path`/appointment/timeslots/${id}`, { method: 'DELETE' });

export const fetchDaysOff = () => list(call<DayOffEntry[]>('/appointment/daysoff'));

export const addDayOff = (start: string, end: string, repeat: boolean) =>
  post('/appointment/daysoff', { start, end, repeat });

export const deleteDayoff = (id: number) =>
  call(path`/appointment/daysoff/${id}`, { method: 'DELETE' });
