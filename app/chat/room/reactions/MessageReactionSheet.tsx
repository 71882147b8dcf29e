/*
 * Shows who reacted to a message, one tab for each type and one row for each person of the type in
 * view. Groups come from the caller and may change while the sheet is open; the sheet itself keeps
 * only the chosen tab and whether it is open. Closing takes two steps: `isOpen` turns false and
 * the sheet leaves, then `onGone` tells the caller to unmount it. Removing an own reaction is left
 * to the caller as well.
 */
import { useState } from 'react';
import { Pressable, ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import type { Reaction, ReactionUser } from '../../../core/store';
import { BottomSheet } from '../../../ui/BottomSheet';
import { Overlay } from '../../../ui/Overlay';
import { BoldText, DefaultText, Small } from '../../../ui/text';
import { PALETTE, RADIUS, SPACE, TOUCH } from '../../../ui/theme';
import { Avatar } from '../../Avatar';
import { ReactionImage } from './ReactionImage';

interface Props {
  /** The reactions on the message, none of them empty. */
  groups: Reaction[];
  /**
   * May be NaN when there is no user; then no row counts as the user's own.
   */
  userId: number;
  /**
   * Read only when the sheet mounts; a later change does not switch the tab.
   */
  initialReactionType: string;
  /** It has left the screen. */
  onGone: () => void;
  /**
   * Receives the type in view, which after a fallback is not the one first tapped.
   */
  onRemoveReaction: (type: string) => void;
}

/** Lists the reactions to a message with their people. A tap on the user's own takes it back. */
export function MessageReactionSheet({
  groups,
  userId,
  initialReactionType,
  onGone,
  onRemoveReaction,
}: Props) {
  const [chosen, setChosen] = useState(initialReactionType);
  // True from the first render. Turning it false only starts the closing, and the overlay stays
  // until the caller reacts to `onGone`.
  const [isOpen, setOpen] = useState(true);
  const close = () => setOpen(false);
  const { height } = useWindowDimensions();
  // The chosen one may vanish while the sheet is open.
  const group = groups.find(({ reaction_type }) => reaction_type === chosen) ?? groups[0];
  // No groups are left, so there is nothing to show. The return has to stay below the hooks, which
  // must run in the same order on each render.
  if (!group) return null;
  // From here on `type` is used and not `chosen`. If B was chosen and vanishes while A and C
  // remain, A is shown, and the marked tab, the pictures and a removal all mean A.
  const { reaction_type: type } = group;
  // Hands over the type and closes without waiting for an outcome; if the removal is refused, the
  // reaction is still there when the sheet is opened again.
  const remove = () => {
    onRemoveReaction(type);
    close();
  };
  // A tap outside a row of the user's changes nothing: other people are plain views, and only the
  // own row is pressable. The height is limited to 55 percent of the window, so 440 points of 800.
  return (
    <Overlay visible onClose={close}>
      <BottomSheet
        isOpen={isOpen}
        onClose={close}
        onGone={onGone}
        snapPoints={['25%']}
        maxHeight={height * 0.55}
      >
        <BoldText size={16} style={styles.title}>
          Reactions
        </BoldText>
        <ScrollView horizontal showsHorizontalScrollIndicator={false} style={styles.tabs}>
          {groups.map(({ reaction_type, count }) => (
            <Pressable
              key={reaction_type}
              accessibilityRole="tab"
              accessibilityLabel={`${reaction_type.replaceAll('_', ' ')}, ${count}`}
              aria-selected={reaction_type === type}
              onPress={() => setChosen(reaction_type)}
              style={[styles.tab, reaction_type === type && styles.chosen]}
            >
              <ReactionImage type={reaction_type} size={22} />
              <DefaultText size={13}>{count}</DefaultText>
            </Pressable>
          ))}
        </ScrollView>
        {group.users.length === 0 && <NoReactions />}
        {group.users.map((user) =>
          Number(user.id) === userId ? (
            <Pressable
              key={user.id}
              accessibilityRole="button"
              onPress={remove}
              style={[styles.user, styles.own]}
            >
              <Person user={user} type={type} isOwn />
            </Pressable>
          ) : (
            <View key={user.id} style={styles.user}>
              <Person user={user} type={type} />
            </View>
          ),
        )}
      </BottomSheet>
    </Overlay>
  );
}

/**
 * Shown when a group has a count but its list of users is empty, which the filter on `count` does
 * not rule out.
 */
const NoReactions = () => (
  <DefaultText size={14} color={PALETTE.gray[500]} style={styles.none}>
    No reactions yet
  </DefaultText>
);

/**
 * `isOwn` changes only the name and the hint; the press itself belongs to the row around it.
 */
const Person = ({ user, type, isOwn }: { user: ReactionUser; type: string; isOwn?: boolean }) => (
  <>
    <Avatar uri={user.img} />
    <View style={styles.name}>
      <DefaultText size={14} numberOfLines={1}>
        {isOwn ? 'You' : user.name}
      </DefaultText>
      {isOwn ? (
        <Small poppins size={11} color={PALETTE.gray[500]}>
          Tap to remove
        </Small>
      ) : null}
    </View>
    <ReactionImage type={type} />
  </>
);

const styles = StyleSheet.create({
  title: { paddingHorizontal: SPACE.lg },
  tabs: { flexGrow: 0, paddingHorizontal: SPACE.md, marginVertical: SPACE.sm },
  tab: {
    minHeight: TOUCH,
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.sm,
    marginHorizontal: SPACE.xs,
    paddingHorizontal: SPACE.md,
    borderWidth: 1,
    borderColor: PALETTE.gray[200],
    borderRadius: RADIUS.pill,
  },
  chosen: { borderColor: PALETTE.blue[200], backgroundColor: PALETTE.blue[100] },
  user: {
    minHeight: 60,
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.md,
    paddingHorizontal: SPACE.lg,
  },
  own: { backgroundColor: PALETTE.slate[50] },
  name: { flex: 1 },
  none: { padding: SPACE.lg, textAlign: 'center' },
});
