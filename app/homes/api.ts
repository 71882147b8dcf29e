import { call } from '../core/http/call';
import { path, query } from '../core/http/path';
import { device } from '../core/platform/device';
import type { CorporateInfo, UserUpdate } from './types';

/** What goes on right now, of one service or of all. Query key: ["user-updates", service]. */
export const getUpdates = (service_id?: number) =>
  call<{ updates?: UserUpdate[] }>(`/user/updates${service_id ? query({ service_id }) : ''}`);

/** The organisation that the user came by, if any. Query key: ["CORPORATE_INFO"]. */
export const getCorporateInfo = () =>
  call<{ data?: CorporateInfo }>('/homescreen/homepage/getcorporate-info', {
    failure: 'Corporate info request failed',
  });

/** Each edition has quotes of its own. A day without one is no failure. */
export const getQuote = () =>
  call<{ Quote?: string }>(path`/homescreen/homepage/getquote/${device.displayName()}`).catch(
    () => null,
  );
