/*
 * Defines the four nutrients that the photo screens show and draws the box with one nutrient's
 * total. The list is shared: SeenMeal makes a box of each entry, and MealItem a bar, so order,
 * names and colours agree in both. The box does no arithmetic; its total arrives as text, already
 * fixed to two decimals by totalOf.
 */
import Feather from '@expo/vector-icons/Feather';
import { StyleSheet, View } from 'react-native';
import { Lucide } from '../../icons/lucide';
import { BoldText, Small } from '../../ui/text';
import { PALETTE, RADIUS, SPACE } from '../../ui/theme';

/** In their order, with the colours that also mark them in each item. */
export const MACROS = [
  {
    key: 'protein',
    name: 'Protein',
    itemName: 'Protein',
    color: PALETTE.red[500],
    tint: PALETTE.red[100],
  },
  { key: 'fat', name: 'Fat', itemName: 'Fats', color: PALETTE.blue[500], tint: PALETTE.blue[100] },
  {
    key: 'carbs',
    name: 'Carbs',
    itemName: 'Carbs',
    color: PALETTE.orange[500],
    tint: PALETTE.orange[100],
  },
  {
    key: 'fiber',
    name: 'Fiber',
    itemName: 'Fiber',
    color: PALETTE.purple[500],
    tint: PALETTE.purple[100],
  },
] as const;

/**
 * Functions rather than elements, so that the colour stays in MACROS alone. Macro looks them up by
 * the entry's key, so a nutrient added to that list needs an icon under the same key here.
 */
const ICONS = {
  protein: (color: string) => <Feather name="droplet" size={18} color={color} />,
  fat: (color: string) => <Feather name="wind" size={18} color={color} />,
  carbs: (color: string) => <Lucide name="wheat" size={18} color={color} />,
  fiber: (color: string) => <Lucide name="leaf" size={18} color={color} />,
};

/** How much of a nutrient the whole meal holds. */
export const Macro = ({ macro, total }: { macro: (typeof MACROS)[number]; total: string }) => (
  <View style={styles.box}>
    <View style={[styles.icon, { backgroundColor: macro.tint }]}>
      {ICONS[macro.key](macro.color)}
    </View>
    <Small poppins color={PALETTE.gray[600]} maxFontSizeMultiplier={1.3}>
      {macro.name}
    </Small>
    <BoldText size={13} maxFontSizeMultiplier={1.3}>
      {`${total}g`}
    </BoldText>
  </View>
);

/**
 * The equal flex gives the four boxes the same width in SeenMeal's row, however long their figures
 * are.
 */
const styles = StyleSheet.create({
  box: {
    flex: 1,
    alignItems: 'center',
    gap: 2,
    paddingVertical: SPACE.sm,
    borderWidth: 1,
    borderColor: PALETTE.gray[200],
    borderRadius: RADIUS.md,
  },
  icon: {
    width: 32,
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: RADIUS.pill,
  },
});
