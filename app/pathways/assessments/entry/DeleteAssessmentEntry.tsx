/*
 * Asks for confirmation in a sheet and then deletes the entry named by the route. The red button
 * starts the change; success forgets the entry in the cache and leaves, failure reads the entries
 * again and keeps the sheet open. Both buttons are disabled while the request runs, so it cannot
 * be sent twice.
 */
import { useParams } from '../../../core/navigation/useParams';
import { ButtonPair } from '../../../ui/ButtonPair';
import { BackDropLoader } from '../../../ui/loaders';
import { NoticeSheet } from '../../../ui/NoticeSheet';
import { PALETTE } from '../../../ui/theme';
import { useChange } from '../../../ui/useChange';
import { useGoBack, useLeave } from '../../../ui/useGoBack';
import { deleteEntry } from '../api';
import { forgetEntry, readEntries } from '../entryCache';

/** Asks before an entry is gone for good. */
export function DeleteAssessmentEntry() {
  const { entry_id } = useParams<'DeleteAssessmentEntry'>();
  const goBack = useGoBack();
  const leave = useLeave();
  const deletion = useChange({
    mutationFn: () => deleteEntry(entry_id),
    onSuccess: () => {
      // Comes before leaving, so the cache is already updated when the next screen shows.
      forgetEntry(entry_id);
      leave();
    },
    // The answer alone may have got lost.
    onSettled: (_, failure) => failure && readEntries(),
  });
  return (
    <>
      <NoticeSheet
        snapPoints={['20%']}
        landscapeSnapPoints={['20%']}
        about="Are you sure you want to permanently delete this Entry?"
        color={PALETTE.red[600]}
      >
        <ButtonPair
          no={{ label: 'Cancel', disabled: deletion.isPending, onPress: goBack }}
          yes={{
            label: 'Delete',
            tone: 'danger',
            disabled: deletion.isPending,
            // Wrapped in a function so that the press event is not passed to `mutate` as its
            // variables.
            onPress: () => deletion.mutate(),
          }}
        />
      </NoticeSheet>
      {deletion.isPending && <BackDropLoader isPatient text="Please Wait" />}
    </>
  );
}
