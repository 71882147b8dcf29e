import Feather from '@expo/vector-icons/Feather';
import Ionicons from '@expo/vector-icons/Ionicons';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { plainValue } from '../../core/numbers';
import { LeaderRow } from '../../ui/LeaderRow';
import { Press } from '../../ui/Press';
import { ToolButton } from '../../ui/ToolButton';
import { BoldText, Small } from '../../ui/text';
import { COLORS, PALETTE, RADIUS, SPACE } from '../../ui/theme';
import type { TeamRow } from '../records';

interface Props {
  row: TeamRow;
  /** Missing in what a search has found. */
  rank?: number;
  /** Says that it is the user's own place: "(you)". */
  own?: string;
  isTeam?: boolean;
  isAdmin?: boolean;
  /** On a board that has the screen to itself. */
  isFramed?: boolean;
  /** Both get the row, so that all rows share one function, and a further page draws none anew. */
  onPress?: (row: TeamRow) => void;
  onRemove?: (row: TeamRow) => void;
}

/** The place of a member or a team on any board of a challenge. */
export const Place = memo((props: Props) => {
  const { row, rank, own, isTeam, isAdmin, isFramed, onPress, onRemove } = props;
  const mark = (own || isAdmin) && (
    <Small poppins color={isFramed ? COLORS.blueDark : PALETTE.gray[500]}>
      {own}
      {own && isAdmin && ' '}
      {isAdmin && <Ionicons name="person" size={13} accessibilityLabel="Admin" />}
    </Small>
  );
  const frame = isFramed && [styles.frame, own !== undefined && styles.own];
  const place = (
    <LeaderRow
      rank={rank}
      picture={row.img}
      pictureSize={35}
      isTeam={isTeam}
      name={row.name}
      mark={mark}
      style={isFramed ? styles.framedRow : styles.row}
    >
      <BoldText size={14} color={PALETTE.gray[600]}>
        {plainValue(row.value)}
      </BoldText>
      {onRemove && (
        <ToolButton
          label={`Remove ${row.name}`}
          onPress={() => onRemove(row)}
          style={styles.remove}
        >
          <Feather name="minus-circle" size={20} color={PALETTE.red[600]} />
        </ToolButton>
      )}
    </LeaderRow>
  );
  // A row that cannot be pressed must not make the button in it look so, too.
  return onPress ? (
    <Press onPress={() => onPress(row)} style={frame}>
      {place}
    </Press>
  ) : (
    <View style={frame}>{place}</View>
  );
});

const styles = StyleSheet.create({
  row: { paddingHorizontal: SPACE.md },
  frame: {
    marginHorizontal: SPACE.lg,
    marginBottom: SPACE.sm,
    // As wide as the frame of one's own place, or the names would not stand in line.
    padding: 1,
    borderWidth: 1,
    borderColor: PALETTE.gray[200],
    borderRadius: RADIUS.lg,
    backgroundColor: 'white',
  },
  own: { padding: 0, borderWidth: 2, borderColor: COLORS.blueLight },
  framedRow: { minHeight: 52, gap: SPACE.sm, paddingHorizontal: SPACE.md },
  remove: { margin: -SPACE.sm, marginRight: -SPACE.md },
});
