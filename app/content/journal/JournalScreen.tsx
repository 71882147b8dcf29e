/*
 * Shows the pages somebody has begun above the stored entries, with a button for a new one at the
 * foot. Entries come from a cached query and drafts from the store on the phone; each row looks up
 * its own draft. Opening a row passes on just a page name or an id. A confirmed deletion goes to
 * the server first, and then the draft and the cached entry go, too.
 */
import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { useCallback, useEffect } from 'react';
import { FlatList, ScrollView, StyleSheet, View } from 'react-native';
import { changeCached } from '../../core/http/changeCached';
import { isMissing, messageOf } from '../../core/http/errors';
import { alert } from '../../core/platform/alert';
import { Diary } from '../../icons/selfCare';
import { FormButton } from '../../ui/FormButton';
import { KeyboardFoot } from '../../ui/KeyboardFoot';
import { Loaded } from '../../ui/Loaded';
import { BackDropLoader } from '../../ui/loaders';
import { Page } from '../../ui/Page';
import { Skeleton, Skeletons } from '../../ui/Skeleton';
import { showFailure, showSnackbar } from '../../ui/snackbar';
import { PALETTE, SPACE } from '../../ui/theme';
import { useChange } from '../../ui/useChange';
import { deleteJournal, type JournalEntry, journalQuery } from './api';
import { journalDrafts, settleStored, useNewPages } from './drafts';
import { DraftRow, JournalRow } from './JournalRow';

/** The diary: all entries, and the way to a new one. */
export function JournalScreen() {
  const navigation = useNavigation();
  // Undefined is not the same as an empty array here: the picture of an empty diary waits for a
  // length of exactly 0, so it does not flash up before the drafts are known.
  const pages = useNewPages();
  const query = useQuery(journalQuery);
  // There are no entries yet. No draft goes by that: a gateway that has lost its server says so, too.
  const hasNone = isMissing(query.error);
  // Without any entry on show the failure stands in the list's place.
  const told = query.data && !query.isFetching && !hasNone ? query.error : null;
  // The value falls back to null during each fetch, so a second failed fetch is told again, while
  // other redraws tell nothing.
  useEffect(() => {
    if (told) showFailure(messageOf(told, 'Failed to load journals'));
  }, [told]);
  const { data: entries } = query;
  const isFocused = useIsFocused();
  // Runs when the screen comes into focus and when entries change while it has it, but not while
  // another screen, perhaps one where a draft is being written, lies on top.
  useEffect(() => {
    if (isFocused && entries) settleStored(entries);
  }, [isFocused, entries]);

  // When the server has no entries, an empty list is handed on as data, so that Loaded gets an
  // answer instead of just an error. Entries already in the cache still go first.
  return (
    <Page isWhite title="Journal">
      <ScrollView style={styles.drafts}>
        {pages?.map((page) => (
          <DraftRow
            key={page}
            name={page}
            onOpen={() => navigation.navigate('JournalAdd', { page })}
          />
        ))}
      </ScrollView>
      <View style={styles.fill}>
        <Loaded
          query={hasNone ? { ...query, data: query.data ?? [] } : query}
          waiting={<Waiting />}
        >
          {(entries) =>
            entries.length > 0 ? <Entries entries={entries} /> : pages?.length === 0 && <Empty />
          }
        </Loaded>
      </View>
      <KeyboardFoot>
        <FormButton
          label="Write your Journal"
          icon="create-outline"
          onPress={() => navigation.navigate('JournalAdd')}
        />
      </KeyboardFoot>
    </Page>
  );
}

function Entries({ entries }: { entries: JournalEntry[] }) {
  const navigation = useNavigation();
  // Draft and cached entry are dropped on success alone, so a failed deletion leaves both. The
  // change is limited to the list's exact key because the filter expects an array of entries;
  // without a cached list it does nothing.
  const { mutate: remove, isPending } = useChange({
    mutationFn: ({ id }: JournalEntry) => deleteJournal(id),
    onSuccess: (_, { id }) => {
      showSnackbar('Journal entry deleted successfully');
      journalDrafts.change(id, null);
      return changeCached<JournalEntry[]>({ ...journalQuery, exact: true }, (all) =>
        all?.filter((one) => one.id !== id),
      );
    },
  });
  // Nothing is deleted until the second button is pressed. The function stays the same as long as
  // remove does, which the memoized rows rely on.
  const ask = useCallback(
    (entry: JournalEntry) =>
      alert('Delete Journal', `Are you sure you want to delete "${entry.title}"?`, [
        { text: 'Cancel', style: 'cancel' },
        { text: 'Delete', style: 'destructive', onPress: () => remove(entry) },
      ]),
    [remove],
  );
  // Just the id travels along; the other screen gets the entry through its own query.
  const open = useCallback(
    ({ id }: JournalEntry) => navigation.navigate('JournalView', { id }),
    [navigation],
  );

  return (
    <>
      <FlatList
        data={entries}
        keyExtractor={({ id }) => String(id)}
        renderItem={({ item }) => <JournalRow entry={item} onOpen={open} onDelete={ask} />}
      />
      {isPending && <BackDropLoader isPatient />}
    </>
  );
}

/** A diary without entries needs no words. */
const Empty = () => (
  <View style={styles.empty}>
    <Diary size={140} color={PALETTE.violet[200]} />
  </View>
);

/**
 * Has the measures of a real row, 96 high with a leaf of 48 by 52, so that little moves when the
 * entries arrive.
 */
const Waiting = () => (
  <Skeletons count={5}>
    <View style={styles.waiting}>
      <Skeleton style={styles.leaf} />
      <View style={styles.lines}>
        <Skeleton style={styles.line} />
        <Skeleton style={styles.longLine} />
      </View>
    </View>
  </Skeletons>
);

/**
 * A ScrollView grows and shrinks by default. With both turned off the drafts take the height of
 * their rows, up to half the page, and the entries get the rest.
 */
const styles = StyleSheet.create({
  // Without a connection they can become many.
  drafts: { flexGrow: 0, flexShrink: 0, maxHeight: '50%' },
  fill: { flex: 1 },
  empty: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  waiting: {
    height: 96,
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.md,
    paddingHorizontal: SPACE.lg,
  },
  leaf: { width: 48, height: 52 },
  lines: { flex: 1, gap: SPACE.sm },
  line: { width: '50%', height: 14 },
  longLine: { width: '85%', height: 12 },
});
