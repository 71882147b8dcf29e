import { call } from '../../core/http/call';

/** A token that signs the user in to the content sites, once. */
export const fetchCode = () =>
  call<{ token: string; home: string }>('/user/home', { failure: 'Something failed' });
