import { type ChatMessage, isPending, store } from '../../core/store';
import { getDelivery, setDelivery } from './state';

/** Before there was any message. */
const BEGINNING = Date.UTC(2000, 0);

/**
 * A moment for the server's ears. The phone's clock may be hours ahead of the server's, so the newest
 * message tells a better time; to ask for too much is harmless.
 */
export function serverTime(moment: number): number {
  let newest: ChatMessage | undefined;
  for (const { messages } of store.getState().chat.messages) {
    const first = messages.find((message) => !isPending(message));
    if (first && !(Number(first.id) < Number(newest?.id))) newest = first;
  }
  return Math.min(moment, (newest && new Date(newest.created_at).getTime()) || BEGINNING);
}

/** The phone may lack messages from then on. A gap that is still open keeps its earlier beginning. */
export function rememberGap(since: number | Date | undefined): void {
  const { missedSince } = getDelivery();
  if (since && (!missedSince || Number(since) < Number(missedSince))) {
    setDelivery({ missedSince: new Date(since) });
  }
}

/** The connection is gone. What happens from now on, in the chats and round them, nobody tells. */
export function missEverything(since: number): void {
  rememberGap(serverTime(since));
  setDelivery({ isBehind: true });
}

/** Takes the gap out of the state. Call `rememberGap` again if the catch-up fails. */
export function takeGap(): Date | undefined {
  const { missedSince } = getDelivery();
  setDelivery({ missedSince: undefined });
  return missedSince;
}
