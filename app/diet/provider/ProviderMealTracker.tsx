/*
 * Loads one client's day and vitals and shows them in one of three parts, picked by `screenName`.
 * The day is read once here and handed to the parts, so the timeline and the plan work from the
 * same answer. Removals from all parts meet in one state: a part calls `ask`, the sheet opens, and
 * its dialog runs the request that fits the kind of removal.
 */
import { useNavigation } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { useParams } from '../../core/navigation/useParams';
import { BottomSheet } from '../../ui/BottomSheet';
import { RetryLine, useFreshQuery } from '../../ui/Loaded';
import { SPACE } from '../../ui/theme';
import { useScreensAhead } from '../../ui/useScreensAhead';
import type { SubScreen } from '../frame/BottomNavbar';
import { DeleteMealDialog } from '../frame/DeleteMealDialog';
import { goalToShow } from '../frame/goal';
import { MealList } from '../frame/MealList';
import { MealMenu } from '../frame/MealMenu';
import { MealPanel } from '../frame/MealPanel';
import { MealTimeLine } from '../frame/MealTimeLine';
import { useMealDay } from '../frame/mealDay';
import { ProgressBar } from '../frame/ProgressBar';
import { WrapperScreen } from '../frame/WrapperScreen';
import { clientKeys, deletePlannedMeal, deleteTrackedMeal, getMeals, getVitals } from './api';
import { MealDietPlan, type Removal } from './MealDietPlan';
import { ProviderUserName } from './ProviderUserName';

/** A dietitian's view of one client: what was eaten, what it held, and what is planned. */
export function ProviderMealTracker() {
  const navigation = useNavigation();
  // The route calls it `user_id`, while the screens opened from here take the same number as
  // `dieticianAccess`.
  const { user_id: client, name } = useParams<'ProviderMealTracker'>();
  // Also the key of the ScrollView, so a change of part mounts a new one.
  const [screenName, setScreenName] = useState<SubScreen>('MealTracker');
  /** What the sheet asks about. */
  const [removal, ask] = useState<Removal>();
  // The one state both opens the sheet and fills it, so clearing it closes the sheet and takes the
  // dialog away together.
  const close = () => ask(undefined);
  const { day } = useMealDay();
  // The day is part of the key: turning to another day starts another query, and a day seen before
  // can be shown from the cache.
  const meals = useQuery({
    queryKey: clientKeys.day(day, client),
    queryFn: () => getMeals(day, client),
  });
  // Apart from the day, as the vitals belong to the client and stay the same query when the day
  // changes.
  const vitals = useQuery({
    queryKey: clientKeys.vitals(client),
    queryFn: () => getVitals(client),
  });
  useFreshQuery(meals);
  useFreshQuery(vitals);
  useScreensAhead('ProviderMealSearch');

  // Both are undefined until the first answer. The parts get them that way, together with a
  // loading flag, and so can tell a day that has not arrived from an empty one.
  const { foodTimeline, totalKcals } = meals.data ?? {};
  // A failed refetch leaves the earlier data in place, and that is still worth showing. Only a day
  // that was never read counts as failed; the timeline is then left out and the retry line stands
  // in its stead.
  const hasFailed = meals.isError && !meals.data;

  return (
    <>
      <WrapperScreen
        screenName={screenName}
        setScreenName={setScreenName}
        isBottomSheetOpen={removal !== undefined}
      >
        {/* In sight wherever the day is scrolled to, which would pass for an empty one. */}
        {hasFailed && screenName !== 'DietPlan' && (
          <RetryLine error={meals.error} retry={() => void meals.refetch()} />
        )}
        <ScrollView
          // Each part begins at its top.
          key={screenName}
          style={styles.fill}
          contentContainerStyle={styles.content}
        >
          <ProviderUserName screenName={screenName} userName={name} />
          {screenName === 'MealTracker' && (
            <>
              <ProgressBar
                totalKcals={totalKcals}
                AMR={goalToShow(vitals.data)}
                isLoading={meals.isLoading}
              />
              <MealPanel legend="added by you">
                <MealList foodTimeline={foodTimeline} isLoading={meals.isLoading} hasStars>
                  {(meal) => (
                    <MealMenu
                      name={meal.name}
                      choices={[
                        {
                          icon: 'clear',
                          text: 'Remove Meal from Tracked',
                          // Without `planMealID` this is a removal from the day, so the sheet will
                          // call deleteTrackedMeal with the id of the eaten entry.
                          onSelect: () => ask({ id: meal.id, name: meal.name }),
                        },
                      ]}
                    />
                  )}
                </MealList>
              </MealPanel>
            </>
          )}
          {screenName === 'MealTimeLine' && !hasFailed && (
            <MealTimeLine
              foodTimeline={foodTimeline}
              totalKcals={totalKcals}
              isLoading={meals.isPending}
              deletedBottomSheetHandler={ask}
              editMealFx={(edit) =>
                navigation.navigate('ProviderMealDetails', { ...edit, dieticianAccess: client })
              }
              setScreenName={setScreenName}
              name={name}
            />
          )}
          {screenName === 'DietPlan' && (
            <MealDietPlan
              dieticianAccess={client}
              foodTimeline={foodTimeline}
              readAt={meals.dataUpdatedAt}
              isFetching={meals.isLoading}
              deletedBottomSheetHandler={ask}
            />
          )}
        </ScrollView>
      </WrapperScreen>
      <BottomSheet isOpen={removal !== undefined} onClose={close} snapPoints={['25%']}>
        {removal && (
          <DeleteMealDialog
            key={'planMealID' in removal ? removal.planMealID : removal.id}
            name={removal.name}
            {...('planMealID' in removal
              ? {
                  label: 'Delete From Plan',
                  // The number counts within the plan and must not reach the other request: a
                  // planned meal 1 may be tied to the eaten entry 5. The `in` test picks the
                  // branch and narrows the union, and as `removal` is a const the narrowing holds
                  // inside this callback too.
                  remove: () => deletePlannedMeal(removal.planMealID, client),
                }
              : {
                  label: 'Delete From Tracked',
                  // Here `id` is the day's entry, whether it came from the day's list, the
                  // timeline or a planned meal marked as eaten.
                  remove: () => deleteTrackedMeal(removal.id, client),
                })}
            onClose={close}
          />
        )}
      </BottomSheet>
    </>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  content: { gap: SPACE.lg, paddingBottom: SPACE.xl },
});
