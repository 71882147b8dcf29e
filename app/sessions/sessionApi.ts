import { call, post } from '../core/http/call';
import { listOf } from '../core/http/listOf';
import type { Page } from '../core/http/pages';
import { path, query } from '../core/http/path';
import type {
  Appointment,
  DisputeEntry,
  Session,
  SessionCounters,
  SessionRow,
  SessionState,
  SessionType,
} from './records';

export const sessionKeys = {
  session: (id: number, type: SessionType) => ['Session', id, type],
  dispute: (id: number, type: SessionType) => [`Dispute${type}${id}`],
  ownRating: (providerId: number) => [`ProviderRating${providerId}`],
  /** 0 stands for all services. The bar of the sessions screen and the statistics share it. */
  stats: (serviceId: number, userId?: number) =>
    userId === undefined ? ['stats', serviceId] : ['stats', serviceId, userId],
  services: () => ['sessions', 'services'],
  rows: (filter: RowFilter) => ['sessions', 'rows', filter],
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
  const answer = await call<Session>(path`/session/${type}/${id}`, { failure: otherwise });
  if (!answer) throw new Error(otherwise);
  // The screens go by the type that they were opened with.
  return { ...answer, type };
}
/** For the screens of one session. */
export const getSession = (id: number, type: SessionType) => sessionAt(id, type, failure);
/** For the expert's notes of a session. */
export const getSessionById = (id: number, type: SessionType) =>
  sessionAt(id, type, 'Something went wrong');

/** 0 counts the sessions of all services. An expert names the client. */
export async function getSesssionStats(
  serviceId: number,
  userId?: number,
): Promise<SessionCounters> {
  const wrong = 'somehting went wrong';
  const counters = await call<SessionCounters>(`/session/stats${query({ serviceId, userId })}`, {
    failure: wrong,
  });
  if (!counters) throw new Error(wrong);
  return counters;
}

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
export async function getSessions(
  { serviceId, state, userId }: RowFilter,
  page: number,
): Promise<Page<SessionRow>> {
  const answer = await call<SessionRow[]>(
    `/session${query({ page, limit: ROWS_PAGE, service_id: serviceId, state, user_id: userId })}`,
  );
  return { rows: listOf(answer, 'id'), isLast: (answer?.length ?? 0) < ROWS_PAGE };
}

/** What is still to come. Only an expert names a client. */
export const getAppointments = async ({ serviceId, userId }: Filter) =>
  listOf(
    await call<Appointment[]>(
      userId === undefined
        ? path`/appointment/service/${serviceId}`
        : path`/appointment/service/${serviceId}/user/${userId}`,
    ),
    'id',
  );

/** The services in which the signed-in person has sessions. */
export const getSessionServices = async () =>
  listOf(
    await call<{ id: number; service_name: string }[]>('/session/services', { failure }),
    'id',
  );

/** The signed-in client's rating of an expert; null as long as there is none. */
export async function getProviderRating(
  providerId: number,
): Promise<{ rating: number; comments: string } | null> {
  const answer = await call<{ rating: { rating: number; comments?: string | null } | null }>(
    path`/provider/${providerId}/rating`,
    { failure },
  );
  const rating = answer?.rating;
  return rating ? { rating: rating.rating, comments: rating.comments ?? '' } : null;
}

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

export async function getDisputeInfo(id: number, type: SessionType): Promise<DisputeEntry[]> {
  const answer = await call<{ data?: DisputeEntry[] | null }>(path`/session/report/${type}/${id}`, {
    failure,
  });
  return listOf(answer?.data, 'id');
}

/** Asks the server to send the client a feedback form. */
export const sendFeedbackForm = (id: number, type: SessionType) =>
  call(path`/session/${type}/${id}/send-feedback`, { failure });
