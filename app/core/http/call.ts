import { api } from '../config/servers';
import { safeParse } from '../flow/json';
import { makeRequest, makeRequestFormData } from './client';
import { ServerError, unreachable } from './errors';

interface CallOptions {
  method?: string;
  /** Sent as JSON, or as it is when it is a form with files. */
  body?: unknown;
  /** What the user reads when the server refuses without a message. */
  failure?: string;
  noRefresh?: boolean;
  /** Whether it changes nothing. Not every endpoint says so by its method. */
  isQuestion?: boolean;
}

/** No firewall says these: what was sent is refused, whatever page comes with it. */
const REFUSALS = [409, 413];
/** A gateway that has lost its server says them, too, so they count only where nothing was to change. */
const ABSENCES = [404, 410];

/**
 * An answer that is not JSON counts as none. A web page is no answer of the server at all: a network that
 * wants a login of its own sends it, or a firewall, as a success or as a refusal. What the user sent must
 * then pass neither for stored nor for refused.
 */
export async function readJson(response: Response, isQuestion = false): Promise<unknown> {
  const { status } = response;
  const text = await response.text().catch(unreachable);
  const isClear =
    status >= 500 || REFUSALS.includes(status) || (isQuestion && ABSENCES.includes(status));
  if (!isClear && text.trimStart().startsWith('<')) return unreachable();
  return safeParse(text);
}

/** Some endpoints refuse in a successful answer, and say why. */
function isRefused(answer: unknown): boolean {
  const { status, message } = (answer ?? {}) as { status?: unknown; message?: unknown };
  return status === false && typeof message === 'string' && message !== '';
}

export function refusal(response: Response, answer: unknown, failure: string): ServerError {
  const { message, code } = (answer ?? {}) as { message?: unknown; code?: string };
  const ours = code === 'APP_MISMATCH' ? 'Invalid session found, Please login again' : failure;
  const text = typeof message === 'string' && message ? message : ours;
  return new ServerError(text, response.status, code);
}

/**
 * One call of the API server: the parsed answer, or an error with the server's message. What the answer
 * holds is said by a reading of `core/kinds`; until then nobody knows.
 */
export async function call(path: string, options: CallOptions = {}): Promise<unknown> {
  const { method, body, failure = 'Something went wrong', noRefresh } = options;
  const { isQuestion = method === undefined } = options;
  const response = await (body instanceof FormData
    ? makeRequestFormData(api + path, body, noRefresh)
    : makeRequest(api + path, method, body, noRefresh, isQuestion));
  const answer = await readJson(response, isQuestion);
  if (!response.ok || isRefused(answer)) throw refusal(response, answer, failure);
  return answer;
}

export const post = (path: string, body?: unknown, failure?: string) =>
  call(path, { method: 'POST', body, failure });

/** A question that is sent by POST. */
export const ask = (path: string, body?: unknown, failure?: string) =>
  call(path, { method: 'POST', body, failure, isQuestion: true });

/** A change that is sent by GET. */
export const tell = (path: string, failure?: string) => call(path, { failure, isQuestion: false });
