import { isProviderEdition } from '../../core/config/editions';
import { call } from '../../core/http/call';
import { path } from '../../core/http/path';
import { whole } from '../../core/http/whole';

export interface Quota {
  monthly_total: number;
  monthly_taken: number;
  total: number;
  taken: number;
}

/** The state of a client's plan for one service. */
export interface Allotment {
  active: boolean;
  service: { id: number; name: string; display_name: string };
  serviceId: number;
  is_extendable: boolean;
  /** Sessions left. */
  chatSession?: number;
  videoSession?: number;
  chat_session: Quota;
  video_session: Quota;
  /** Bought from the expert directly. */
  is_provider_plan: boolean;
  is_provider_inactive: boolean;
  provider?: { id: number; name: string } | null;
  quelmo_plan_link: string;
  provider_plan_link: string;
  planEnd?: string | null;
  order_type?: string;
  /** Where an employer takes requests for more sessions. */
  form_link: string;
  session_request_enabled: boolean;
  pending_request: boolean;
  chat_session_active: boolean;
  allowSwitch: boolean;
}

/** Experts ask for the plan of a client, clients for their own. */
export const allotmentKey = (serviceId: number | undefined, clientId: number | undefined) =>
  isProviderEdition ? ['allotment', serviceId, clientId] : ['allotment', serviceId];

export const getAllotment = async (serviceId: number, userId?: number) =>
  whole(
    await call<Allotment>(
      userId === undefined
        ? path`/allotment/service/${serviceId}`
        : path`/allotment/service/${serviceId}/user/${userId}`,
      { failure: 'something went wrong' },
    ),
  );
