/*
 * Sets out samples of `LeaderRow` with fixed data, one group for its ranking looks and one for
 * what can stand after the name and at the end. Between them they cover rows with and without a
 * rank, a picture or a figure, a team, and one's own row.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { Sample } from '../kit/Sample';
import { LeaderRow } from './LeaderRow';
import { BoldText, Small } from './text';
import { COLORS } from './theme';

const picture = (name: string) => `/static/people/${name}.svg`;
/**
 * The rows pad themselves at the sides, and the tint of one's own row is meant to reach the edges
 * of the sample.
 */
const whole = { padding: 0 };

export function LeaderRowKit() {
  return (
    <>
      <Sample name="LeaderRow: somebody, oneself, a long name without a picture" style={whole}>
        <LeaderRow rank={1} picture={picture('hana')} name="Hana Sato" figure="Steps 52,310" />
        <LeaderRow
          isOwn
          rank={2}
          picture={picture('maya')}
          name="Maya Lindqvist"
          figure="Steps 48,120"
        />
        <LeaderRow rank={103} name="Maximiliane Oberhuber-Schwarzenbacher" figure="Steps 1,208" />
      </Sample>
      <Sample name="LeaderRow: a mark after the name, a score at the end" style={whole}>
        <LeaderRow
          rank={1}
          isTeam
          name="The Early Birds of Lisbon"
          pictureSize={50}
          mark={<Small poppins>(your team)</Small>}
        >
          <BoldText size={16}>214310</BoldText>
        </LeaderRow>
        <LeaderRow
          picture={picture('luca')}
          name="Luca Bianchi"
          mark={<Ionicons name="person" size={14} color={COLORS.blueLight} />}
        >
          <BoldText size={16}>0</BoldText>
        </LeaderRow>
      </Sample>
    </>
  );
}
