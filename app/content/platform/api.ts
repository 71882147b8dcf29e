import { call } from '../../core/http/call';

/** Signs the user in to the platform's tools, once. */
export async function getPlatformToken(): Promise<{ token: string }> {
  const failure = 'Something went wrong!';
  const answer = await call<{ token?: string }>('/user/user-info/token', { failure });
  if (!answer?.token) throw new Error(failure);
  return { token: answer.token };
}
