/*
 * Shows a day's meals grouped by type, each with its nutrients as shares of the serving's weight.
 * MealTimeLine draws the heading, the total and the types that have meals, and hands the two edit
 * and delete callbacks down to Meal. Meal in turn gives its weight and colour to four Stats.
 * Nothing is stored or changed here: deleting, editing and switching the screen are all left to
 * the caller.
 */
import MaterialIcons from '@expo/vector-icons/MaterialIcons';
import { StyleSheet, View } from 'react-native';
import { isProviderEdition } from '../../core/config/bundle';
import { rounded } from '../../core/numbers';
import { Disc } from '../../ui/Disc';
import { IconLoading } from '../../ui/iconLoaders';
import { ToolButton } from '../../ui/ToolButton';
import { BoldText, DefaultText, Small, Tiny } from '../../ui/text';
import { COLORS, PALETTE, RADIUS, SHADOW, SPACE } from '../../ui/theme';
import { colorOf, MEAL_TYPES } from '../mealTypes';
import type { FoodTimeline, TrackedMeal } from '../records';
import type { SubScreen } from './BottomNavbar';
import { MealServing } from './MealServing';
import { editOf, type MealEdit } from './mealEdit';
import { NoMeals } from './NoMeals';

interface MealTimeLineProps {
  foodTimeline?: FoodTimeline<TrackedMeal>;
  /**
   * Comes from the caller and is not summed from foodTimeline, so the two must describe the same
   * day. Undefined reads "--", whereas 0 reads "0.00".
   */
  totalKcals?: number;
  /** The day has not arrived yet. */
  isLoading?: boolean;
  /**
   * Receives just the id and the name, which is enough to ask about the meal and to remove it.
   */
  deletedBottomSheetHandler?: (meal: Pick<TrackedMeal, 'id' | 'name'>) => void;
  /**
   * Receives what editOf makes of the meal, not the meal itself.
   */
  editMealFx?: (edit: MealEdit) => void;
  setScreenName: (name: SubScreen) => void;
  /** The client's, for an expert. */
  name?: string;
}

/** What was eaten in the course of a day, and what it held. */
export function MealTimeLine({
  foodTimeline,
  totalKcals,
  isLoading,
  setScreenName,
  name = '',
  ...actions
}: MealTimeLineProps) {
  // Keeps the types with at least one meal, in the order of MEAL_TYPES. A length of 0 and a
  // missing timeline both count as false, so either one leaves the list empty and NoMeals is
  // drawn.
  const types = MEAL_TYPES.filter(({ key }) => foodTimeline?.[key].length);
  // While loading, the spinner takes the place of the whole content, the button back included. In
  // the provider edition the title uses the first word of name. The types' headings are made from
  // their keys, so "lunch" becomes "Lunch".
  return (
    <View style={styles.card}>
      {isLoading ? (
        <IconLoading materialIconClassName="fastfood" color="#666" size={50} />
      ) : (
        <>
          <View style={styles.row}>
            <BoldText
              size={17}
              color={PALETTE.slate[700]}
              accessibilityRole="header"
              style={styles.fill}
            >
              {isProviderEdition ? `${name.split(' ')[0]}'s meal insights` : 'Your meal insights'}
            </BoldText>
            <ToolButton label="Back to tracking" onPress={() => setScreenName('MealTracker')}>
              <MaterialIcons name="chevron-left" size={30} color="#777" />
            </ToolButton>
          </View>
          <View>
            <Small poppins color={PALETTE.gray[500]}>
              Calories Eaten
            </Small>
            <BoldText size={28} color={COLORS.blueDark}>
              {totalKcals?.toFixed(2) ?? '--'}
              <Small poppins color={PALETTE.gray[500]}>
                {' cal'}
              </Small>
            </BoldText>
          </View>
          {types.length === 0 && <NoMeals />}
          {types.map(({ key, icon, color }) => (
            <View key={key}>
              <View style={styles.heading}>
                <Disc color={COLORS.lightGrey}>
                  <MaterialIcons name={icon} size={24} color={color} />
                </Disc>
                <BoldText size={15} color={PALETTE.slate[700]} accessibilityRole="header">
                  {key.charAt(0).toUpperCase() + key.slice(1)}
                </BoldText>
              </View>
              <View style={[styles.meals, { borderColor: color }]}>
                {foodTimeline?.[key].map((meal) => (
                  <Meal key={meal.id} meal={meal} {...actions} />
                ))}
              </View>
            </View>
          ))}
        </>
      )}
    </View>
  );
}

