/*
 * Joins the stored notice choices to an editable form and its saving. The query's data, completed
 * by preferencesOf, fills the form. Saving hands saveOver a fresh read, a merge and the PUT, and
 * success has the query load again.
 */
import type { UseQueryResult } from '@tanstack/react-query';
import { queryClient } from '../../core/http/queryClient';
import { saveOver } from '../../core/http/saveOver';
import { showSnackbar } from '../../ui/snackbar';
import { useChange } from '../../ui/useChange';
import { useRecordForm } from '../../ui/useRecordForm';
import { useUnsaved } from '../../ui/useUnsaved';
import {
  getNotificationPreference,
  type NotificationPreference,
  noticesKey,
  updateNotificationPreference,
} from './api';
import { preferencesOf } from './preferences';

export type NoticesForm = ReturnType<typeof useNotices>;

/** What the user chooses of the notices, and the way to save it. */
export function useNotices(query: UseQueryResult<Partial<NotificationPreference>>) {
  const { values, change, hasChanges, saving } = useRecordForm(
    preferencesOf(query.data),
    noticesKey,
  );
  useUnsaved(hasChanges);
  // The read goes through preferencesOf too, so the merge starts from all six values. A notice
  // absent from changes keeps what the server holds now, not what the form was opened with.
  const save = useChange({
    mutationKey: ['update-notification-preference'],
    mutationFn: saving((changes) =>
      saveOver(
        { key: noticesKey, read: async () => preferencesOf(await getNotificationPreference()) },
        (newest) => ({ ...newest, ...changes }),
        updateNotificationPreference,
      ),
    ),
    onSuccess: () => {
      showSnackbar('Notification preferences saved!');
      void queryClient.invalidateQueries({ queryKey: noticesKey });
    },
  });
  return {
    query,
    values,
    change,
    hasChanges,
    isSaving: save.isPending,
    // The wrapper keeps a press event from reaching mutate as its argument.
    save: () => save.mutate(),
  };
}
