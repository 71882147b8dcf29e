/*
 * Draws one square of a home's grid, with the icon at the top right and the title, an arrow and
 * the subtitle at the bottom. The size follows the window, and a press opens the target that came
 * with the props.
 */
import AntDesign from '@expo/vector-icons/AntDesign';
import type { ComponentType } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { open } from '../../core/navigation/navigationRef';
import type { Target } from '../../core/navigation/route';
import { Press } from '../../ui/Press';
import { DefaultText } from '../../ui/text';
import { PALETTE, SHADOW, SPACE } from '../../ui/theme';

/**
 * Either a whole target or neither of its parts: params without a screen do not compile. A tile
 * without a screen ignores the press.
 */
type Props = {
  Icon: ComponentType;
  title: string;
  subtitle: string;
  /** Behind the icon. */
  color: string;
} & (Target | { screen?: undefined; params?: undefined });

/** A square that leads to a screen, two of which stand side by side on every phone. */
export function Tile({ Icon, title, subtitle, color, ...target }: Props) {
  // A window 360 wide gives 150, and one of 320 gives 130, where the title shrinks from 15 to 13.
  // The side is only the least height, so long texts make the tile taller instead of being cut.
  const side = useWindowDimensions().width / 2 - 30;
  return (
    <Press
      accessibilityLabel={`${title}: ${subtitle}`}
      onPress={() => target.screen && open(target)}
      style={[styles.tile, { width: side, minHeight: side }]}
    >
      <View style={[styles.icon, { backgroundColor: color }]}>
        <Icon />
      </View>
      <View>
        <View style={styles.line}>
          <DefaultText
            size={side < 140 ? 13 : 15}
            maxFontSizeMultiplier={1.2}
            color="black"
            style={styles.title}
          >
            {title}
          </DefaultText>
          <AntDesign name="right" size={18} color="black" />
        </View>
        <DefaultText size={12} maxFontSizeMultiplier={1.3} color={PALETTE.gray[500]}>
          {subtitle}
        </DefaultText>
      </View>
    </Press>
  );
}

const styles = StyleSheet.create({
  tile: {
    justifyContent: 'space-between',
    gap: SPACE.sm,
    padding: 10,
    borderRadius: 20,
    backgroundColor: 'white',
    ...SHADOW.card,
  },
  icon: { alignSelf: 'flex-end', padding: SPACE.sm, borderRadius: 14 },
  // The arrow has room at its sides, which long words need on a small phone.
  line: { flexDirection: 'row', alignItems: 'center', marginRight: -5 },
  title: { flex: 1, minWidth: 0 },
});
