/*
 * Draws the row of one recognized food: its name, its serving, a small bar for each nutrient and a
 * button to remove it. The row keeps no state; SeenMeal passes in the item with its quantity
 * already scaled to the portions and does the removing itself.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { StyleSheet, View } from 'react-native';
import { ToolButton } from '../../ui/ToolButton';
import { BoldText, Small } from '../../ui/text';
import { PALETTE, SPACE } from '../../ui/theme';
import { MealServing } from '../frame/MealServing';
import type { AnalyzedItem } from '../records';
import { MACROS } from './Macro';
import { shareOf } from './portions';

interface Props {
  /**
   * A quantity of exactly 1 is shown as "1", others with two decimals, so 1.5 becomes "1.50".
   */
  item: AnalyzedItem;
  /**
   * Takes no argument: the caller binds it to the item's place, because names may repeat.
   */
  onDelete: () => void;
}

/** One food that was seen in the photo. */
export const MealItem = ({ item, onDelete }: Props) => (
  <View style={styles.row}>
    <View style={styles.content}>
      <BoldText size={15} numberOfLines={1}>
        {item.name}
      </BoldText>
      <MealServing
        quantity={item.quantity === 1 ? 1 : item.quantity.toFixed(2)}
        serving={item.serving}
      />
      <View style={styles.bars}>
        {MACROS.map(({ key, color, itemName }) => (
          <MealItemMacro key={key} name={itemName} color={color} share={shareOf(item, key)} />
        ))}
      </View>
    </View>
    <ToolButton label={`Remove ${item.name}`} onPress={onDelete}>
      <Ionicons name="trash-outline" size={20} color={PALETTE.red[600]} />
    </ToolButton>
  </View>
);

/**
 * The text shows the share as it is, while the bar stops at the full track: 120 would read "120%"
 * over a bar of 100%. shareOf has already cut the fraction off, so 12.9 arrives as 12.
 */
const MealItemMacro = ({ name, color, share }: { name: string; color: string; share: number }) => (
  <View style={styles.macro}>
    <Small poppins size={11} color={PALETTE.gray[600]}>
      {`${name}: ${share}%`}
    </Small>
    <View style={styles.track}>
      <View style={[styles.share, { width: `${Math.min(100, share)}%`, backgroundColor: color }]} />
    </View>
  </View>
);

/**
 * Two bars of 47% and a gap of 6% fill a line exactly, so the four wrap into two rows of two.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.xs,
    paddingVertical: SPACE.md,
    borderTopWidth: 1,
    borderTopColor: PALETTE.gray[200],
  },
  content: { flex: 1, gap: SPACE.xs },
  bars: { flexDirection: 'row', flexWrap: 'wrap', columnGap: '6%', rowGap: SPACE.xs },
  macro: { width: '47%', gap: 2 },
  track: { height: 5, borderRadius: 3, overflow: 'hidden', backgroundColor: PALETTE.gray[200] },
  share: { height: '100%', borderRadius: 3 },
});
