import { arrive, isGone } from '../../../core/http/arrive';
import { call, post } from '../../../core/http/call';
import { listOf } from '../../../core/http/listOf';
import type { Page } from '../../../core/http/pages';
import { path, query } from '../../../core/http/path';
import type { SessionRow } from '../../../sessions';

export const hubKeys = {
  services: (userId: number) => ['client-services', userId],
  profile: (userId: number, serviceId?: number) => ['user-details', userId, serviceId],
  sessions: (serviceId: number, userId: number) => ['non-upcoming-sessions', serviceId, userId],
  statistics: (userId: number, serviceId: number) => ['user-stats', userId, serviceId],
};

const FAILED = 'Something went wrong';

export interface ClientService {
  id: number;
  display_name?: string | null;
  service_name: string;
}

/** A client in one service. Any part of it may be missing. */
export interface ClientProfile {
  user?: {
    id: number;
    name?: string | null;
    img?: string | null;
    gender?: string | null;
    /** In this service. */
    hasActiveOrder?: boolean;
  } | null;
  service?: { pathway_allowed?: boolean; prescription_allowed?: boolean } | null;
  /** What the client asked for. */
  service_preference?: {
    specialization?: { name: string }[] | null;
    language_name?: string | null;
    country_name?: string | null;
  } | null;
  /** In dollars, for one session. */
  session_cost?: { chat?: number | string | null; video?: number | string | null } | null;
}

/** In which services the signed-in expert cares for a client. */
export async function getClientServices(userId: number): Promise<ClientService[]> {
  const answer = await call<{ data?: ClientService[] | null }>(
    path`/pathway/provider/clients/${userId}/services`,
    { failure: 'Failed to fetch client services' },
  );
  return listOf(answer?.data, 'id');
}

export async function get_user_profile(userId: number, serviceId: number): Promise<ClientProfile> {
  const profile = await call<ClientProfile>(path`/user/${userId}/profile/service/${serviceId}`, {
    failure: FAILED,
  });
  if (!profile) throw new Error(FAILED);
  return profile;
}

export const requestClientFeedback = (user_id: number, service_id: number) =>
  post('/provider/request-client-feedback', { user_id, service_id }, FAILED);

/** Ends the care of a client in a service. Who is asked again, after a lost answer, finds it ended. */
export const drop_client = (user_id: number, service_id: number) =>
  arrive(
    () => post('/provider/unallocate-client', { user_id, service_id }, FAILED),
    () => isGone(get_user_profile(user_id, service_id)),
  );

const PAGE = 20;

/** A client's sessions in a service, as the server has them. Pages count from 0. */
export async function getNonUpcomingSessions(
  page: number,
  service_id: number,
  user_id: number,
): Promise<Page<SessionRow>> {
  const answer = await call<SessionRow[]>(
    `/session${query({ page, limit: PAGE, service_id, user_id })}`,
    { failure: 'something went wrong' },
  );
  return { rows: listOf(answer, 'id'), isLast: !Array.isArray(answer) || answer.length < PAGE };
}

/** The address of a page that shows how a client is getting on. */
export async function getUserStatLink(user_id: number, service_id: number) {
  const failure = 'Request to server failed';
  const answer = await post<{
    status?: boolean;
    data?: { link?: string } | null;
    message?: string;
  }>('/chat/user-stats', { user_id, service_id }, failure);
  const link = answer?.data?.link;
  if (answer?.status !== true || !link) throw new Error(answer?.message || failure);
  return { link };
}
