import { call } from '../../core/http/call';
import { filled, needed, record } from '../../core/kinds';

const failure = 'Something went wrong!';
const entrance = needed(record({ token: needed(filled, failure) }), failure);
/** Signs the user in to the platform's tools, once. */
export const getPlatformToken = async (): Promise<{ token: string }> =>
  entrance(await call('/user/user-info/token', { failure }));
