import {
  anything,
  between,
  flag,
  id,
  instant,
  list,
  maybe,
  number,
  oneOf,
  type Read,
  record,
  text,
} from '../core/kinds';

const partyFields = {
  /** The full name; who is addressed by the first name is addressed by its first word. */
  name: text,
  img: text,
};
/** A client or an expert, as lists and details name them. */
const party = record({ id: number, ...partyFields });
export type SessionParty = Read<typeof party>;

/** What is no video session is held by messages. */
const sessionType = oneOf('video', 'chat').or('chat');
export type SessionType = Read<typeof sessionType>;

const sessionState = maybe(
  oneOf(
    /** Set up, not yet finished. */
    'created',
    'active',
    /** Took place and counts. */
    'valid',
    /** Marked as not held, and not billed. */
    'invalid',
    /** Entered by the expert afterwards; waits for the client's approval. */
    'pending',
    /** The client says that it did not take place. */
    'disputed',
    'expired',
    'cancelled',
  ),
);
export type SessionState = Read<typeof sessionState>;

/** What rows and details of a session have in common. */
const sessionFacts = {
  id: number,
  type: sessionType,
  state: sessionState,
  time: maybe(instant),
  /** In minutes. */
  duration: maybe(number),
};

/** A session as a list shows it. Any of the three parties may be missing. */
export const sessionRow = record({
  ...sessionFacts,
  /** Lists sort by `time`, and by this where `time` is empty. */
  requested: maybe(instant),
  User: maybe(party),
  Provider: maybe(party),
  Service: maybe(record({ service_name: text })),
  has_notes: flag,
  notes_count: number,
});
export type SessionRow = Read<typeof sessionRow>;

/** One session whole. */
export const wholeSession = record({
  ...sessionFacts,
  /** The call's identifier. */
  uuid: maybe(text),
  active: flag,
  /** The server accepts no further verdict. */
  locked: flag,
  /** The client's, 1 to 5. */
  rating: maybe(number),
  comment: text,
  /** Set once the client has been sent a feedback form. */
  feedback_form: anything,
  /** Shown in preference to `time`. */
  scheduled_at: maybe(instant),
  service_id: number,
  user: maybe(party),
  provider: maybe(party),
  service: maybe(record({ id: number, service_name: text })),
});
export type Session = Read<typeof wholeSession>;

export const sessionCounters = record({
  purchased: number,
  valid: number,
  disputed: number,
  pending: number,
  expired: number,
  remaining: maybe(number),
});
export type SessionCounters = Read<typeof sessionCounters>;

/** One step of what followed when a session was disputed. */
export const disputeEntry = record({
  id: number,
  /** Heads the step for experts, `title` for clients. */
  type: text,
  title: text,
  message: text,
  time: text,
});
export type DisputeEntry = Read<typeof disputeEntry>;

export const appointment = record({
  id: number,
  status: maybe(oneOf('pending', 'accepted', 'cancelled', 'rejected')),
  type: maybe(oneOf('video', 'chat', 'offline')),
  /** The start. */
  time: instant,
  /** In minutes. */
  duration: maybe(number),
  /** Who proposed it; the other one accepts or declines. */
  scheduled_by: maybe(oneOf('client', 'provider')),
  service_id: number,
  /** Of a chat appointment. */
  chat_room_id: maybe(id),
  /** Of the session that was set up for it. */
  session_uuid: maybe(text),
  User: maybe(party),
  Provider: maybe(party),
  Service: maybe(record({ service_name: text, display_name: text })),
});
export type Appointment = Read<typeof appointment>;

/** The session that was set up for an appointment. */
const appointmentSession = record({
  id: number,
  /** The video channel. */
  uuid: text,
  type: sessionType,
  status: text,
  scheduled_at: text,
  /** In minutes; nothing while unknown. */
  duration: maybe(number),
});
export type AppointmentSession = Read<typeof appointmentSession>;

/** An appointment as its card in the chat shows it. */
export const chatAppointment = record({
  id: number,
  /** "pending", "accepted", "cancelled" or "rejected"; anything else counts as rejected. */
  status: text,
  scheduled_at: text,
  /** How long after its start an appointment counts as running. */
  session_expiration_hour: maybe(number),
  scheduled_by: maybe(oneOf('client', 'provider')),
  cancelled_by: text,
  /** Of the appointment that this one replaces. */
  ref_appointment_id: maybe(number),
  type: text,
  user: record({ name: text }),
  provider: record({ name: text }),
  service: record({ min_session_duration: number }),
  session: maybe(appointmentSession),
});
export type ChatAppointment = Read<typeof chatAppointment>;

/** For whom and with whom an appointment is booked; what the server knows by itself is left out. */
export interface BookingParties {
  userID?: number;
  providerID?: number;
  serviceID: number;
}

export const availableSlots = record({
  /** The instants at which a free slot begins. */
  timeslots: list(instant),
  chatSessionAvailable: flag,
  videoSessionAvailable: flag,
});
export type AvailableSlots = Read<typeof availableSlots>;

export const bookingPreview = record({
  user: record(partyFields),
  provider: record(partyFields),
  /** The duration is in minutes. */
  service: record({ name: text, duration: number }),
});
export type BookingPreview = Read<typeof bookingPreview>;

const weekday = maybe(between(0, 6));
/** A window of the week in which an expert can be booked. Only the time of day counts, in GMT. */
export const availabilitySlot = record({
  id: number,
  start: instant,
  end: instant,
  /** 0 for Sunday to 6 for Saturday, in GMT. */
  start_week_day: weekday,
  end_week_day: weekday,
});
export type AvailabilitySlot = Read<typeof availabilitySlot>;

export const dayOff = record({
  id: number,
  start: instant,
  end: instant,
  /** Returns every year. */
  repeat: flag,
});
export type DayOffEntry = Read<typeof dayOff>;
