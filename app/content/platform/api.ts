import { call } from '../../core/http/call';

/** Signs the user in to the platform's tools, once. */
export const getPlatformToken = () =>
  call<{ token: string }>('/user/user-info/token', { failure: 'Something went wrong!' });
