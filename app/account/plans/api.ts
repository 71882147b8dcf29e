import { call } from '../../core/http/call';
import { path } from '../../core/http/path';

/** Asks for more time on the order behind a service. */
export const setExtenstion = (serviceId: number) =>
  call<{ message?: string } | null>(path`/order/extension/service/${serviceId}`, {
    method: 'PATCH',
    failure: 'somehting went wrong',
  });
