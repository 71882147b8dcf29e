/*
 * Draws a tile from an icon component and a title, and opens a screen when the tile is pressed.
 * The item carries both the look and the target, and goes to `open` whole. An item without a
 * screen leaves `onPress` undefined.
 */
import type { ComponentType } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { open } from '../../core/navigation/navigationRef';
import type { Target } from '../../core/navigation/route';
import { Press } from '../Press';
import { BoldText } from '../text';
import { COLORS, SPACE } from '../theme';

export interface TileLook {
  /**
   * The component itself and not an element, because the tile hands it the colour, size and style.
   */
  Icon: ComponentType<{ color?: string; size?: number; style?: StyleProp<ViewStyle> }>;
  color: string;
  size?: number;
  style?: StyleProp<ViewStyle>;
}
/** Without a screen the tile only shows something. */
export type IconTile = TileLook & (Target | { screen?: undefined; params?: undefined });

interface Props {
  title: string;
  item: IconTile;
  /**
   * Goes before the tile's own style, which wins where both set a property: a margin gets through,
   * another background does not.
   */
  style?: StyleProp<ViewStyle>;
}

/** An icon in a box with its name beneath, in a row of its like. */
export function CircleIcons({ title, item, style }: Props) {
  // The icon's style is renamed, as the tile has a `style` prop too.
  const { Icon, color, size, style: iconStyle } = item;
  return (
    <Press
      onPress={item.screen === undefined ? undefined : () => open(item)}
      style={[style, styles.tile]}
    >
      <View style={styles.box}>
        <Icon color={color} size={size} style={iconStyle} />
      </View>
      <BoldText size={9} color={COLORS.blueDark} style={styles.title}>
        {title}
      </BoldText>
    </Press>
  );
}

/**
 * Shared by the box and the title, so that a long name wraps beneath the box and does not widen
 * the tile.
 */
const SIDE = 90;

const styles = StyleSheet.create({
  tile: {
    alignItems: 'center',
    borderRadius: 18,
    backgroundColor: 'white',
    boxShadow: '0 1px 2px rgba(17, 24, 39, 0.14)',
  },
  box: {
    width: SIDE,
    height: SIDE,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 0.5,
    borderColor: '#CFCFCF',
    borderRadius: 20,
    overflow: 'hidden',
  },
  title: { width: SIDE, paddingVertical: SPACE.xs, paddingHorizontal: 2, textAlign: 'center' },
});
