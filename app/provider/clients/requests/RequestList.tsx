/*
 * Shows the client requests of one kind as a paged list of cards. `readRequests` gets the rows
 * under the query key of their kind, and the list that is open reads them again when it opens and
 * at each push message of type `client-request`. What is being answered is not kept here: `busy`
 * and `answer` come from the parent and go on to the cards.
 */
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet } from 'react-native';
import { push } from '../../../core/platform/notices/push';
import { Card } from '../../../ui/Card';
import { RetryLine } from '../../../ui/Loaded';
import { NoRows } from '../../../ui/NoRows';
import { PagedList } from '../../../ui/PagedList';
import { RowGap } from '../../../ui/RowGap';
import { SPACE } from '../../../ui/theme';
import { usePages } from '../../../ui/usePages';
import type { ClientRequest } from '../records';
import { fetchRequests, type RequestKind, requestsKey } from './api';
import { RequestCard, WaitingCards } from './RequestCard';
import type { AnswerRequest } from './useAnswers';

interface Props {
  kind: RequestKind;
  /** Only the list in view asks the server. */
  isOpen: boolean;
  busy: readonly number[];
  answer: AnswerRequest;
}

/**
 * Answered requests leave the server's pages of those that wait, and others move up to the page before: it
 * is read once more with the next one. The list shows nobody twice.
 */
async function readRequests(kind: RequestKind, page: number) {
  const next = await fetchRequests(kind, page);
  if (kind !== 'pending' || page === 0) return next;
  const { rows } = await fetchRequests(kind, page - 1);
  // For page 2 of those that wait, the rows of page 1 come first, then those of page 2, so the
  // order stays the server's. `isLast` is still that of page 2.
  return { ...next, rows: [...rows, ...next.rows] };
}

export function RequestList({ kind, isOpen, busy, answer }: Props) {
  const query = usePages<ClientRequest>({
    queryKey: requestsKey(kind),
    read: (page) => readRequests(kind, page),
    staleTime: isOpen ? 0 : Number.POSITIVE_INFINITY,
  });
  // An effect event sees the newest `query` without being a dependency, so the effect below runs
  // only when `isOpen` changes. With `cancelRefetch: false`, a message that comes during a fetch
  // does not start it over.
  const reload = useEffectEvent(() => void query.refetch({ cancelRefetch: false }));
  useEffect(() => {
    if (!isOpen) return;
    reload();
    // React runs what is returned here as the cleanup, when the list closes or unmounts.
    return push.onMessage(({ data }) => {
      if (data?.type === 'client-request') reload();
    });
  }, [isOpen]);

  return (
    <PagedList
      query={query}
      keyOf={({ ID }) => ID}
      canPull
      waiting={<WaitingCards />}
      failed={(error, retry) => <RetryLine error={error} retry={retry} />}
      empty={
        <Card style={styles.none}>
          <NoRows text="Nothing to show." />
        </Card>
      }
      extraData={busy}
      renderItem={({ item }) => (
        <RequestCard request={item} isBusy={busy.includes(item.ID)} answer={answer} />
      )}
      ItemSeparatorComponent={RowGap}
      contentContainerStyle={styles.content}
    />
  );
}

const styles = StyleSheet.create({
  content: { padding: SPACE.lg },
  none: { marginTop: SPACE.sm },
});
