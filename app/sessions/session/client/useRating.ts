/*
 * Keeps the stars and comment of a rating until they are saved. Stars start at 0 in plain state,
 * while the comment is a draft keyed by session type and id. Saving sends both; success discards
 * the draft and sets `isSaved`.
 */
import { useState } from 'react';
import { messageOf } from '../../../core/http/errors';
import { showFailure } from '../../../ui/snackbar';
import { useChange } from '../../../ui/useChange';
import { useComment } from '../../../ui/useComment';
import type { Session } from '../../records';
import { updateSessionRating } from '../../sessionApi';
import { readSession } from '../useSession';

/** What a client thinks of a session, until it is saved. */
export function useRating({ id, type, rating }: Session) {
  const [stars, setStars] = useState(0);
  const draft = useComment(`rating-${type}-${id}`, () => rating);
  const comment = draft.text ?? '';
  const saving = useChange({
    mutationFn: () => updateSessionRating(id, type, stars, comment),
    onSuccess: draft.discard,
    onError: (error) => {
      showFailure(messageOf(error, 'Action failed'), { long: true });
      // A failed answer doesn't prove that nothing was stored, so the session is read again.
      readSession({ id, type });
    },
  });
  return {
    stars,
    setStars,
    comment,
    setComment: draft.write,
    save: () => saving.mutate(),
    isSaving: saving.isPending,
    isSaved: saving.isSuccess,
  };
}
export type RatingForm = ReturnType<typeof useRating>;
