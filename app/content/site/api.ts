import { call } from '../../core/http/call';
import { filled, maybe, needed, record, text } from '../../core/kinds';

const failure = 'Something failed';
const entrance = needed(record({ token: needed(filled, failure), home: maybe(text) }), failure);
/** A token that signs the user in to the content sites, once. */
export const fetchCode = async (): Promise<{ token: string; home?: string }> =>
  entrance(await call('/user/home', { failure }));
