import { isPending, store } from '../../core/store';
import { getDelivery, setDelivery } from './state';

/**
 * A moment for the server's ears. The phone's clock may be hours ahead of the server's, and then the
 * newest message tells a better time; to ask for too much is harmless.
 */
export function serverTime(moment: number): number {
  const times = store.getState().chat.messages.map(({ messages }) => {
    const newest = messages.find((message) => !isPending(message));
    return newest ? new Date(newest.created_at).getTime() : Number.NaN;
  });
  const known = times.filter((time) => !Number.isNaN(time));
  return known.length > 0 ? Math.min(moment, Math.max(...known)) : moment;
}

/** The phone may lack messages from then on. A gap that is still open keeps its earlier beginning. */
export function rememberGap(since: number | Date | undefined): void {
  const { missedSince } = getDelivery();
  if (since && (!missedSince || Number(since) < Number(missedSince))) {
    setDelivery({ missedSince: new Date(since) });
  }
}

/** Gives the gap to whoever closes it, and who puts it back on failure. */
export function takeGap(): Date | undefined {
  const { missedSince } = getDelivery();
  setDelivery({ missedSince: undefined });
  return missedSince;
}
