/*
 * Shows what a challenge is about: its description, unless that is empty, above the same line of
 * facts that ChallengeItem shows in a list.
 */
import { StyleSheet } from 'react-native';
import { Card } from '../../ui/Card';
import { DefaultText } from '../../ui/text';
import { SPACE } from '../../ui/theme';
import type { ChallengeRecord } from '../records';
import { ChallengeFacts } from './ChallengeFacts';

export const AboutCard = ({ challenge }: { challenge: ChallengeRecord }) => (
  <Card style={styles.card}>
    {challenge.desc !== '' && <DefaultText size={14}>{challenge.desc}</DefaultText>}
    <ChallengeFacts challenge={challenge} />
  </Card>
);

const styles = StyleSheet.create({ card: { gap: SPACE.md } });
