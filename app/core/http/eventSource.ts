import { createParser } from 'eventsource-parser';
import { setAuthHeaders } from './headers';

type Listener = (event: { data: string }) => void;

/** An open stream of server-sent events: "open", "error" and the server's own names. */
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
    if (!aborter.signal.aborted)
      for (const listener of listeners.get(name) ?? []) listener({ data });
  };

  async function run() {
    const headers: Record<string, string> = { Accept: 'text/event-stream' };
    await setAuthHeaders(headers, options.headers);
    const response = await fetch(String(url), { ...options, headers, signal: aborter.signal });
    if (!response.ok || !response.body)
      throw new Error(`The stream was refused: ${response.status}`);
    emit('open');
    const parser = createParser({ onEvent: ({ event, data }) => emit(event ?? 'message', data) });
    const reader = response.body.getReader();
    const decoder = new TextDecoder();
    for (let chunk = await reader.read(); !chunk.done; chunk = await reader.read()) {
      parser.feed(decoder.decode(chunk.value, { stream: true }));
    }
  }
  run().catch((error: Error) => emit('error', error.message));

  return {
    addEventListener(name, listener) {
      listeners.set(name, [...(listeners.get(name) ?? []), listener]);
    },
    close: () => aborter.abort(),
  };
}
