/*
 * Shows the dietitian's plan under a carousel and lets each planned meal be added to the shown day
 * or removed from it. A first query asks whether there is a plan at all; only a yes mounts Plan,
 * which loads the meals. Plan then marks them with what has been eaten and what was just added.
 * Adding runs through usePlanTracking, while removing is left to the parent's handler.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { useQuery } from '@tanstack/react-query';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import type { ChatUser } from '../../core/store';
import { IconLoadingCenterView } from '../../ui/iconLoaders';
import { RetryLine, useFreshQuery } from '../../ui/Loaded';
import { Portrait } from '../../ui/Portrait';
import { ToolButton } from '../../ui/ToolButton';
import { BoldText, Small } from '../../ui/text';
import { COLORS, PALETTE, SPACE, TOUCH } from '../../ui/theme';
import { getPlannedMeals, hasDietPlan, mealKeys, myPlanDays } from '../api';
import { MealList } from '../frame/MealList';
import { useMealDay } from '../frame/mealDay';
import type { FoodTimeline, TrackedMeal } from '../records';
import { BreathingLine } from './BreathingLine';
import { Carousel } from './Carousel';
import { markPlan } from './markPlan';
import { NoDietPlan } from './NoDietPlan';
import { usePlanTracking } from './usePlanTracking';

interface Props {
  /** What has been eaten on the shown day, and when that was read. */
  foodTimeline?: FoodTimeline<TrackedMeal>;
  /**
   * Goes on to usePlanTracking along with the day; it counts as 0 while the parent gives none.
   */
  readAt?: number;
  /** The day has not arrived yet. */
  isFetching?: boolean;
  /**
   * Gets the id of the tracked meal, not that of the planned one.
   */
  deletedBottomSheetHandler?: (meal: Pick<TrackedMeal, 'id' | 'name'>) => void;
  navToDietician?: () => void;
  /**
   * Only the first word of the name is shown, and nothing in its place while there is no provider.
   * The no-break space keeps the check mark from wrapping away from the name.
   */
  UserProvider?: ChatUser;
}

/** What the dietitian recommends, to be booked with one press. */
export function MealDietPlan({ isFetching = false, UserProvider, navToDietician, ...day }: Props) {
  // The answer has three states: undefined is not known yet, false offers a plan, true shows it.
  // The comparisons below are strict so that "not known" is never taken for "no plan".
  const check = useQuery({ queryKey: mealKeys.planCheck, queryFn: hasDietPlan });
  // A plan is bought in the browser.
  useFreshQuery(check);
  // The retry line appears only while there is no answer at all; a failed refresh leaves the
  // earlier answer on screen.
  return (
    <View style={styles.tab}>
      <Carousel />
      {check.data === undefined &&
        (check.isError && !check.isFetching ? (
          <RetryLine error={check.error} retry={() => void check.refetch()} />
        ) : (
          <View style={styles.waiting}>
            <IconLoadingCenterView />
          </View>
        ))}
      {check.data === false && <NoDietPlan />}
      {check.data && (
        <>
          <View style={styles.bar}>
            {isFetching ? (
              <BreathingLine />
            ) : (
              <>
                <Portrait uri={UserProvider?.img} size={50} />
                <View style={styles.fill}>
                  <Small poppins color={PALETTE.gray[600]}>
                    Diet Recommended for you,
                  </Small>
                  <BoldText size={14} color={PALETTE.slate[700]}>
                    {`By Dietian ${UserProvider?.user_name.split(' ')[0] ?? ''}\u00A0`}
                    <Ionicons name="checkmark-done" size={16} color={COLORS.blueLight} />
                  </BoldText>
                </View>
                <ToolButton label="Chat with your dietitian" onPress={() => navToDietician?.()}>
                  <Ionicons name="chatbubbles" size={24} color={COLORS.blueDark} />
                </ToolButton>
              </>
            )}
          </View>
          <Plan {...day} isFetching={isFetching} />
        </>
      )}
    </View>
  );
}

/**
 * The rest of the props after MealDietPlan has taken out what only its bar needs.
 */
type PlanProps = Omit<Props, 'UserProvider' | 'navToDietician'>;

function Plan({ foodTimeline, readAt = 0, isFetching, deletedBottomSheetHandler }: PlanProps) {
  const { day } = useMealDay();
  // The key names no day: the same plan serves every day, and a change of day affects only which
  // meals are marked.
  const planned = useQuery({ queryKey: mealKeys.plans, queryFn: getPlannedMeals });
  useFreshQuery(planned);
  // Both loading and added feed the list: the first puts a spinner on a meal by its id, the second
  // lets markPlan count meals that were just added.
  const { add, loading, added } = usePlanTracking(myPlanDays, day, readAt);
  // Undefined until the plan arrives, so markPlan is not called before that. An error is shown
  // only if there is no earlier plan to fall back on.
  const plan = planned.data;
  return (
    <View style={styles.meals}>
      {planned.isError && !plan && (
        <RetryLine error={planned.error} retry={() => void planned.refetch()} />
      )}
      <MealList
        foodTimeline={plan && markPlan(plan, foodTimeline, added)}
        isLoading={planned.isLoading}
      >
        {(meal) => {
          // The spinner replaces the button, so a meal cannot be added again while its request
          // runs.
          if (loading.includes(meal.id)) {
            return (
              <View accessibilityLabel={`Adding ${meal.name}`} style={styles.spinner}>
                <ActivityIndicator size={20} color={COLORS.blueDark} />
              </View>
            );
          }
          const { present, trackMealID: id, name } = meal;
          // Adding waits while the day is being fetched, since the marks are not up to date until
          // then; removing stays possible.
          return (
            <ToolButton
              label={present ? `Remove ${name} from the day` : `Add ${name} to the day`}
              disabled={!present && isFetching}
              onPress={() => {
                // A meal may be marked present without a tracked id. There is nothing to name for
                // the removal then, so the press does nothing.
                if (!present) void (plan && add(meal, plan));
                else if (id !== undefined) deletedBottomSheetHandler?.({ id, name });
              }}
            >
              <Ionicons
                name={present ? 'remove-circle-outline' : 'add-circle-outline'}
                size={25}
                color={present ? PALETTE.gray[500] : COLORS.blueDark}
              />
            </ToolButton>
          );
        }}
      </MealList>
    </View>
  );
}

/**
 * The spinner has the size TOUCH on both sides, to hold the button's place in the row.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  tab: { gap: SPACE.lg },
  waiting: { height: 500 },
  bar: {
    minHeight: 74,
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.md,
    paddingHorizontal: SPACE.lg,
    paddingVertical: SPACE.md,
    backgroundColor: 'rgba(244, 227, 178, 0.25)',
  },
  meals: { paddingHorizontal: SPACE.lg },
  spinner: { width: TOUCH, height: TOUCH, alignItems: 'center', justifyContent: 'center' },
});
