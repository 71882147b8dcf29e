import { StyleSheet } from 'react-native';
import { messageOf } from '../../core/http/errors';
import { queryClient } from '../../core/http/queryClient';
import { useDraft } from '../../core/session/keptDrafts';
import { Screen } from '../../ui/Screen';
import { showSnackbar } from '../../ui/snackbar';
import { TitleBar } from '../../ui/TitleBar';
import { useChange } from '../../ui/useChange';
import { useLeave } from '../../ui/useGoBack';
import { useUnsaved } from '../../ui/useUnsaved';
import { journalKey } from './api';
import { DiscardButton } from './DiscardButton';
import { journalDrafts, NEW, readTexts, storeNew, write } from './drafts';
import { JournalEditor } from './JournalEditor';

/** Writes a new entry. */
export function AddJournalScreen() {
  const draft = useDraft(journalDrafts, NEW);
  const leave = useLeave();
  const save = useChange({
    about: [...journalKey, NEW],
    mutationFn: storeNew,
    onSuccess: () => {
      void queryClient.invalidateQueries({ queryKey: journalKey });
      showSnackbar('Journal created successfully');
      leave();
    },
    onError: (error) => showSnackbar(messageOf(error, 'Failed to create journal')),
  });

  // What has been saved is no draft any more, and stays on show until the screen has gone.
  const { title = '', content = '' } = (save.isIdle || save.isError ? draft : save.variables) ?? {};
  const texts = { title, content };
  const hasText = Boolean(title || content);
  useUnsaved(hasText);

  const onSave = () => {
    const whole = readTexts(texts);
    if (whole) save.mutate(whole);
    else showSnackbar('Please fill in both title and content');
  };

  return (
    <Screen style={styles.screen}>
      <TitleBar title="Journal">
        {hasText && !save.isPending && (
          <DiscardButton
            icon="trash-2"
            name={NEW}
            question="Are you sure you want to discard what you wrote?"
          />
        )}
      </TitleBar>
      {/* Nobody may begin a page over the one that is still being read from the phone. */}
      {draft !== undefined && (
        <JournalEditor texts={texts} onChange={write} onSave={onSave} isLoading={save.isPending} />
      )}
    </Screen>
  );
}

const styles = StyleSheet.create({ screen: { backgroundColor: 'white' } });
