import { useState } from 'react';
import { arrive } from '../../../core/http/arrive';
import { messageOf } from '../../../core/http/errors';
import { showSnackbar } from '../../../ui/snackbar';
import { useChange } from '../../../ui/useChange';
import type { Session } from '../../records';
import { getSession, updateSessionRating } from '../../sessionApi';
import { useComment } from '../../useComment';

/** What a client thinks of a session, until it is saved. */
export function useRating({ id, type }: Session) {
  const [stars, setStars] = useState(0);
  const draft = useComment(`rating-${type}-${id}`);
  const comment = draft.text ?? '';
  const saving = useChange({
    mutationFn: () =>
      arrive(
        () => updateSessionRating(id, type, stars, comment),
        async () => {
          const now = await getSession(id, type);
          return now.rating === stars && now.comment === comment;
        },
      ),
    onSuccess: draft.discard,
    onError: (error) => showSnackbar(messageOf(error, 'Action failed'), { long: true }),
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
