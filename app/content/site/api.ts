import { call } from '../../core/http/call';
import { whole } from '../../core/http/whole';
import { maybe, record, text } from '../../core/kinds';

const entrance = record({ token: text, home: maybe(text) });
/** A token that signs the user in to the content sites, once. */
export async function fetchCode(): Promise<{ token: string; home?: string }> {
  const failure = 'Something failed';
  const answer = entrance.read(await call('/user/home', { failure }));
  whole(answer?.token, failure);
  return whole(answer);
}
