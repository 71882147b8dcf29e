import { ask, call, post } from '../../../core/http/call';
import { type Page, pageOrNone } from '../../../core/http/pages';
import { path, query } from '../../../core/http/path';
import { takeAway } from '../../../core/http/takeAway';
import { figure, flag, list, maybe, number, type Read, record, text } from '../../../core/kinds';
import { type SessionRow, sessionRow } from '../../../sessions';

export const hubKeys = {
  services: (userId: number) => ['client-services', userId],
  profile: (userId: number, serviceId?: number) => ['user-details', userId, serviceId],
  sessions: (serviceId: number, userId: number) => ['non-upcoming-sessions', serviceId, userId],
  statistics: (userId: number, serviceId: number) => ['user-stats', userId, serviceId],
};

const FAILED = 'Something went wrong';

const clientServices = record({
  data: list(record({ id: number, display_name: text, service_name: text }), 'id'),
});
export type ClientServices = Read<typeof clientServices>['data'];

/** A client in one service. */
const clientProfile = record({
  user: record({
    id: maybe(number),
    name: text,
    img: text,
    gender: text,
    /** In this service. */
    hasActiveOrder: flag,
  }),
  service: record({ pathway_allowed: flag, prescription_allowed: flag }),
  /** What the client asked for. */
  service_preference: maybe(
    record({
      specialization: list(record({ name: text }), 'name'),
      language_name: text,
      country_name: text,
    }),
  ),
  /** In dollars, for one session. */
  session_cost: record({ chat: figure, video: figure }),
});
export type ClientProfile = Read<typeof clientProfile>;

/** In which services the signed-in expert cares for a client. */
export const getClientServices = async (userId: number): Promise<ClientServices> =>
  clientServices(
    await call(path`/pathway/provider/clients/${userId}/services`, {
      failure: 'Failed to fetch client services',
    }),
  ).data;

export const get_user_profile = async (userId: number, serviceId: number) =>
  clientProfile(
    await call(path`/user/${userId}/profile/service/${serviceId}`, { failure: FAILED }),
  );

export const requestClientFeedback = (user_id: number, service_id: number) =>
  post('/provider/request-client-feedback', { user_id, service_id }, FAILED);

/** Ends the care of a client in a service. */
export const drop_client = (user_id: number, service_id: number) =>
  takeAway(() => post('/provider/unallocate-client', { user_id, service_id }, FAILED));

const PAGE = 20;

/** A client's sessions in a service, as the server has them. Pages count from 0. */
export const getNonUpcomingSessions = (
  page: number,
  service_id: number,
  user_id: number,
): Promise<Page<SessionRow>> =>
  pageOrNone(
    sessionRow,
    'id',
    call(`/session${query({ page, limit: PAGE, service_id, user_id })}`, {
      failure: 'something went wrong',
    }),
    PAGE,
  );

const statistics = record({ status: flag, data: record({ link: text }), message: text });
/** The address of a page that shows how a client is getting on. */
export async function getUserStatLink(user_id: number, service_id: number) {
  const failure = 'Request to server failed';
  const answer = await ask('/chat/user-stats', { user_id, service_id }, failure);
  const { status, data, message } = statistics.read(answer) ?? statistics.otherwise();
  if (!status || !data.link) throw new Error(message || failure);
  return data;
}
