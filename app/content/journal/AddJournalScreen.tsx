import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { messageOf } from '../../core/http/errors';
import { queryClient } from '../../core/http/queryClient';
import { useParams } from '../../core/navigation/useParams';
import { useDraft } from '../../core/session/keptDrafts';
import { Screen } from '../../ui/Screen';
import { showFailure, showSnackbar } from '../../ui/snackbar';
import { TitleBar } from '../../ui/TitleBar';
import { useChange } from '../../ui/useChange';
import { useLeave } from '../../ui/useGoBack';
import { useUnsaved } from '../../ui/useUnsaved';
import { type EntryTexts, journalKey } from './api';
import { DiscardButton } from './DiscardButton';
import { begunPage, journalDrafts, readTexts, storeNew, useNewPages, write } from './drafts';
import { JournalEditor } from './JournalEditor';

/** Writes a new entry. */
export function AddJournalScreen() {
  const { page } = useParams<'JournalAdd'>();
  // Nobody may begin a page over the one that is still being read from the phone.
  const isRead = useNewPages() !== undefined;
  return (
    <Screen style={styles.screen}>
      {isRead ? <Page page={page} /> : <TitleBar title="Journal" />}
    </Screen>
  );
}

function Page({ page }: { page?: string }) {
  const [name] = useState(() => page ?? begunPage());
  const draft = useDraft(journalDrafts, name);
  const leave = useLeave();
  const save = useChange({
    about: [...journalKey, name],
    mutationFn: (whole: EntryTexts) => storeNew(name, whole),
    onSuccess: () => {
      showSnackbar('Journal created successfully');
      leave();
    },
    onError: (error) => showFailure(messageOf(error, 'Failed to create journal')),
    // After a failure, too: the answer alone may have got lost.
    onSettled: () => void queryClient.invalidateQueries({ queryKey: journalKey }),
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
    <>
      <TitleBar title="Journal">
        {hasText && !save.isPending && (
          <DiscardButton
            icon="trash-2"
            name={name}
            question="Are you sure you want to discard what you wrote?"
          />
        )}
      </TitleBar>
      <JournalEditor
        texts={texts}
        onChange={(change) => write(name, change)}
        onSave={onSave}
        isLoading={save.isPending}
      />
    </>
  );
}

const styles = StyleSheet.create({ screen: { backgroundColor: 'white' } });
