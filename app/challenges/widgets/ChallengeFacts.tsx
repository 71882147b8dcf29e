import Feather from '@expo/vector-icons/Feather';
import type { ComponentProps } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { formatDate } from '../../core/dates/dates';
import { plainValue } from '../../core/numbers';
import { Small } from '../../ui/text';
import { COLORS, PALETTE, SPACE } from '../../ui/theme';
import type { ChallengeRecord } from '../records';

interface Props {
  icon: ComponentProps<typeof Feather>['name'];
  text: string;
  style?: ViewStyle;
}

const Fact = ({ icon, text, style }: Props) => (
  <View style={[styles.fact, style]}>
    <Feather name={icon} size={13} color={COLORS.blueLight} />
    <Small poppins size={11} color={PALETTE.gray[600]} style={styles.text}>
      {text}
    </Small>
  </View>
);

/** How many take part, when, and what for. The days are those of the phone's zone. */
export const ChallengeFacts = ({ challenge }: { challenge: ChallengeRecord }) => {
  const { member_count, start, end, target, tracker } = challenge;
  const days = [start, end].map((moment) => formatDate(moment, 'Do MMM')).join(' - ');
  return (
    <View style={styles.row}>
      {member_count !== undefined && (
        <Fact icon="users" text={plainValue(member_count)} style={styles.count} />
      )}
      <Fact icon="calendar" text={days} />
      {target !== undefined && (
        <Fact icon="target" text={`${target} ${tracker.unit}/day`} style={styles.line} />
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', columnGap: SPACE.sm, rowGap: SPACE.xs },
  fact: { flexDirection: 'row', alignItems: 'center', gap: SPACE.xs, flexShrink: 1 },
  // In a list the days stand under each other.
  count: { minWidth: 52 },
  // Few phones have room for it beside the others, and all cards are to be as high.
  line: { width: '100%' },
  text: { flexShrink: 1 },
});
