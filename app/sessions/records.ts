/** A client or an expert, as lists and details name them. */
export interface SessionParty {
  id: number;
  /** The full name; who is addressed by the first name is addressed by its first word. */
  name: string;
  img?: string | null;
}

export type SessionType = 'video' | 'chat';

export type SessionState =
  /** Set up, not yet finished. */
  | 'created'
  | 'active'
  /** Took place and counts. */
  | 'valid'
  /** Marked as not held, and not billed. */
  | 'invalid'
  /** Entered by the expert afterwards; waits for the client's approval. */
  | 'pending'
  /** The client says that it did not take place. */
  | 'disputed'
  | 'expired'
  | 'cancelled';

/** What rows and details of a session have in common. */
interface SessionFacts {
  id: number;
  type: SessionType;
  state: SessionState;
  time?: string | null;
  /** In minutes. */
  duration?: number | null;
}

/** A session as a list shows it. Any of the three parties may be missing. */
export interface SessionRow extends SessionFacts {
  /** Lists sort by `time`, and by this where `time` is empty. */
  requested?: string | null;
  User?: SessionParty | null;
  Provider?: SessionParty | null;
  Service?: { service_name: string } | null;
  has_notes?: boolean;
  notes_count?: number;
}

/** One session whole. */
export interface Session extends SessionFacts {
  /** The call's identifier. */
  uuid?: string | null;
  active?: boolean;
  /** The server accepts no further verdict. */
  locked?: boolean;
  /** The client's, 1 to 5. */
  rating?: number | null;
  comment?: string | null;
  /** Set once the client has been sent a feedback form. */
  feedback_form?: unknown;
  /** Shown in preference to `time`. */
  scheduled_at?: string | null;
  service_id: number;
  user?: SessionParty | null;
  provider?: SessionParty | null;
  service?: { id: number; service_name: string } | null;
}

export interface SessionCounters {
  purchased: number;
  valid: number;
  disputed: number;
  pending: number;
  expired: number;
  remaining: number;
}

/** One step of what followed when a session was disputed. */
export interface DisputeEntry {
  id: number;
  /** Heads the step for experts, `title` for clients. */
  type: string;
  title: string;
  message: string;
  time: string;
}

export interface Appointment {
  id: number;
  status: 'pending' | 'accepted' | 'cancelled' | 'rejected';
  type?: 'video' | 'chat' | 'offline' | null;
  /** The start, as an instant. */
  time: string;
  /** In minutes. */
  duration?: number | null;
  /** Who proposed it; the other one accepts or declines. */
  scheduled_by?: 'client' | 'provider' | null;
  service_id: number;
  /** Of a chat appointment. */
  chat_room_id?: number | string | null;
  /** Of the session that was set up for it. */
  session_uuid?: string | null;
  User?: SessionParty | null;
  Provider?: SessionParty | null;
  Service?: { service_name: string; display_name?: string | null } | null;
}

/** The session that was set up for an appointment. */
export interface AppointmentSession {
  id: number;
  /** The video channel. */
  uuid: string;
  type: 'video' | 'chat';
  status: string;
  scheduled_at: string;
  /** In minutes; nothing while unknown. */
  duration?: number | null;
}

/** An appointment as its card in the chat shows it. */
export interface ChatAppointment {
  id: number;
  /** "pending", "accepted", "cancelled" or "rejected"; anything else counts as rejected. */
  status: string;
  scheduled_at: string | null;
  /** How long after its start an appointment counts as running. */
  session_expiration_hour?: number | null;
  scheduled_by: 'client' | 'provider';
  cancelled_by?: string | null;
  /** Of the appointment that this one replaces. */
  ref_appointment_id?: number | null;
  type?: string | null;
  user: { name: string };
  provider: { name: string };
  service: { min_session_duration: number };
  session: AppointmentSession | null;
}

/** For whom and with whom an appointment is booked; what the server knows by itself is left out. */
export interface BookingParties {
  userID?: number;
  providerID?: number;
  serviceID: number;
}

export interface AvailableSlots {
  /** The instants at which a free slot begins. */
  timeslots: string[];
  chatSessionAvailable: boolean;
  videoSessionAvailable: boolean;
}

export interface BookingPreview {
  user?: Omit<SessionParty, 'id'> | null;
  provider?: Omit<SessionParty, 'id'> | null;
  /** The duration is in minutes. */
  service?: { name: string; duration: number } | null;
}

/** A window of the week in which an expert can be booked. Only the time of day counts, in GMT. */
export interface AvailabilitySlot {
  id: number;
  start: string;
  end: string;
  /** 0 for Sunday to 6 for Saturday, in GMT. */
  start_week_day: number;
  end_week_day: number;
}

export interface DayOffEntry {
  id: number;
  start: string;
  end: string;
  /** Returns every year. */
  repeat: boolean;
}
