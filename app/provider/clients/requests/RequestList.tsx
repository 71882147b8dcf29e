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

export function RequestList({ kind, isOpen, busy, answer }: Props) {
  const query = usePages<ClientRequest>({
    queryKey: requestsKey(kind),
    read: (page) => fetchRequests(kind, page),
    staleTime: isOpen ? 0 : Number.POSITIVE_INFINITY,
  });
  const reload = useEffectEvent(() => void query.refetch({ cancelRefetch: false }));
  useEffect(() => {
    if (!isOpen) return;
    reload();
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
