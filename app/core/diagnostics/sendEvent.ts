import { api } from '../config/servers';
import { makeRequest } from '../http/client';

/**
 * Reports a failure that nobody else handles. Neither waits nor fails. Only the error's own words
 * travel: no request, header or token.
 */
export function sendEvent(event: string, error?: unknown): void {
  const { name, message, details } = (error ?? {}) as Record<string, unknown>;
  makeRequest(`${api}/event`, 'POST', { event, data: { name, message, details } }).catch(() => {});
}
