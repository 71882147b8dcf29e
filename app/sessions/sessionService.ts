import { api } from '../core/config/servers';
import { call, post, readJson } from '../core/http/call';
import { makeRequest } from '../core/http/client';
import { FetchError, ServerError } from '../core/http/errors';
import { path } from '../core/http/path';
import { anything, record } from '../core/kinds';
import type { SessionType } from './records';

interface Envelope<Data> {
  status?: boolean;
  data?: Data;
  message?: string;
}

/** These endpoints say within a successful answer whether they did what was asked. */
async function open(url: string, method?: string, body?: unknown) {
  const response = await makeRequest(api + url, method, body);
  const answer = ((await readJson(response)) ?? {}) as Envelope<unknown>;
  if (!response.ok) throw new ServerError('Server Error', response.status);
  return { ...answer, statusCode: response.status };
}

async function dataAt<Data>(url: string): Promise<Data> {
  const { status, data, message } = await open(url);
  if (!status || !data) throw new Error(message || 'Something went wrong');
  return data as Data;
}

/** A fresh token for the session's video channel. */
export const getAccessToken = async (uuid: string) =>
  dataAt<{ token: string }>(path`/session/token/${uuid}`);

export const joinSession = async (uuid: string) => dataAt(path`/session/join/${uuid}`);

export async function requestSession(uuid: string, userId: number, serviceId: number) {
  const answer = await open('/session/start', 'POST', { uuid, userId, serviceId });
  const { status, data, statusCode } = answer;
  if (status) return data;
  const message = `Invalid status code ${statusCode}`;
  throw new FetchError({ message, body: answer, statusCode });
}

const info = record({ data: anything });
export const getSessionInfo = async (uuid: string) =>
  info(await call(path`/session/info/${uuid}`, { failure: 'Failed to get session info' })).data;

/** One event of the video engine, with the details that it gives. */
export interface SessionLogEvent {
  event:
    | 'Error'
    | 'JoinChannelSuccess'
    | 'ConnectionStateChanged'
    | 'UserJoined'
    | 'UserOffline'
    | 'LeaveChannel';
  uid: number;
  uuid: string;
  extras: object;
}

/** Neither waits nor fails: no call hangs on its log. */
export function logEvent(record: SessionLogEvent): void {
  post('/session/log-event', record).catch(() => {});
}

export interface HeldSession {
  user_id: number;
  service_id: number;
  type: SessionType;
  /** Minutes, in digits. */
  duration: string;
  /** When it began, in milliseconds. */
  datetime: number;
}

/** Records a session that was held outside the app. */
export async function addManualSession(held: HeldSession): Promise<true> {
  await post('/session', held, 'Failed to add new session');
  return true;
}
