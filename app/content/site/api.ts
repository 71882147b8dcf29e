import { call } from '../../core/http/call';

/** A token that signs the user in to the content sites, once. */
export async function fetchCode(): Promise<{ token: string; home?: string }> {
  const failure = 'Something failed';
  const answer = await call<{ token?: string; home?: string }>('/user/home', { failure });
  if (!answer?.token) throw new Error(failure);
  return { ...answer, token: answer.token };
}
