/*
 * Draws the date of an entry as a small calendar leaf, the month over the day, with the time
 * beneath.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { formatDate, utcDate } from '../../core/dates/dates';
import { BoldText, DefaultText } from '../../ui/text';
import { COLORS, PALETTE, RADIUS, SHADOW } from '../../ui/theme';
import { useLocalTimes } from '../../ui/useClock';

/** The day and the time of an entry, as a leaf of a calendar. One that cannot be read leaves it empty. */
export const DateCard = memo(({ date }: { date: string }) => {
  // What the hook returns is not used. memo skips a new drawing while the date string stays the
  // same, so any other redraw has to come from a hook in here.
  useLocalTimes();
  // Read once for all three formats, so month, day and time belong to the same moment.
  const moment = utcDate(date);
  return (
    <View style={styles.place}>
      <View style={styles.card}>
        <View style={styles.month}>
          <BoldText size={12} color="white" allowFontScaling={false}>
            {formatDate(moment, 'MMM')}
          </BoldText>
        </View>
        <BoldText size={18} color={COLORS.textColorDark} allowFontScaling={false}>
          {formatDate(moment, 'DD')}
        </BoldText>
      </View>
      <DefaultText size={12} color={PALETTE.gray[500]} maxFontSizeMultiplier={1.2}>
        {formatDate(moment, 'HH:mm')}
      </DefaultText>
    </View>
  );
});

/**
 * The leaf has a fixed size and cuts off what runs over, which is why its texts do not scale.
 */
const styles = StyleSheet.create({
  place: { width: 48, alignItems: 'center', gap: 2 },
  card: {
    width: 48,
    height: 52,
    alignItems: 'center',
    borderRadius: RADIUS.md,
    backgroundColor: 'white',
    overflow: 'hidden',
    ...SHADOW.card,
  },
  month: {
    width: '100%',
    minHeight: 20,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: COLORS.blueDark,
  },
});
