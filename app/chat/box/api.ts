import { isProviderEdition } from '../../core/config/editions';
import { call } from '../../core/http/call';
import { path } from '../../core/http/path';
import { flag, maybe, number, type Read, record, text } from '../../core/kinds';

const quota = record({
  monthly_total: number,
  monthly_taken: number,
  total: number,
  taken: number,
});
export type Quota = Read<typeof quota>;

/** The state of a client's plan for one service. */
export const allotmentRecord = record({
  active: flag,
  service: record({ id: number, name: text, display_name: text }),
  serviceId: number,
  is_extendable: flag,
  /** Sessions left; a plan for one kind may lack the other. */
  chatSession: maybe(number),
  videoSession: maybe(number),
  chat_session: quota,
  video_session: quota,
  /** Bought from the expert directly. */
  is_provider_plan: flag,
  is_provider_inactive: flag,
  provider: maybe(record({ id: number, name: text })),
  quelmo_plan_link: text,
  provider_plan_link: text,
  planEnd: maybe(text),
  order_type: maybe(text),
  /** Where an employer takes requests for more sessions. */
  form_link: text,
  session_request_enabled: flag,
  pending_request: flag,
  chat_session_active: flag,
  allowSwitch: flag,
});
export type Allotment = Read<typeof allotmentRecord>;

/** Experts ask for the plan of a client, clients for their own. */
export const allotmentKey = (serviceId: number | undefined, clientId: number | undefined) =>
  isProviderEdition ? ['allotment', serviceId, clientId] : ['allotment', serviceId];

export const getAllotment = async (serviceId: number, userId?: number) =>
  allotmentRecord(
    await call(
      userId === undefined
        ? path`/allotment/service/${serviceId}`
        : path`/allotment/service/${serviceId}/user/${userId}`,
      { failure: 'something went wrong' },
    ),
  );
