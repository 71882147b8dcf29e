import { MINUTE, SECOND } from '../dates/dates';
import { within } from '../flow/within';
import { onSessionEnd } from '../session/endSession';
import { store } from '../store';
import { ConnectivityError, NO_ANSWER, SilenceError, unreachable } from './errors';
import { finalChanges, queryClient } from './queryClient';

// Phones set no limit: on a dead line their user would wait for ever.
//
//   question   A minute until its answer begins. It is asked anew when the line may be there again.
//   answer     Five minutes: a slow line carries hundreds of chats.
//   change     A minute, or what a slow line takes for its files, or for a day of heartbeats, which can be a
//              megabyte of text. Half a minute where the whole app waits for it.

const FINAL_MS = 30 * SECOND;
const ANSWER_MS = 5 * MINUTE;
/** What a slow line takes off the phone in a millisecond, in bytes. */
const SLOWEST = 3;

function patienceFor({ body }: RequestInit): number {
  const parts: (string | Blob)[] = [];
  if (body instanceof FormData) body.forEach((part) => void parts.push(part));
  else if (body) parts.push(body as string | Blob);
  const sizes = parts.map((part) => (typeof part === 'string' ? part.length : part.size));
  const needed = sizes.reduce((sum, size) => sum + size, 0) / SLOWEST;
  const hasFile = parts.some((part) => typeof part !== 'string');
  const isFinal = !hasFile && queryClient.isMutating(finalChanges) > 0;
  return Math.max(isFinal ? FINAL_MS : MINUTE, needed);
}

interface UnderWay {
  aborter: AbortController;
  isOver: () => boolean;
  /** When a question left whose answer has not begun. */
  silentSince?: number;
  isAskedAnew?: boolean;
}
const underWay = new Set<UnderWay>();

/**
 * Ends what was asked for in a session that is over: phones ask a host for few things at a time, and the
 * next user would wait for it.
 */
onSessionEnd(() => {
  for (const { aborter, isOver } of underWay) if (isOver()) aborter.abort();
});

/** A question that has met silence for so long may have left on a line that is gone. */
const SILENCE_MS = 10 * SECOND;

/** For whenever the line may be there again: what was asked on a dead one would wait out its minute. */
export function askAnew(): void {
  for (const one of underWay) {
    if (Date.now() - (one.silentSince ?? Number.POSITIVE_INFINITY) < SILENCE_MS) continue;
    one.isAskedAnew = true;
    one.aborter.abort();
  }
}

/** There is a line again for certain: screens are filled that had nothing but a failure to show. */
export function lineIsBack(): void {
  askAnew();
  void queryClient.refetchQueries({
    type: 'active',
    predicate: ({ state }) => state.data === undefined && state.error instanceof SilenceError,
  });
}

/**
 * Ends the work in time, and what is on its way then: whoever is told that no answer came must not learn
 * later that their change was sent all the same.
 */
export async function limited(
  init: RequestInit,
  isQuestion: boolean,
  work: (signal: AbortSignal) => Promise<Response>,
  isOver = () => false,
): Promise<Response> {
  const aborter = new AbortController();
  const late = () => {
    aborter.abort();
    if (isQuestion) return new SilenceError();
    // Who is still signing in has nothing that could be there twice.
    return new ConnectivityError(store.getState().session === null ? undefined : NO_ANSWER);
  };
  const one: UnderWay = { aborter, isOver, silentSince: isQuestion ? Date.now() : undefined };
  underWay.add(one);
  try {
    const answer = work(aborter.signal);
    if (!isQuestion) return await within(patienceFor(init), answer.then(whole), late);
    const begun = await within(MINUTE, answer, late);
    one.silentSince = undefined;
    return await within(ANSWER_MS, whole(begun), late);
  } catch (error) {
    if (one.isAskedAnew && !isOver()) return limited(init, isQuestion, work, isOver);
    throw error;
  } finally {
    underWay.delete(one);
  }
}

/** The answer with its whole body. A connection can also die in the middle of one. */
async function whole(response: Response): Promise<Response> {
  const { status, statusText, headers } = response;
  const text = await response.text().catch(unreachable);
  // An answer without content may not be given any, not even an empty text.
  return new Response(text || null, { status, statusText, headers });
}
