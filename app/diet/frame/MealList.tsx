/*
 * Lists meals in one foldable section per entry of MEAL_TYPES, in that order. MealList picks each
 * type's meals out of the timeline and passes the remaining props on unchanged; a section sums the
 * calories for its head and draws the rows. What stands at the end of a row comes from the caller,
 * as children is a function called with the meal. Whether a section is open is its own state,
 * while the meals belong to the caller.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import MaterialIcons from '@expo/vector-icons/MaterialIcons';
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Disc } from '../../ui/Disc';
import { Fold } from '../../ui/Fold';
import { ToolButton } from '../../ui/ToolButton';
import { BoldText, DefaultText, Small } from '../../ui/text';
import { COLORS, PALETTE, RADIUS, SHADOW, SPACE } from '../../ui/theme';
import { MEAL_TYPES } from '../mealTypes';
import type { FoodTimeline, MealType, PlannedMeal, TrackedMeal } from '../records';
import { MealServing } from './MealServing';
import { NoMeals, UnknownMeals } from './NoMeals';

interface Props<Meal> {
  /**
   * Undefined means that the meals are not known, which is not the same as a timeline with empty
   * lists: the first shows UnknownMeals in the sections, the second NoMeals.
   */
  foodTimeline: FoodTimeline<Meal> | undefined;
  /** They are still on their way. */
  isLoading: boolean;
  /** What the button in a type's head adds meals with. Without it the button only folds. */
  onAdd?: (type: MealType) => void;
  /** Marks the meals that the dietitian has added. */
  hasStars?: boolean;
  /** What can be done with a meal, at the end of its row. */
  children: (meal: Meal) => ReactNode;
}

/** A day's or a plan's meals, folded away by their type. */
export const MealList = <Meal extends PlannedMeal & Pick<TrackedMeal, 'dietician'>>({
  foodTimeline,
  ...rows
}: Props<Meal>) => (
  <View style={styles.list}>
    {MEAL_TYPES.map((type) => (
      <Section key={type.key} {...rows} type={type} meals={foodTimeline?.[type.key]} />
    ))}
  </View>
);

/**
 * A section gets the meals of its own type in place of the whole timeline, hence the Omit.
 */
interface SectionProps<Meal> extends Omit<Props<Meal>, 'foodTimeline'> {
  type: (typeof MEAL_TYPES)[number];
  meals: Meal[] | undefined;
}

function Section<Meal extends PlannedMeal & Pick<TrackedMeal, 'dietician'>>({
  type: { name, icon, color },
  meals: known,
  isLoading,
  onAdd,
  hasStars,
  children,
}: SectionProps<Meal>) {
  // Sections start closed and fold independently of one another. Their React key is the type's
  // key, so an open section stays open when another timeline arrives in the same list.
  const [isOpen, setOpen] = useState(false);
  // Both names are needed. The sum and the rows can work with an empty list, but the placeholders
  // must ask known, since meals no longer tells "none" from "not known".
  const meals = known ?? [];
  // Meals of 120.5 and 80.25 give 200.75, shown as "(200.75 kcal)". Without meals the sum is 0,
  // and the head leaves it out.
  const sum = meals.reduce((total, { calories }) => total + calories, 0);
  return (
    <Fold
      isOpen={isOpen}
      onToggle={setOpen}
      hasArrow={false}
      style={styles.section}
      head={
        <View style={styles.head}>
          <Disc color={COLORS.lightGrey}>
            <MaterialIcons name={icon} size={24} color={color} />
          </Disc>
          <View style={styles.name}>
            <DefaultText size={15} color={PALETTE.slate[700]}>
              {name}
            </DefaultText>
            {meals.length > 0 && (
              <Small poppins color={PALETTE.gray[500]}>{`(${sum.toFixed(2)} kcal)`}</Small>
            )}
          </View>
        </View>
      }
      aside={
        <ToolButton
          label={onAdd ? `Add to ${name}` : `Show ${name}`}
          onPress={() => {
            // Passes the type's name, not the key by which the timeline is read.
            onAdd?.(name);
            // Runs with or without onAdd, so adding to a closed section also unfolds it, and a
            // press in an open one folds it.
            setOpen(!isOpen);
          }}
        >
          <Ionicons
            name={onAdd ? 'add-circle-sharp' : 'checkmark-circle'}
            size={30}
            color={COLORS.blueDark}
          />
        </ToolButton>
      }
    >
      <View style={styles.meals}>
        {known?.length === 0 && <NoMeals />}
        {!known && <UnknownMeals isLoading={isLoading} />}
        {meals.map((meal) => (
          <View key={meal.id} style={styles.row}>
            <View style={styles.about}>
              <View style={styles.title}>
                <DefaultText
                  size={14}
                  numberOfLines={1}
                  color={COLORS.textColorMid}
                  style={styles.food}
                >
                  {meal.name}
                </DefaultText>
                {hasStars && meal.dietician === 1 && (
                  <Ionicons
                    accessibilityLabel="Added by the dietitian"
                    name="star"
                    size={14}
                    color={PALETTE.amber[400]}
                  />
                )}
              </View>
              <MealServing {...meal} />
            </View>
            <BoldText size={14} color={COLORS.blueDark}>
              {meal.calories.toFixed(2)}
              <Small poppins color={PALETTE.gray[500]}>
                {' cal'}
              </Small>
            </BoldText>
            {children(meal)}
          </View>
        ))}
      </View>
    </Fold>
  );
}

/**
 * A food's name may shrink to one cut-off line, which keeps the star beside it and the calories in
 * view.
 */
const styles = StyleSheet.create({
  list: { gap: SPACE.md },
  section: {
    borderWidth: 1,
    borderColor: PALETTE.gray[200],
    borderRadius: RADIUS.md,
    backgroundColor: 'white',
    ...SHADOW.card,
  },
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.md,
    paddingVertical: SPACE.sm,
    paddingLeft: SPACE.md,
  },
  name: {
    flex: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: SPACE.sm,
  },
  meals: { borderTopWidth: 1, borderColor: PALETTE.gray[200], paddingVertical: SPACE.sm },
  row: {
    minHeight: 64,
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.sm,
    paddingLeft: SPACE.lg,
  },
  about: { flex: 1, gap: 2 },
  title: { flexDirection: 'row', alignItems: 'center', gap: SPACE.xs },
  food: { flexShrink: 1 },
});
