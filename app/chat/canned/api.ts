import { call } from '../../core/http/call';
import { path } from '../../core/http/path';
import { id, list, type Read, record, text } from '../../core/kinds';

/** A message that an expert can send as it stands. */
const cannedResponse = record({
  id,
  name: text,
  /** A list of nodes as JSON text; the second one may lead to a screen or a page. */
  message: text,
  category: text,
});
export type CannedResponse = Read<typeof cannedResponse>;

const canned = record({ canned: list(cannedResponse, 'id') });
export const fetchCanned = async (serviceId: number): Promise<CannedResponse[]> =>
  canned(await call(path`/chat/canned/${serviceId}`)).canned;
