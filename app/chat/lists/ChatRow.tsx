import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { type Datable, newReadableTime } from '../../core/dates/dates';
import { Press } from '../../ui/Press';
import { Skeleton, Skeletons } from '../../ui/Skeleton';
import { DefaultText, Small } from '../../ui/text';
import { COLORS, PALETTE, SPACE, type TextColor } from '../../ui/theme';
import { useLocalTimes } from '../../ui/useClock';

interface Props {
  picture: ReactNode;
  title?: string;
  /** Beside the title: what the chat is about. */
  tag?: string;
  /** Under the title: the newest message, or what the chat is for. */
  line?: ReactNode;
  time?: Datable;
  unread?: number;
  /** Colour of the time and the line while there is something unread. */
  accent?: TextColor;
  /** At the end of the row. */
  end?: ReactNode;
  /** Under the row, over its whole width. */
  children?: ReactNode;
  onPress: () => void;
}

/** One chat in a list. */
export function ChatRow({
  picture,
  title,
  tag,
  line,
  time,
  unread = 0,
  accent = COLORS.blueDark,
  end,
  children,
  onPress,
}: Props) {
  useLocalTimes();
  const tone = unread > 0 ? accent : PALETTE.gray[500];
  return (
    <Press isRow onPress={onPress} style={styles.card}>
      <View style={styles.row}>
        {picture}
        <View style={styles.texts}>
          <View style={[styles.line, styles.first]}>
            <View style={styles.names}>
              {title ? (
                <DefaultText size={16} numberOfLines={1} style={styles.name}>
                  {title}
                </DefaultText>
              ) : null}
              {tag ? (
                <DefaultText
                  size={14}
                  color={COLORS.blueDark}
                  numberOfLines={1}
                  style={styles.name}
                >
                  {tag}
                </DefaultText>
              ) : null}
            </View>
            {time ? (
              <Small poppins size={11} color={tone}>
                {newReadableTime(time)}
              </Small>
            ) : null}
          </View>
          <View style={styles.line}>
            <View style={styles.fill}>
              {typeof line === 'string' ? <LineText color={tone}>{line}</LineText> : line}
            </View>
            {unread > 0 && (
              <View style={styles.badge} accessible accessibilityLabel={`${unread} unread`}>
                <Small poppins size={11} color="white">
                  {unread}
                </Small>
              </View>
            )}
          </View>
        </View>
        {end}
      </View>
      {children}
    </Press>
  );
}

/** Keeps the place of a row that is still to come, so that no finger meets another chat than it aimed at. */
export const WaitingRow = () => (
  <Skeletons style={styles.card}>
    <View style={styles.row}>
      <Skeleton style={styles.disc} />
      <View style={[styles.texts, styles.bars]}>
        <Skeleton style={styles.bar} />
        <Skeleton style={[styles.bar, styles.short]} />
      </View>
    </View>
  </Skeletons>
);

export const LineText = ({ color, children }: { color?: TextColor; children: string }) => (
  <DefaultText size={12} color={color} numberOfLines={1} style={styles.preview}>
    {children}
  </DefaultText>
);

const styles = StyleSheet.create({
  card: {
    paddingHorizontal: 20,
    paddingVertical: 10,
    backgroundColor: 'white',
    borderBottomWidth: 1,
    borderBottomColor: PALETTE.slate[200],
  },
  row: { minHeight: 60, flexDirection: 'row', alignItems: 'center', gap: SPACE.md },
  fill: { flex: 1 },
  texts: { flex: 1, gap: 2 },
  line: { minHeight: 22, flexDirection: 'row', alignItems: 'center', gap: SPACE.sm },
  first: { alignItems: 'baseline' },
  // Where both do not fit beside each other, the service stands under the name.
  names: {
    flex: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'baseline',
    columnGap: SPACE.xs,
  },
  name: { maxWidth: '100%' },
  preview: { flexShrink: 1 },
  disc: { width: 60, height: 60, borderRadius: 30 },
  bars: { gap: SPACE.md },
  bar: { width: '40%', height: 12 },
  short: { width: '25%' },
  badge: {
    minWidth: 20,
    height: 20,
    paddingHorizontal: 6,
    borderRadius: 10,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: COLORS.blueDark,
  },
});
