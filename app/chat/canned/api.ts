import { call } from '../../core/http/call';
import { listOf } from '../../core/http/listOf';
import { path } from '../../core/http/path';

/** A message that an expert can send as it stands. */
export interface CannedResponse {
  id: number | string;
  name: string;
  /** A list of nodes as JSON text; the second one may lead to a screen or a page. */
  message: string;
  category: string;
}

export async function fetchCanned(serviceId: number): Promise<CannedResponse[]> {
  const answer = await call<{ canned?: CannedResponse[] }>(path`/chat/canned/${serviceId}`);
  return listOf(answer?.canned, 'id');
}
