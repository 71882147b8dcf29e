import { api } from '../../core/config/servers';
import { call, post } from '../../core/http/call';
import { makeRequest } from '../../core/http/client';
import { makeEventSourceRequest } from '../../core/http/eventSource';
import { pageOf } from '../../core/http/pages';
import { query } from '../../core/http/path';
import { id, type Read, record, text } from '../../core/kinds';

/** A stored message. */
const historyItem = record({ id, author: id, created_at: text, message: text });
export type AssistantHistoryItem = Read<typeof historyItem>;

export interface HistoryPage {
  /** Newest first. */
  items: AssistantHistoryItem[];
  isLast: boolean;
}

export const HISTORY_PAGE = 20;

/** Pages count from 0. */
export async function getAssistantMessages(serviceId: number, page: number): Promise<HistoryPage> {
  const where = { serviceId, limit: HISTORY_PAGE, offset: page * HISTORY_PAGE };
  const items = await call(`/ai-assistant/get-messages${query(where)}`);
  const { rows, isLast } = pageOf(historyItem, 'id', items, HISTORY_PAGE);
  return { items: rows, isLast };
}

/** Lets the server make ready for questions; they need not wait for it. */
export const createAssistantSession = (serviceId: number) =>
  post('/ai-assistant/prepare-session', { serviceId }, "Couldn't create assistant session");

/** Asks, and gives the stream on which the answer comes. */
export const ask = (question: string, serviceId: number) =>
  makeEventSourceRequest(`${api}/ai-assistant/chat/sse${query({ query: question, serviceId })}`);

/** One side of a connection for sound, as WebRTC describes it. */
interface VoiceOffer {
  sdp: string;
  type: 'offer';
  serviceId: number;
}

/** Answers with the other side. */
export async function postVoiceOffer(offer: VoiceOffer): Promise<RTCSessionDescriptionInit> {
  const response = await makeRequest(`${api}/ai-assistant/voice/offer`, 'POST', offer);
  if (response.ok) return response.json();
  throw new Error((await response.text().catch(() => '')) || 'Voice connection failed');
}

/** Lets the server hang up. It has nothing to say to that. */
export async function deleteVoiceSession(serviceId: number): Promise<void> {
  await makeRequest(`${api}/ai-assistant/voice/session`, 'DELETE', { serviceId });
}
