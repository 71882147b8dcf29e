import { api } from '../config/servers';
import { makeRequest } from './client';
import { ServerError } from './errors';

interface CallOptions {
  method?: string;
  body?: unknown;
  /** What the user reads when the server refuses without a message. */
  failure?: string;
  noRefresh?: boolean;
}

/** An answer that is not JSON counts as none. */
export const readJson = (response: Response): Promise<unknown> => response.json().catch(() => null);

export function refusal(response: Response, answer: unknown, failure: string): ServerError {
  const { message, code } = (answer ?? {}) as { message?: unknown; code?: string };
  const text = typeof message === 'string' && message ? message : failure;
  return new ServerError(text, response.status, code);
}

/** One call of the API server: the parsed answer, or an error with the server's message. */
export async function call<Answer>(path: string, options: CallOptions = {}): Promise<Answer> {
  const { method, body, failure = 'Something went wrong', noRefresh } = options;
  const response = await makeRequest(api + path, method, body, noRefresh);
  const answer = await readJson(response);
  if (!response.ok) throw refusal(response, answer, failure);
  return answer as Answer;
}

export const post = <Answer>(path: string, body?: unknown, failure?: string) =>
  call<Answer>(path, { method: 'POST', body, failure });