/**
 * The callbacks arrive through the rest props of MealTimeLine. A prop added there without being
 * destructured would be passed on to Meal too.
 */
type MealProps = Pick<MealTimeLineProps, 'deletedBottomSheetHandler' | 'editMealFx'> & {
  meal: TrackedMeal;
};

const Meal = ({ meal, deletedBottomSheetHandler, editMealFx }: MealProps) => {
  const { id, name, servingWeight, mealType } = meal;
  // Shared by the four nutrients of the meal, so their bars have one colour and are measured
  // against the same weight.
  const bar = { weight: servingWeight, color: colorOf(mealType) };
  return (
    <View style={styles.meal}>
      <DefaultText size={14} numberOfLines={1} color={COLORS.textColorMid}>
        {name}
      </DefaultText>
      <MealServing {...meal} />
      <View style={styles.band}>
        <View style={styles.stats}>
          <Stats {...bar} title="Protein" amount={meal.protein} />
          <Stats {...bar} title="Fats" amount={meal.fat} />
        </View>
        <View style={styles.stats}>
          <Stats {...bar} title="Carbs" amount={meal.carbs} />
          <Stats {...bar} title="Fiber" amount={meal.fiber} />
        </View>
        <View style={styles.tools}>
          <ToolButton
            label={`Delete ${name}`}
            onPress={() => deletedBottomSheetHandler?.({ id, name })}
            style={styles.tool}
          >
            <MaterialIcons name="delete" size={20} color="#d32f2f" />
          </ToolButton>
          <ToolButton
            label={`Edit ${name}`}
            onPress={() => editMealFx?.(editOf(meal))}
            style={styles.tool}
          >
            <MaterialIcons name="edit" size={20} color="#555" />
          </ToolButton>
        </View>
      </View>
    </View>
  );
};

interface StatsProps {
  title: string;
  /**
   * Must be in the unit of weight, because the share is the plain ratio of the two.
   */
  amount: number;
  weight: number;
  color: string;
}

/** A nutrient as a part of the serving's weight. */
function Stats({ title, amount, weight, color }: StatsProps) {
  // A weight of 0 gives 0 percent instead of a division by zero. Rounding has to come before the
  // cut below: 29 of 100 computes as 28.999999999999996, which Math.trunc alone would turn into
  // 28.
  const percent = weight > 0 ? rounded((amount / weight) * 100, 6) : 0;
  // The text drops the fraction but may pass 100, while the bar keeps the fraction and stops at
  // 100. So 7 of 30 reads "23%" with a bar of about 23.33%, and 33 of 30 reads "110%" with a full
  // bar.
  return (
    <View style={styles.stat}>
      <Tiny poppins color={PALETTE.gray[600]}>{`${title}: ${Math.trunc(percent)}%`}</Tiny>
      <View style={styles.track}>
        <View
          style={[styles.filled, { width: `${Math.min(percent, 100)}%`, backgroundColor: color }]}
        />
      </View>
    </View>
  );
}

/**
 * The track clips what it holds, which gives the square-cornered filling its round ends. The
 * automatic left margin of tools pushes the buttons to the far end, since the columns of stats
 * stop growing at 80.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  card: {
    gap: SPACE.lg,
    marginHorizontal: SPACE.lg,
    padding: SPACE.lg,
    borderRadius: RADIUS.lg,
    backgroundColor: 'white',
    ...SHADOW.card,
  },
  row: { flexDirection: 'row', alignItems: 'center' },
  heading: { flexDirection: 'row', alignItems: 'center', gap: SPACE.md },
  meals: {
    gap: 20,
    marginLeft: 19,
    paddingLeft: SPACE.xl,
    paddingVertical: SPACE.md,
    borderLeftWidth: 2,
  },
  meal: { gap: SPACE.xs },
  band: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.sm,
    paddingLeft: SPACE.sm,
    borderRadius: RADIUS.md,
    backgroundColor: COLORS.lightBg,
  },
  stats: { flex: 1, maxWidth: 80, gap: SPACE.sm, paddingVertical: SPACE.sm },
  stat: { gap: 2 },
  track: {
    height: 6,
    overflow: 'hidden',
    borderRadius: 3,
    backgroundColor: PALETTE.gray[200],
  },
  filled: { height: '100%' },
  tools: { flexDirection: 'row', marginLeft: 'auto' },
  tool: { width: 40 },
});
