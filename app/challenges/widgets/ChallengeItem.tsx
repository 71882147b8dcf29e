/*
 * Draws a challenge as a card with picture, name and facts, and hands the whole challenge back
 * when it is pressed. `memo` skips the drawing while `item` and `onClick` are the same objects as
 * before, so a list that makes a new function each time loses that gain.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Picture } from '../../core/platform/picture';
import { Press } from '../../ui/Press';
import { BoldText } from '../../ui/text';
import { PALETTE, RADIUS, SPACE } from '../../ui/theme';
import type { ChallengeRecord } from '../records';
import { ChallengeFacts } from './ChallengeFacts';

interface Props {
  item: ChallengeRecord;
  /** Gets the challenge, so that a list may hand the same function to all its cards. */
  onClick: (challenge: ChallengeRecord) => void;
}

/** One challenge in a list. */
export const ChallengeItem = memo(({ item, onClick }: Props) => (
  <Press onPress={() => onClick(item)} style={styles.card}>
    <Picture source={{ uri: item.img }} contentFit="cover" style={styles.picture} />
    <View style={styles.body}>
      <BoldText size={14} numberOfLines={1}>
        {item.name}
      </BoldText>
      <ChallengeFacts challenge={item} />
    </View>
  </Press>
));

/**
 * `flex: 1` gives the body the width that the picture leaves, so a long name is cut to its one
 * line there.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    gap: SPACE.md,
    padding: SPACE.md,
    borderWidth: 1,
    borderColor: PALETTE.gray[200],
    borderRadius: RADIUS.lg,
    backgroundColor: 'white',
  },
  picture: {
    width: 40,
    height: 40,
    borderRadius: RADIUS.sm,
    backgroundColor: PALETTE.gray[200],
  },
  body: { flex: 1, gap: SPACE.xs },
});
