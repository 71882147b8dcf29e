import { useEffect } from 'react';
import { keptDrafts, useDraft } from '../core/session/keptDrafts';

const comments = keptDrafts<string>('session-comments');

/**
 * What somebody says about a session or an expert, until the server has it. `isStored` tells so also where
 * the answer to it got lost.
 */
export function useComment(about: string, isStored?: (text: string) => unknown) {
  const text = useDraft(comments, about);
  const hasArrived = Boolean(text && isStored?.(text));
  useEffect(() => {
    if (hasArrived) comments.change(about, null);
  }, [hasArrived, about]);
  return {
    /** Nothing as long as nothing was written. */
    text: text ?? undefined,
    write: (now: string) => comments.change(about, now),
    discard: () => comments.change(about, null),
  };
}
