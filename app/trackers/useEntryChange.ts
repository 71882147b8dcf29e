import { type QueryKey, useQueryClient } from '@tanstack/react-query';
import { useRef } from 'react';
import { timeout } from '../core/flow/timeout';
import { LOOK_MS } from '../core/http/arrive';
import { mayHaveArrived } from '../core/http/errors';
import { store } from '../core/store';
import { useChange } from '../ui/useChange';

interface Ways<Stored, Input> {
  /** What the screen shows of the entries, and the next change goes by. */
  query: { queryKey: QueryKey; queryFn: () => Promise<Stored> };
  send: (input: Input, stored: Stored | undefined) => Promise<unknown>;
  /** Whether a change is among the entries. */
  holds: (stored: Stored, input: Input) => boolean;
  onSuccess?: (input: Input) => void;
  /** Once a further change would no longer be dropped. What offers one belongs here. */
  onRead?: (input: Input) => void;
  onError: (error: Error) => void;
  /** As of `useChange`. */
  lost?: string;
}

/**
 * Stores or changes an entry, each once. It counts as running until the entries have been read again,
 * also on a screen that was left and opened anew: by the old ones the next press would store the same
 * a second time. When an answer gets lost, the entries tell whether the change arrived; until they
 * could be read, nothing else is sent.
 */
export function useEntryChange<Stored, Input>({
  query,
  send,
  holds,
  onSuccess,
  onRead,
  onError,
  lost,
}: Ways<Stored, Input>) {
  const cache = useQueryClient();
  const { queryKey } = query;

  async function read(options?: { retry: false }): Promise<Stored> {
    // What is being read may be from before the change.
    await cache.cancelQueries({ queryKey });
    return cache.fetchQuery({ ...query, staleTime: 0, ...options });
  }

  const isDoubtful = useRef(false);
  const { mutate, isPending } = useChange<void, Input>({
    lost,
    about: queryKey,
    mutationFn: async (input) => {
      // As it is after every reading that failed.
      const isUnread = cache.getQueryState(queryKey)?.isInvalidated;
      if (isUnread || isDoubtful.current) {
        if (holds(await read({ retry: false }), input)) return;
      }
      isDoubtful.current = false;
      try {
        await send(input, cache.getQueryData<Stored>(queryKey));
      } catch (error) {
        if (!mayHaveArrived(error)) throw error;
        // Whatever else reads the entries meanwhile.
        isDoubtful.current = true;
        const stored = await timeout(LOOK_MS, read({ retry: false }));
        if (stored === undefined || !holds(stored, input)) throw error;
      }
    },
    onSuccess: async (_, input) => {
      const { session } = store.getState();
      onSuccess?.(input);
      const isRead = await timeout(
        LOOK_MS,
        read().then(() => true),
      );
      if (store.getState().session !== session) return;
      // What is shown lacks the change. In its place the screen loads it, or offers to.
      if (!isRead) cache.getQueryCache().find({ queryKey })?.setState({ data: undefined });
      onRead?.(input);
    },
    onError,
  });
  return { mutate, isRunning: isPending };
}
