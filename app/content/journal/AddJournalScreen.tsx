import { useState } from 'react';
import { messageOf } from '../../core/http/errors';
import { queryClient } from '../../core/http/queryClient';
import { useParams } from '../../core/navigation/useParams';
import { useDraft } from '../../core/session/keptDrafts';
import { Page } from '../../ui/Page';
import { showFailure, showSnackbar } from '../../ui/snackbar';
import { useChange } from '../../ui/useChange';
import { useCheck } from '../../ui/useCheck';
import { useLeave } from '../../ui/useGoBack';
import { useUnsaved } from '../../ui/useUnsaved';
import { type EntryTexts, journalKey } from './api';
import { DiscardButton } from './DiscardButton';
import { begunPage, journalDrafts, lackOf, storeNew, trimmed, useNewPages, write } from './drafts';
import { JournalEditor } from './JournalEditor';

/** Writes a new entry. */
export function AddJournalScreen() {
  const { page } = useParams<'JournalAdd'>();
  // Begin no page while the drafts are being read from the phone: it would take the place of one.
  const isRead = useNewPages() !== undefined;
  return isRead ? <NewPage page={page} /> : <Page isWhite title="Journal" />;
}

function NewPage({ page }: { page?: string }) {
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

  const check = useCheck(lackOf(texts));

  return (
    <Page
      isWhite
      title="Journal"
      choice={
        hasText &&
        !save.isPending && (
          <DiscardButton
            icon="trash-2"
            name={name}
            question="Are you sure you want to discard what you wrote?"
          />
        )
      }
    >
      <JournalEditor
        texts={texts}
        onChange={(change) => write(name, change)}
        wrong={check.wrong}
        onSave={() => check.passes() && save.mutate(trimmed(texts))}
        isLoading={save.isPending}
      />
    </Page>
  );
}
