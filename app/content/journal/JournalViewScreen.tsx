/*
 * Opens one stored entry in a form and saves what is changed. The draft is laid over the fetched
 * entry field by field, and typing goes into the draft, never into the entry. Saving checks the
 * combined texts, sends them trimmed and leaves the screen on success; the journal queries are
 * then marked stale, whatever the outcome.
 */
import { useQuery } from '@tanstack/react-query';
import { StyleSheet } from 'react-native';
import { formatDate, utcDate } from '../../core/dates/dates';
import { messageOf } from '../../core/http/errors';
import { queryClient } from '../../core/http/queryClient';
import { useParams } from '../../core/navigation/useParams';
import { useDraft } from '../../core/session/keptDrafts';
import { RetryLine, useFreshQuery } from '../../ui/Loaded';
import { Screen } from '../../ui/Screen';
import { showFailure, showSnackbar } from '../../ui/snackbar';
import { TitleBar } from '../../ui/TitleBar';
import { BoldText } from '../../ui/text';
import { COLUMN, PALETTE, SPACE } from '../../ui/theme';
import { useChange } from '../../ui/useChange';
import { useCheck } from '../../ui/useCheck';
import { useLeave } from '../../ui/useGoBack';
import { useUnsaved } from '../../ui/useUnsaved';
import { type EntryTexts, entryQuery, journalKey } from './api';
import { DiscardButton } from './DiscardButton';
import { journalDrafts, lackOf, storeChanges, trimmed, writeOn } from './drafts';
import { JournalEntryForm } from './JournalEntryForm';

/** Shows an entry, to read and to change. */
export function JournalViewScreen() {
  // Ties together the query, the draft and the save, which all go by this id.
  const { id } = useParams<'JournalView'>();
  const query = useQuery(entryQuery(id));
  useFreshQuery(query);
  const entry = query.data;
  // Joined below with ?? and not ||, so that a field somebody has emptied stays empty: a stored
  // title "Monday" with a draft title of "" shows "". A draft without a title still shows
  // "Monday".
  const draft = useDraft(journalDrafts, id);
  const texts = {
    title: draft?.title ?? entry?.title ?? '',
    content: draft?.content ?? entry?.content ?? '',
  };
  // An entry that is just being read has no draft, so it does not count as unsaved.
  useUnsaved(Boolean(draft));

  const leave = useLeave();
  const save = useChange({
    about: [...journalKey, id],
    // Gets both fields, also when just one of them was changed.
    mutationFn: (whole: EntryTexts) => storeChanges(id, whole),
    // The argument is a word that fits into the sentence below, or something falsy after an
    // ordinary save. Both cases are successes and leave the screen.
    onSuccess: (elsewhere) => {
      if (elsewhere) {
        const text = `This entry was ${elsewhere} elsewhere. What you wrote is saved as a new one`;
        showSnackbar(text, { long: true });
      } else showSnackbar('Journal updated successfully');
      leave();
    },
    // The screen stays open, and the draft is not touched here, so saving can be tried again.
    onError: (error) => showFailure(messageOf(error, 'Failed to update journal')),
    // After a failure, too: the answer alone may have got lost.
    onSettled: () => void queryClient.invalidateQueries({ queryKey: journalKey }),
  });

  // Looks at the joined texts, so a field that was not changed counts with its stored value.
  const check = useCheck(lackOf(texts));

  // The line for another try appears only when there is no entry to show and no fetch under way.
  // Edits are ignored until the entry is there, since the draft is written on top of it. A draft
  // of undefined keeps the form locked, but null does not.
  return (
    <Screen>
      <BoldText size={12} color={PALETTE.gray[500]} style={styles.updated}>
        {entry?.updated &&
          `Last updated : ${formatDate(utcDate(entry.updated), 'DD MMM YYYY HH:mm')}`}
      </BoldText>
      <TitleBar title="Journal">
        {draft && !save.isPending && (
          <DiscardButton
            icon="rotate-ccw"
            name={id}
            question="Are you sure you want to discard your changes?"
          />
        )}
      </TitleBar>
      {!entry && query.error && !query.isFetching && (
        <RetryLine error={query.error} retry={() => void query.refetch()} />
      )}
      <JournalEntryForm
        texts={texts}
        onChange={(change) => entry && writeOn(entry, change)}
        wrong={check.wrong}
        onSave={() => check.passes() && save.mutate(trimmed(texts))}
        isLoading={!entry && query.isFetching}
        isSaving={save.isPending}
        // Saved without it, an empty form would take the place of what is stored.
        isFilled={entry !== undefined && draft !== undefined}
      />
    </Screen>
  );
}

/**
 * The line keeps its height of 20 while it has no text, so the title does not jump when the entry
 * arrives.
 */
const styles = StyleSheet.create({
  updated: {
    ...COLUMN,
    minHeight: 20,
    paddingTop: SPACE.xs,
    paddingRight: SPACE.lg,
    textAlign: 'right',
  },
});
