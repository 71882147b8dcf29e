/*
 * Draws a glass with its amount written on it and water that stands as high as the given part of
 * the goal. The water is moved down by what is still empty, the glass cuts off what sticks out,
 * and a change of level glides.
 */
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { BoldText } from '../../ui/text';
import { COLORS, FILL, PALETTE } from '../../ui/theme';
import { GLASS_HEIGHT } from '../tips';

/** A glass that fills up towards the day's goal. */
export function Glass({ part, amount }: { part: number; amount: string }) {
  // Held between 0 and 1, so that 12 glasses of 10 fill it like 10 do. A part of 0.3 moves the
  // water down by 0.7 of the height.
  const level = Math.min(1, Math.max(0, part)) * GLASS_HEIGHT;
  return (
    <View accessible accessibilityLabel={amount} style={styles.glass}>
      <Animated.View
        style={[styles.water, rising, { transform: [{ translateY: GLASS_HEIGHT - level }] }]}
      />
      <BoldText
        size={15}
        // Larger, it would break within the glass.
        maxFontSizeMultiplier={1.1}
        color={COLORS.textColorDark}
        style={styles.amount}
      >
        {amount}
      </BoldText>
    </View>
  );
}

const rising = {
  transitionProperty: 'transform',
  transitionDuration: 350,
  transitionTimingFunction: 'ease-out',
} as const;

const styles = StyleSheet.create({
  glass: {
    width: 100,
    height: GLASS_HEIGHT,
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 3,
    borderTopWidth: 0,
    borderColor: PALETTE.sky[100],
    borderBottomLeftRadius: 26,
    borderBottomRightRadius: 26,
    backgroundColor: PALETTE.sky[50],
  },
  amount: { textAlign: 'center' },
  water: { ...FILL, backgroundColor: COLORS.blueLight },
});
