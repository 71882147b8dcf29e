import { call } from '../../core/http/call';
import { path } from '../../core/http/path';
import { record, text } from '../../core/kinds';

const extension = record({ message: text });
/** Asks for more time on the order behind a service. */
export const setExtenstion = async (serviceId: number) =>
  extension.read(
    await call(path`/order/extension/service/${serviceId}`, {
      method: 'PATCH',
      failure: 'somehting went wrong',
    }),
  );
