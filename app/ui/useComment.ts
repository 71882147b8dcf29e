import { keptDrafts, useDraft } from '../core/session/keptDrafts';

const comments = keptDrafts<string>('session-comments');

/** What somebody says about a session or an expert, until the server has it. */
export function useComment(about: string) {
  const text = useDraft(comments, about);
  return {
    /** Nothing as long as nothing was written. */
    text: text ?? undefined,
    write: (now: string) => comments.change(about, now),
    discard: () => comments.change(about, null),
  };
}
