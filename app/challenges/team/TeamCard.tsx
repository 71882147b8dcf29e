/*
 * Shows a team's description, daily target and number of members in one card. What is lacking is
 * left out: an empty description gives no text, and an undefined figure no row.
 */
import Feather from '@expo/vector-icons/Feather';
import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { plainValue } from '../../core/numbers';
import { Card } from '../../ui/Card';
import { BoldText, DefaultText } from '../../ui/text';
import { COLORS, PALETTE, SPACE } from '../../ui/theme';
import type { ChallengeTeam } from '../records';

interface FactProps {
  icon: ComponentProps<typeof Feather>['name'];
  /**
   * Undefined hides the row, while 0 does not: the comparison is strict, so a team with a
   * `member_count` of 0 still reads "0 members".
   */
  figure: number | string | undefined;
  unit: string;
}

const Fact = ({ icon, figure, unit }: FactProps) =>
  figure === undefined ? null : (
    <View style={styles.fact}>
      <Feather name={icon} size={15} color={COLORS.blueLight} />
      <DefaultText size={13} color={PALETTE.gray[600]} style={styles.text}>
        <BoldText color={COLORS.textColorDark}>{figure}</BoldText> {unit}
      </DefaultText>
    </View>
  );

export const TeamCard = ({ team }: { team: ChallengeTeam }) => (
  <Card style={styles.card}>
    {team.desc !== '' && <DefaultText size={14}>{team.desc}</DefaultText>}
    <Fact
      icon="target"
      figure={team.challenge.target}
      unit={`${team.challenge.Tracker.unit}/Days`}
    />
    <Fact icon="users" figure={team.member_count && plainValue(team.member_count)} unit="members" />
  </Card>
);

/**
 * `flexShrink` lets a long unit wrap beside its icon instead of running out of the row.
 */
const styles = StyleSheet.create({
  card: { gap: SPACE.sm },
  fact: { flexDirection: 'row', alignItems: 'center', gap: SPACE.sm },
  text: { flexShrink: 1 },
});
