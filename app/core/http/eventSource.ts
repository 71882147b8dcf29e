/*
 * Reads server-sent events over fetch and hands them to listeners by name. The request starts at
 * once, passes through the token refresh on a 401, and its body is then fed piece by piece to a
 * parser. Failures on the way end up as an "error" event, and one abort signal both cancels the
 * request and silences the listeners.
 */
import { createParser } from 'eventsource-parser';
import { handleTokenRefresh } from './client';
import { messageOf, unreachable } from './errors';
import { setAuthHeaders } from './headers';

type Listener = (event: { data: string }) => void;

/**
 * An open stream of server-sent events: "open", "error" and the server's own names. An "error" of the
 * connection carries a message for the user. It also comes when the server just hangs up: whoever is
 * done with a stream closes it.
 */
export interface EventStream {
  addEventListener(name: string, listener: Listener): void;
  close(): void;
}

export function makeEventSourceRequest(
  url: string | URL,
  options: { method?: string; body?: string; headers?: Record<string, string> } = {},
): EventStream {
  const listeners = new Map<string, Listener[]>();
  const aborter = new AbortController();
  const emit = (name: string, data = '') => {
    // After close nothing more is told, not even the failure that the abort itself causes.
    if (!aborter.signal.aborted)
      for (const listener of listeners.get(name) ?? []) listener({ data });
  };

  async function open(): Promise<Response> {
    const headers: Record<string, string> = { Accept: 'text/event-stream' };
    await setAuthHeaders(headers, options.headers);
    const { signal } = aborter;
    // Serves the first try and the repeat after a refresh, so the token given here replaces the
    // one in the headers.
    const ask = (token: string) =>
      fetch(String(url), {
        ...options,
        headers: token ? { ...headers, 'x-auth-token': token } : headers,
        signal,
      }).catch(unreachable);
    const token = headers['x-auth-token'] ?? '';
    const response = await ask(token);
    return response.status === 401 ? handleTokenRefresh(response, ask, token) : response;
  }

  async function run() {
    const response = await open();
    if (!response.ok || !response.body) throw new Error('Something went wrong');
    emit('open');
    const parser = createParser({ onEvent: ({ event, data }) => emit(event ?? 'message', data) });
    const reader = response.body.getReader();
    const decoder = new TextDecoder();
    for (let chunk = await reader.read(); !chunk.done; chunk = await reader.read()) {
      // A character may be split between two chunks: the decoder holds back the first byte of an
      // "é" until the second comes.
      parser.feed(decoder.decode(chunk.value, { stream: true }));
    }
    unreachable();
  }
  // Listeners added right after the call miss nothing, since open has to await its headers first.
  run().catch((error) => emit('error', messageOf(error)));

  return {
    addEventListener(name, listener) {
      listeners.set(name, [...(listeners.get(name) ?? []), listener]);
    },
    close: () => aborter.abort(),
  };
}
