/*
 * Reads a list of entries, lets the caller turn them into titled groups of rows, and draws these
 * with a button to remove an entry and one at the foot to add more. The time slots and the days
 * off share it and differ in list, grouping, icon and texts. Removal goes by the entry's id and
 * not by the row, because grouping may split one entry into several rows. Entries that count as
 * removed keep their place, struck through and without a button.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { useQuery } from '@tanstack/react-query';
import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { FormButton } from '../../../ui/FormButton';
import { Loaded, RetryLine } from '../../../ui/Loaded';
import { NoRows } from '../../../ui/NoRows';
import { Skeleton, Skeletons } from '../../../ui/Skeleton';
import { ToolButton } from '../../../ui/ToolButton';
import { BoldText, DefaultText, ItalicText } from '../../../ui/text';
import { COLORS, PALETTE, RADIUS, SPACE, TOUCH } from '../../../ui/theme';
import type { EntryGroup } from './entries';
import { type EntryList, isRemoved } from './lists';
import { TabCard } from './TabCard';
import { useRemoval } from './useRemoval';

/**
 * An id is all that the tab itself needs of an entry; reading the rest is left to groupsOf.
 */
interface Props<Entry extends { id: number }> {
  list: EntryList<Entry>;
  /**
   * Called while rendering with what the query holds, so a new zone regroups the entries without
   * another request. Titles must differ within one result, since they are the React keys of the
   * groups.
   */
  groupsOf: (entries: Entry[]) => EntryGroup[];
  icon: ComponentProps<typeof Ionicons>['name'];
  /** Stands in place of the list when nothing is entered. */
  empty?: string;
  add: { label: string; onPress: () => void };
}

/** What an expert has entered, group by group, and the way to more. */
export function EntriesTab<Entry extends { id: number }>({
  list,
  groupsOf,
  icon,
  empty,
  add,
}: Props<Entry>) {
  const query = useQuery({ queryKey: list.queryKey, queryFn: list.queryFn });
  // The ids in leaving show a busy button. A day off from Mar 5, 10 PM, to Mar 9, 2 AM, has three
  // rows with one id, so removing it from one row makes the buttons of all three busy.
  const { remove, leaving } = useRemoval(list);
  return (
    <TabCard foot={<FormButton {...add} icon="add" />}>
      {/* What has been added since would be missing, and entered again. */}
      {query.isRefetchError && <RetryLine error={query.error} retry={() => void query.refetch()} />}
      <Loaded
        query={query}
        waiting={<EntriesSkeleton />}
        failed={(error, retry) => <RetryLine error={error} retry={retry} />}
      >
        {(entries) => {
          const groups = groupsOf(entries);
          // Taken from the entries, because the rows of a group carry no more than an id and a
          // text.
          const removed = entries.filter(isRemoved).map(({ id }) => id);
          // Without a text for it, as with the days off, an empty list draws no rows and leaves
          // the card with its foot.
          if (groups.length === 0 && empty) return <NoRows text={empty} />;
          return groups.map(({ title, note, rows }, position) => (
            <View key={title} style={[styles.group, position > 0 && styles.next]}>
              <View style={styles.heading}>
                <BoldText size={15} accessibilityRole="header">
                  {title}
                </BoldText>
                {note && (
                  <ItalicText size={12} color={PALETTE.gray[500]}>
                    {note}
                  </ItalicText>
                )}
              </View>
              {rows.map(({ id, text }) => (
                <View key={`${id} ${text}`} style={styles.row}>
                  <Chip icon={icon} text={text} isGone={removed.includes(id)} />
                  {!removed.includes(id) && (
                    <ToolButton
                      label={`Remove ${title}, ${text}`}
                      isBusy={leaving.includes(id)}
                      onPress={() => remove(id)}
                    >
                      <Ionicons name="trash-outline" size={20} color={PALETTE.red[600]} />
                    </ToolButton>
                  )}
                </View>
              ))}
            </View>
          ));
        }}
      </Loaded>
    </TabCard>
  );
}

interface ChipProps {
  icon: ComponentProps<typeof Ionicons>['name'];
  text: string;
  isGone: boolean;
}

/**
 * That an entry is gone does not rest on colour alone: its text is struck through and a word
 * follows it.
 */
const Chip = ({ icon, text, isGone }: ChipProps) => (
  <View style={styles.chip}>
    <Ionicons name={icon} size={18} color={isGone ? FADED : COLORS.blueDark} />
    <DefaultText
      size={14}
      color={isGone ? FADED : undefined}
      style={[styles.text, isGone && styles.gone]}
    >
      {text}
    </DefaultText>
    {isGone && (
      <DefaultText size={12} color={FADED}>
        Removed
      </DefaultText>
    )}
  </View>
);
/**
 * Declared below Chip, which works because Chip reads it when it renders, after the whole module
 * has run.
 */
const FADED = PALETTE.gray[500];

/**
 * The lower bone is as high as a chip at its least, TOUCH, so that the list moves little when the
 * entries arrive.
 */
const EntriesSkeleton = () => (
  <Skeletons count={4}>
    <View style={styles.group}>
      <Skeleton style={styles.titleBone} />
      <Skeleton style={styles.chipBone} />
    </View>
  </Skeletons>
);

const styles = StyleSheet.create({
  group: { gap: SPACE.sm, paddingVertical: SPACE.md },
  next: { borderTopWidth: 1, borderTopColor: PALETTE.gray[200] },
  heading: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'baseline',
    justifyContent: 'space-between',
    columnGap: SPACE.md,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: SPACE.xs },
  chip: {
    flex: 1,
    minHeight: TOUCH,
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.sm,
    paddingHorizontal: SPACE.md,
    paddingVertical: SPACE.sm,
    borderRadius: RADIUS.md,
    backgroundColor: COLORS.lightGrey,
  },
  text: { flex: 1 },
  gone: { textDecorationLine: 'line-through' },
  titleBone: { width: '35%', height: 16 },
  chipBone: { height: TOUCH, borderRadius: RADIUS.md },
});
