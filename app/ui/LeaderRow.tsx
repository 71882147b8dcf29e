import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Portrait } from './Portrait';
import { RoundPicture } from './RoundPicture';
import { BoldText, DefaultText } from './text';
import { COLORS, PALETTE, SPACE } from './theme';

interface Props {
  /** Missing where the rows are no ranking, as in a search. */
  rank?: number | string;
  picture?: string | null;
  name: string;
  /** A sign or a word right after the name, or beneath a long one. */
  mark?: ReactNode;
  /** A line under the name: "Steps 8,214". */
  figure?: string;
  pictureSize?: number;
  /** A team without a picture is not shown as a person. */
  isTeam?: boolean;
  /** The row of whoever looks at the board. */
  isOwn?: boolean;
  /** At the end of the row: a score, a button. */
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** One place on a board of people or teams. */
export const LeaderRow = ({
  rank,
  picture,
  name,
  mark,
  figure,
  pictureSize = 40,
  isTeam = false,
  isOwn = false,
  children,
  style,
}: Props) => (
  <View style={[styles.row, isOwn && styles.own, style]}>
    {rank !== undefined && (
      <BoldText size={14} color={PALETTE.gray[600]} style={styles.rank}>
        {`# ${rank}`}
      </BoldText>
    )}
    {isTeam ? (
      <RoundPicture uri={picture} size={pictureSize} />
    ) : (
      <Portrait uri={picture} size={pictureSize} />
    )}
    <View style={styles.texts}>
      <View style={styles.name}>
        <BoldText size={15} color={COLORS.blueDark} numberOfLines={2} style={styles.shrink}>
          {name}
        </BoldText>
        {mark ? <View>{mark}</View> : null}
      </View>
      {figure !== undefined && (
        <DefaultText size={12} color={PALETTE.gray[600]}>
          {figure}
        </DefaultText>
      )}
    </View>
    {children}
  </View>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.md,
    paddingHorizontal: SPACE.lg,
    paddingVertical: SPACE.sm,
  },
  own: { backgroundColor: '#e2fafe' },
  // Room for two digits, so that pictures and names stand in line, and not more: names need it.
  rank: { minWidth: 32 },
  texts: { flex: 1 },
  // Of a long name nothing would be left beside the mark, which then stands beneath it.
  name: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: SPACE.xs },
  shrink: { flexShrink: 1 },
});
