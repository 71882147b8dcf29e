/*
 * Draws a row of stars in one of two forms, chosen by whether `onChange` is given. With it, each
 * star is a radio that reports its number from 1 upwards; without it, the row is one image to a
 * screen reader, with the score as its label. The component keeps no choice of its own: the owner
 * must pass the new `value` back for the stars to change.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { useState } from 'react';
import {
  Dimensions,
  Pressable,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { PALETTE, touchSlop } from './theme';

const windowWidth = Dimensions.get('window').width;

export interface RatingsProps {
  value?: number;
  /** Without it the stars only show a score. */
  onChange?: (value: number) => void;
  outOf?: number;
  /** The stars are sized by it. */
  width?: number;
  style?: StyleProp<ViewStyle>;
}

export function Ratings({
  value = 0,
  onChange,
  outOf = 5,
  width = windowWidth,
  style,
}: RatingsProps) {
  const [count] = useState(outOf);
  // The cells together take 70% of the width: at 250 wide with five stars each is 35, and its icon
  // 28.
  const side = (width * 0.7) / outOf;
  const stars = Array.from({ length: count }, (_, index) => index + 1);
  // There are no half stars: a value of 3.5 fills the fourth, since 3 < 3.5, and leaves the fifth
  // as an outline. Only a whole value has a star that equals it and is enlarged.
  const drawStar = (star: number) => (
    <Ionicons
      name={star - 1 < value ? 'star' : 'star-outline'}
      size={side * 0.8}
      color={PALETTE.yellow[400]}
      style={star === value && styles.chosen}
    />
  );
  const cell = [styles.cell, { width: side, height: side }];

  if (!onChange) {
    return (
      <View
        accessible
        accessibilityRole="image"
        // An average is read out with one digit, not with all of them.
        accessibilityLabel={`${Math.round(value * 10) / 10} of ${count} stars`}
        style={[styles.row, style]}
      >
        {stars.map((star) => (
          <View key={star} style={cell}>
            {drawStar(star)}
          </View>
        ))}
      </View>
    );
  }
  return (
    <View accessibilityRole="radiogroup" style={[styles.row, style]}>
      {stars.map((star) => (
        <Pressable
          key={star}
          accessibilityRole="radio"
          accessibilityLabel={star === 1 ? '1 star' : `${star} stars`}
          aria-checked={star === value}
          // The stars stand side by side, so the touch area can only grow in height.
          hitSlop={{ ...touchSlop(side), left: 0, right: 0 }}
          onPress={() => onChange(star)}
          style={cell}
        >
          {drawStar(star)}
        </Pressable>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignSelf: 'center' },
  cell: { alignItems: 'center', justifyContent: 'center' },
  chosen: { transform: [{ scale: 1.2 }] },
});
