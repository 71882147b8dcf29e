import { call, post, tell } from '../core/http/call';
import { orNone } from '../core/http/orNone';
import { type Page, pageOrNone } from '../core/http/pages';
import { path, query } from '../core/http/path';
import { list, maybe, number, type Read, record, text } from '../core/kinds';
import {
  type Appointment,
  appointment,
  type DisputeEntry,
  disputeEntry,
  type Session,
  type SessionCounters,
  type SessionRow,
  type SessionState,
  type SessionType,
  sessionCounters,
  sessionRow,
  wholeSession,
} from './records';

export const sessionKeys = {
  session: (id: number, type: SessionType) => ['Session', id, type],
  dispute: (id: number, type: SessionType) => [`Dispute${type}${id}`],
  ownRating: (providerId: number) => [`ProviderRating${providerId}`],
  /** 0 stands for all services. The bar of the sessions screen and the statistics share it. */
  stats: (serviceId: number, userId?: number) =>
    userId === undefined ? ['stats', serviceId] : ['stats', serviceId, userId],
  services: () => ['sessions', 'services'],
  allRows: () => ['sessions', 'rows'],
  rows: (filter: RowFilter) => [...sessionKeys.allRows(), filter],
  /** Those of all filters. */
  appointments: () => ['sessions', 'appointments'],
  appointmentsOf: ({ serviceId, userId }: Filter) => [
    ...sessionKeys.appointments(),
    serviceId,
    userId,
  ],
};

const failure = "Oops! That wasn't supposed to happen";

async function sessionAt(id: number, type: SessionType, otherwise: string): Promise<Session> {
  const answer = await call(path`/session/${type}/${id}`, { failure: otherwise });
  // The screens go by the type that they were opened with.
  return { ...wholeSession(answer), type };
}
/** For the screens of one session. */
export const getSession = (id: number, type: SessionType) => sessionAt(id, type, failure);
/** For the expert's notes of a session. */
export const getSessionById = (id: number, type: SessionType) =>
  sessionAt(id, type, 'Something went wrong');

/** 0 counts the sessions of all services. An expert names the client. */
export const getSesssionStats = (serviceId: number, userId?: number): Promise<SessionCounters> =>
  orNone(
    sessionCounters,
    call(`/session/stats${query({ serviceId, userId })}`, {
      failure: 'somehting went wrong',
    }),
  );

export interface Filter {
  /** 0 for all services. */
  serviceId: number;
  /** The client whose sessions an expert looks at. */
  userId?: number;
}
export interface RowFilter extends Filter {
  /** Left out for sessions of every state. */
  state?: Extract<SessionState, 'pending' | 'valid' | 'invalid'>;
}
const ROWS_PAGE = 20;

/** Pages count from 0. */
export const getSessions = (
  { serviceId, state, userId }: RowFilter,
  page: number,
): Promise<Page<SessionRow>> =>
  pageOrNone(
    sessionRow,
    'id',
    call(
      `/session${query({ page, limit: ROWS_PAGE, service_id: serviceId, state, user_id: userId })}`,
    ),
    ROWS_PAGE,
  );

const appointments = list(appointment, 'id');
/** What is still to come. Only an expert names a client. */
export const getAppointments = ({ serviceId, userId }: Filter): Promise<Appointment[]> =>
  orNone(
    appointments,
    call(
      userId === undefined
        ? path`/appointment/service/${serviceId}`
        : path`/appointment/service/${serviceId}/user/${userId}`,
    ),
  );

const services = list(record({ id: number, service_name: text }), 'id');
/** The services in which the signed-in person has sessions. */
export const getSessionServices = async () =>
  services(await call('/session/services', { failure }));

const ownRating = record({ rating: maybe(record({ rating: number, comments: text })) });
export type OwnRating = NonNullable<Read<typeof ownRating>['rating']>;
/** The signed-in client's rating of an expert; null as long as there is none. */
export const getProviderRating = async (providerId: number): Promise<OwnRating | null> =>
  ownRating.read(await call(path`/provider/${providerId}/rating`, { failure }))?.rating ?? null;

export const updateSessionRating = (
  id: number,
  type: SessionType,
  rating: number,
  comment: string,
) => post(path`/session/${type}/${id}/feedback`, { rating, comment }, failure);

export const sendProviderFeedback = (
  providerId: number,
  service_id: number,
  rating: number,
  comment: string,
) => post(path`/provider/${providerId}/feedback`, { rating, comment, service_id }, failure);

/** Whether the session took place, in the eyes of who says so. */
export const VERDICT = { notHeld: 0, held: 1 } as const;

/** A client's or an expert's verdict on a session; the server decides what follows. */
export const createDispute = (
  session_id: number,
  type: SessionType,
  comment?: string,
  state: 0 | 1 = VERDICT.notHeld,
) => post(`/session/report${query({ state })}`, { comment, session_id, type }, failure);

const disputeInfo = record({ data: list(disputeEntry, 'id') });
export const getDisputeInfo = async (id: number, type: SessionType): Promise<DisputeEntry[]> =>
  disputeInfo(await call(path`/session/report/${type}/${id}`, { failure })).data;

/** Asks the server to send the client a feedback form. */
export const sendFeedbackForm = (id: number, type: SessionType) =>
  tell(path`/session/${type}/${id}/send-feedback`, failure);
