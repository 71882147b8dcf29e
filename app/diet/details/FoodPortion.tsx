/*
 * Lets the user choose a serving of a food and how many of them, and shows what that amount holds.
 * The number and the chosen serving are the only state; the figures are worked out from them on
 * each render, so they follow the counter and the menu at once. ADD hands both to onAdd and stores
 * nothing itself, while isAdding comes back from the parent to keep the button busy. The food's
 * picture is drawn twice, blurred behind everything and round in the middle.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { Fragment, useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { Picture } from '../../core/platform/picture';
import { CompactHeader } from '../../ui/CompactHeader';
import { FormButton } from '../../ui/FormButton';
import { Menu, MenuOption } from '../../ui/Menu';
import { Press } from '../../ui/Press';
import { HomeBarGap, Screen } from '../../ui/Screen';
import { ServerPicture } from '../../ui/ServerPicture';
import { BoldText, DefaultText, Small } from '../../ui/text';
import { CLEAR, COLORS, COLUMN, FILL, PALETTE, RADIUS, SPACE, TOUCH } from '../../ui/theme';
import { Counter } from '../frame/Counter';
import type { FoodDetails, FoodServing } from '../records';

/**
 * Stands in for both pictures: behind the page when there is no address or it is still loading,
 * and as the round picture's own image.
 */
const placeholder = require('../../images/diet/food-placeholder.png');

/**
 * The keys pick from details, whose values are per 100 g. With 120 kcal per 100 g, 2 servings of
 * 250 g show 120 / 100 * 2 * 250 = 600.00.
 */
const FIGURES = [
  { title: 'Calories', unit: 'kcal', key: 'calories' },
  { title: 'Protein', unit: 'g', key: 'protein' },
  { title: 'Fat', unit: 'g', key: 'fat' },
  { title: 'Carbs', unit: 'g', key: 'carbs' },
] as const;

/**
 * What the user has settled on. The total weight is the quantity times the serving's weight, so 2
 * of 250 g are 500 g.
 */
export interface Portion {
  serving: FoodServing;
  quantity: number;
}

interface Props {
  name: string;
  /** The address of the food's picture, if there is one. */
  picture?: string;
  details: FoodDetails['details'];
  /**
   * At least one, as the type demands: the first is chosen at the start and is what a lost choice
   * falls back to. FoodScreen shows an error instead of this page when there is none.
   */
  servings: [FoodServing, ...FoodServing[]];
  isAdding: boolean;
  /**
   * Gets the serving and the quantity, not the figures on show, which are rounded to two decimals
   * for reading.
   */
  onAdd: (portion: Portion) => void;
}

