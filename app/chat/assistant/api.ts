import { api } from '../../core/config/servers';
import { call, post } from '../../core/http/call';
import { makeRequest } from '../../core/http/client';
import { makeEventSourceRequest } from '../../core/http/eventSource';
import { listOf } from '../../core/http/listOf';
import { query } from '../../core/http/path';
import type { Id } from '../../core/store';

/** A stored message. */
export interface AssistantHistoryItem {
  id: Id;
  author: Id;
  created_at: string;
  message: string;
}

export interface HistoryPage {
  /** Newest first. */
  items: AssistantHistoryItem[];
  isLast: boolean;
}

export const HISTORY_PAGE = 20;

/** Pages count from 0. */
export async function getAssistantMessages(serviceId: number, page: number): Promise<HistoryPage> {
  const where = { serviceId, limit: HISTORY_PAGE, offset: page * HISTORY_PAGE };
  const items = await call<AssistantHistoryItem[]>(`/ai-assistant/get-messages${query(where)}`);
  return { items: listOf(items, 'id'), isLast: (items?.length ?? 0) < HISTORY_PAGE };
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
