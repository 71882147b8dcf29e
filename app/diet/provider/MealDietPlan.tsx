/*
 * Lists a client's planned meals, marks those already eaten on the shown day, and offers to book,
 * unbook or delete each. The plan is fetched here, while the day comes from the parent; markPlan
 * joins the two with the additions that usePlanTracking remembers. Booking runs through that hook,
 * but removals are only handed up, and the parent asks before it deletes.
 */
import { useNavigation } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { IconLoadingCenterView } from '../../ui/iconLoaders';
import { RetryLine, useFreshQuery } from '../../ui/Loaded';
import { SPACE } from '../../ui/theme';
import { MealList } from '../frame/MealList';
import { MealMenu } from '../frame/MealMenu';
import { useMealDay } from '../frame/mealDay';
import { markPlan } from '../plan/markPlan';
import { usePlanTracking } from '../plan/usePlanTracking';
import type { FoodTimeline, TrackedMeal } from '../records';
import { clientKeys, daysOf, getPlannedMeals } from './api';

/** A meal of the day by its id, or one of the plan. */
export type Removal = { name: string } & ({ id: number } | { planMealID: number });

interface Props {
  /**
   * The client's id. It is renamed to `client` below and goes into the query key and the requests.
   */
  dieticianAccess: number;
  /** What has been eaten on the shown day, and when that was read. */
  foodTimeline: FoodTimeline<TrackedMeal> | undefined;
  /**
   * In milliseconds, as it is compared with the Date.now() of each addition.
   */
  readAt: number;
  /** The day has not arrived yet. */
  isFetching: boolean;
  deletedBottomSheetHandler: (meal: Removal) => void;
}

/** What a client is to eat: the dietitian adds to it, and books it on the shown day. */
export function MealDietPlan({
  dieticianAccess: client,
  foodTimeline,
  readAt,
  isFetching,
  deletedBottomSheetHandler,
}: Props) {
  const navigation = useNavigation();
  const { height } = useWindowDimensions();
  const { day } = useMealDay();
  const planned = useQuery({
    queryKey: clientKeys.plan(client),
    queryFn: () => getPlannedMeals(client),
  });
  useFreshQuery(planned);
  // `added` bridges the gap between a booking and the next reading of the day. A meal booked at
  // 1000 on a day read at 900 counts as eaten; once the day is read at 1200 the addition drops out
  // and the day's own entry decides.
  const { add, loading, added } = usePlanTracking(daysOf(client), day, readAt);
  const plan = planned.data;
  const isAdding = loading.length > 0;
  return (
    <View style={styles.tab}>
      {planned.isError && !plan && (
        <RetryLine error={planned.error} retry={() => void planned.refetch()} />
      )}
      {isAdding && (
        <View style={{ height }}>
          <IconLoadingCenterView />
        </View>
      )}
      {/* Stays, or the sections that were open would be closed afterwards. */}
      <View style={isAdding && styles.hidden}>
        <MealList
          foodTimeline={plan && markPlan(plan, foodTimeline, added)}
          isLoading={planned.isLoading}
          onAdd={(mealType) =>
            navigation.navigate('ProviderMealSearch', { mealType, dieticianAccess: client })
          }
        >
          {(meal) => {
            const { id, name, present, trackMealID } = meal;
            return (
              <MealMenu
                name={name}
                choices={[
                  present
                    ? {
                        icon: 'clear',
                        text: 'Remove From Tracked Meals',
                        disabled: trackMealID === undefined,
                        // A meal can be present through `added` alone. It then has no entry id
                        // yet, so there is nothing to delete until the day has been read again.
                        onSelect: () =>
                          trackMealID !== undefined &&
                          deletedBottomSheetHandler({ id: trackMealID, name }),
                      }
                    : {
                        icon: 'add',
                        text: 'Add',
                        disabled: isFetching,
                        // Waits for the day, because without it a meal that was already eaten
                        // would still be offered for adding. The whole plan goes along, as the
                        // hook marks it against the day once more before it books.
                        onSelect: () => void (plan && add(meal, plan)),
                      },
                  {
                    icon: 'delete',
                    text: 'Delete From Diet Plan',
                    color: '#d32f2f',
                    // The plan's own id under its own name: the parent tells by `planMealID` which
                    // of the two delete requests to send.
                    onSelect: () => deletedBottomSheetHandler({ planMealID: id, name }),
                  },
                ]}
              />
            );
          }}
        </MealList>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  tab: { paddingHorizontal: SPACE.lg },
  hidden: { display: 'none' },
});