/** How much of a food it is, and what that much holds. */
export function FoodPortion({ name, picture, details, servings, isAdding, onAdd }: Props) {
  const { width, height } = useWindowDimensions();
  // Kept when another serving is chosen: 2 plates become 2 of the new serving, and the figures
  // change with its weight.
  const [quantity, setQuantity] = useState(1);
  // The place in the list, not the serving itself, so that a food that is read again shows its new
  // weight. With place 2 chosen and two servings left, nothing is found there and the first one is
  // used.
  const [chosen, setChosen] = useState(0);
  // A food that is read again may have lost a serving.
  const serving = servings[chosen] ?? servings[0];
  // Taken from the shorter side, so the circle fits upright and on its side: a window of 400 by
  // 800 gives 280, and half of that as the radius makes it round. A turned device renders this
  // again with its new size.
  const side = Math.min(width, height) * 0.7;
  return (
    <View style={styles.fill}>
      <Picture
        source={picture ? { uri: picture } : placeholder}
        placeholder={placeholder}
        placeholderContentFit="cover"
        contentFit="cover"
        blurRadius={2.5}
        style={FILL}
      />
      <View style={styles.shade} />
      <Screen style={CLEAR}>
        <CompactHeader iconColor="white" />
        <ScrollView style={styles.fill} contentContainerStyle={styles.top}>
          <BoldText
            size={24}
            color="white"
            numberOfLines={1}
            accessibilityRole="header"
            style={styles.name}
          >
            {name}
          </BoldText>
          <ServerPicture
            // Another address is another picture, which has to load first.
            key={picture}
            uri={picture ?? ''}
            own={placeholder}
            style={{ width: side, height: side, borderRadius: side / 2 }}
          />
        </ScrollView>
        <View style={styles.panel}>
          <Counter label="servings" count={quantity} onChange={setQuantity} />
          <View style={styles.figures}>
            {FIGURES.map(({ title, unit, key }, index) => (
              <Fragment key={key}>
                {index > 0 && <View style={styles.rule} />}
                <View style={styles.figure}>
                  <Small poppins color={PALETTE.gray[500]}>
                    {title}
                  </Small>
                  <BoldText size={14} maxFontSizeMultiplier={1.3} style={styles.number}>
                    {((details[key] / 100) * quantity * serving.weight).toFixed(2)}
                    <Small poppins size={11} color={PALETTE.gray[500]}>
                      {`\u00A0${unit}`}
                    </Small>
                  </BoldText>
                </View>
              </Fragment>
            ))}
          </View>
          <View style={styles.servings}>
            <Ionicons name="restaurant" size={18} color={COLORS.blueDark} />
            <DefaultText size={14}>Servings</DefaultText>
            <Menu
              triggerStyle={styles.menu}
              trigger={({ open, isOpen }) => (
                <Press
                  accessibilityRole="combobox"
                  accessibilityLabel={`Serving: ${textOf(serving)}`}
                  aria-expanded={isOpen}
                  onPress={open}
                  style={styles.trigger}
                >
                  <ServingText {...serving} />
                  <Ionicons name="chevron-down" size={18} color={PALETTE.gray[600]} />
                </Press>
              )}
            >
              {servings.map((one, index) => (
                <MenuOption key={one.id} onSelect={() => setChosen(index)}>
                  <ServingText {...one} />
                </MenuOption>
              ))}
            </Menu>
          </View>
          <FormButton
            label="ADD"
            icon="add"
            isBusy={isAdding}
            onPress={() => onAdd({ serving, quantity })}
          />
          <HomeBarGap />
        </View>
      </Screen>
    </View>
  );
}

/**
 * A plain string, such as '1 Plate (250 g)', because an accessibility label cannot hold the nested
 * text of ServingText. The two should keep the same wording, or a screen reader tells something
 * else than the screen shows.
 */
const textOf = ({ description, weight }: FoodServing) => `${description} (${weight} g)`;

/**
 * Used for the trigger and for the options of the menu, so a choice looks the same in both. The
 * weight is nested in the same text, which lets the two wrap together.
 */
const ServingText = ({ description, weight }: FoodServing) => (
  <BoldText size={14} style={styles.serving}>
    {description}
    <Small poppins color={PALETTE.gray[500]}>{` (${weight} g)`}</Small>
  </BoldText>
);

/**
 * The backdrop and the shade fill the page and are drawn first, so the content lies over them. The
 * upper part grows to centre the name and picture and scrolls when they do not fit, while the
 * panel with the ADD button stays below it, outside the scrolling.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  // White letters stay readable on a light plate.
  shade: { ...FILL, backgroundColor: 'rgba(17, 24, 39, 0.45)' },
  top: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: SPACE.md,
    padding: SPACE.md,
  },
  name: { maxWidth: '100%' },
  panel: {
    ...COLUMN,
    gap: SPACE.md,
    padding: SPACE.lg,
    borderTopLeftRadius: RADIUS.lg,
    borderTopRightRadius: RADIUS.lg,
    backgroundColor: 'white',
  },
  figures: { flexDirection: 'row' },
  // Each as wide as its figure asks: those of a whole meal are long.
  figure: { flexGrow: 1, alignItems: 'center', paddingHorizontal: 2 },
  number: { textAlign: 'center' },
  rule: { width: 1, backgroundColor: PALETTE.gray[200] },
  servings: { flexDirection: 'row', alignItems: 'center', gap: SPACE.sm },
  menu: { flex: 1 },
  trigger: {
    minHeight: TOUCH,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: SPACE.sm,
  },
  serving: { flexShrink: 1 },
});
