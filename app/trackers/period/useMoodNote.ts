/*
 * Joins the kept draft of the mood note to its storing: the text shown comes from the draft, and a
 * successful save marks the stored notes as stale.
 */
import { messageOf } from '../../core/http/errors';
import { queryClient } from '../../core/http/queryClient';
import { alert } from '../../core/platform/alert';
import { useDraft } from '../../core/session/keptDrafts';
import { useChange } from '../../ui/useChange';
import { notesKey } from './api';
import { NOTE, noteDrafts, storeDraft, writeDraft } from './noteDraft';

/** The note on the user's mood: its text, and what stores it. */
export function useMoodNote() {
  const text = useDraft(noteDrafts, NOTE)?.text ?? '';

  const { mutate, isPending } = useChange({
    about: notesKey,
    mutationFn: storeDraft,
    onSuccess: () => {
      alert('Success', 'Note saved successfully');
      void queryClient.invalidateQueries({ queryKey: notesKey });
    },
    onError: (error) => alert('Error', messageOf(error)),
  });
  return {
    text,
    write: writeDraft,
    handleSaveNote: () => {
      // Text of nothing but blanks is not sent. Otherwise it goes out as typed, outer blanks
      // included.
      if (text.trim()) mutate(text);
    },
    isSaving: isPending,
  };
}
