/*
 * Sets out the states of a read: waiting, failed, a list that fails part of the way, empty, and
 * the notices. Two queries are held for good in one state each, by a promise that never settles
 * and by one that rejects, and several samples share them. The paged list makes up its own rows,
 * so nothing here needs a server.
 */
import { useQuery } from '@tanstack/react-query';
import { View } from 'react-native';
import { ServerError } from '../core/http/errors';
import { Sample } from '../kit/Sample';
import { Loaded, RetryLine } from './Loaded';
import { NoRows } from './NoRows';
import { Notice } from './Notice';
import { PagedList } from './PagedList';
import { Skeleton, Skeletons } from './Skeleton';
import { DefaultText } from './text';
import { SPACE } from './theme';
import { usePages } from './usePages';

/**
 * It neither resolves nor rejects, so a query that reads with it stays pending for as long as it
 * is on show.
 */
const never = () => new Promise<string>(() => {});
/**
 * Typed `never` because it only throws: it can stand in for a read of any type, as it does for a
 * page of rows below.
 */
const refuse = async (): Promise<never> => {
  throw new ServerError('The list rests until Monday', 400);
};

const card = (
  <View style={{ flexDirection: 'row', alignItems: 'center', gap: SPACE.md, padding: SPACE.md }}>
    <Skeleton style={{ width: 48, height: 48, borderRadius: 24 }} />
    <View style={{ gap: SPACE.sm }}>
      <Skeleton style={{ width: 160, height: 16 }} />
      <Skeleton style={{ width: 90, height: 12 }} />
    </View>
  </View>
);

/** Two pages of rows; the third is refused. */
function People() {
  const people = usePages({
    queryKey: ['kit', 'people'],
    read: async (page) => {
      // Pages count from 0. Page 1 begins with "Person 11" (1 * 10 + 0 + 1), and page 2 is the
      // first to throw.
      if (page > 1) return refuse();
      const rows = Array.from({ length: 10 }, (_, i) => `Person ${page * 10 + i + 1}`);
      // Not the last page, even after 20 rows: otherwise the list would have no reason to ask for
      // the page that fails.
      return { rows, isLast: false };
    },
  });
  return (
    <PagedList
      query={people}
      keyOf={(name) => name}
      renderItem={({ item }) => <DefaultText style={{ padding: SPACE.sm }}>{item}</DefaultText>}
    />
  );
}

export function LoadedKit() {
  // One query for two samples, which differ only in what they show meanwhile. The failed one below
  // is shared in the same way, so both of its samples are in the same state.
  const waits = useQuery({ queryKey: ['kit', 'waits'], queryFn: never });
  const failed = useQuery({ queryKey: ['kit', 'failed'], queryFn: refuse });
  const text = (data: string) => <DefaultText>{data}</DefaultText>;
  return (
    <>
      <Sample name="Loaded, waiting" style={{ height: 120, padding: 0 }}>
        <Loaded query={waits}>{text}</Loaded>
      </Sample>
      <Sample name="Loaded, waiting with Skeletons">
        <Loaded query={waits} waiting={<Skeletons count={2}>{card}</Skeletons>}>
          {text}
        </Loaded>
      </Sample>
      <Sample name="Loaded, failed" style={{ height: 440 }}>
        <Loaded query={failed}>{text}</Loaded>
      </Sample>
      <Sample name="Loaded, failed in a part of a screen">
        <Loaded query={failed} failed={(error, retry) => <RetryLine error={error} retry={retry} />}>
          {text}
        </Loaded>
      </Sample>
      <Sample name="PagedList, whose third page fails" style={{ height: 280 }}>
        <People />
      </Sample>
      <Sample name="NoRows">
        <NoRows text="Nothing here yet" />
      </Sample>
      <Sample name="Notice">
        <Notice
          icon="document-text-outline"
          title="No notes yet"
          text="What you write shows here."
          action={{ label: 'Write one', onPress: () => {} }}
        />
      </Sample>
      <Sample name="Notice of a failure, and of a success">
        <Notice icon="warning-outline" tone="error" title="The list rests until Monday" />
        <Notice icon="checkmark-circle" tone="success" title="All is sent" />
      </Sample>
    </>
  );
}
