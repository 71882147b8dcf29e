import { call } from '../../core/http/call';
import { whole } from '../../core/http/whole';
import { record, text } from '../../core/kinds';

const entrance = record({ token: text });
/** Signs the user in to the platform's tools, once. */
export async function getPlatformToken(): Promise<{ token: string }> {
  const failure = 'Something went wrong!';
  const answer = entrance.read(await call('/user/user-info/token', { failure }));
  return { token: whole(answer?.token, failure) };
}
