import { useCallback, useEffect, useRef, useState } from 'react';
import { chatActions, isPending, store } from '../../core/store';
import { getOldChat, NEWEST } from '../api';
import { messagesOf } from '../messagesOf';

/** A room with fewer messages than this asks for older ones by itself. */
const FEW = 20;

type State = 'idle' | 'loading' | 'failed' | 'complete';

/** Loads a room's older messages, page by page, until the server has no more. */
export function useHistory(roomId: number, count: number, isEhr: boolean) {
  const [state, setState] = useState<State>('idle');
  const isRunning = useRef(false);

  const load = useCallback(async () => {
    if (isRunning.current) return;
    isRunning.current = true;
    setState('loading');
    try {
      const oldest = messagesOf(roomId).findLast((message) => !isPending(message));
      const page = await getOldChat({ roomId, messageId: oldest?.id ?? NEWEST });
      if (page.length > 0) store.dispatch(chatActions.setOldMessages(roomId, page));
      setState(page.length > 0 ? 'idle' : 'complete');
    } catch {
      // The next scroll to the end tries again.
      setState('failed');
    } finally {
      isRunning.current = false;
    }
  }, [roomId]);

  const isShort = count < FEW;
  // In an EHR room the other side may add to the history too, so each change is a reason to look.
  const reason = isEhr && isShort ? count : 0;
  // biome-ignore lint/correctness/useExhaustiveDependencies: later on only scrolling asks for more
  useEffect(() => {
    if (isShort) load().catch(() => {});
  }, [load, reason]);

  const loadMore = useCallback(() => {
    if (state !== 'complete') load().catch(() => {});
  }, [load, state]);
  return { state, loadMore };
}
