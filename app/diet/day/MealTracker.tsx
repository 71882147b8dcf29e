/*
 * Shows one of three parts of a client's day, with the ways to change its meals. useDay supplies
 * the meals and the goal, and the parts hand a press back up to the screen, which opens another
 * screen or sets what the bottom sheet asks. A photo from the dialog, from the camera or left by
 * an earlier run ends in analyse, which leads to MealAnalysis. The meal type and the day it
 * belongs to are kept in the route's params, not in state, so that they can outlive a restart
 * under the camera.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { LayoutAnimation, ScrollView, StyleSheet } from 'react-native';
import { today } from '../../core/dates/day';
import { openCamera, type PickedFile } from '../../core/files/filePickers';
import { useParams } from '../../core/navigation/useParams';
import { BottomSheet } from '../../ui/BottomSheet';
import { RetryLine } from '../../ui/Loaded';
import { SPACE } from '../../ui/theme';
import { toggleAnimation } from '../../ui/toggleAnimation';
import { useLeftPhoto } from '../../ui/useLeftPhoto';
import { usePhoto } from '../../ui/usePhoto';
import { deleteMeal } from '../api';
import type { SubScreen } from '../frame/BottomNavbar';
import { DeleteMealDialog } from '../frame/DeleteMealDialog';
import { goalToShow } from '../frame/goal';
import { MealPanel } from '../frame/MealPanel';
import { MealTimeLine } from '../frame/MealTimeLine';
import { mealDay, showToday } from '../frame/mealDay';
import type { MealEdit } from '../frame/mealEdit';
import { ProgressBar } from '../frame/ProgressBar';
import { WrapperScreen } from '../frame/WrapperScreen';
import { MealDietPlan } from '../plan/MealDietPlan';
import type { MealType, TrackedMeal } from '../records';
import { UntrackedMeals } from '../search/UntrackedMeals';
import { AddMealDialog } from './AddMealDialog';
import { AddNewMeals } from './AddNewMeals';
import { UserName } from './UserName';
import { useDay } from './useDay';
import { useDietitian } from './useDietitian';

/** What the sheet is about. */
type Asked = 'adds' | { deletes: Pick<TrackedMeal, 'id' | 'name'> };

/**
 * No name opens the tracker, and a name other than the two tested opens the diet plan, so an
 * unknown one ends there as well.
 */
const openedOn = (screenName: string | undefined): SubScreen => {
  if (!screenName || screenName === 'MealTracker') return 'MealTracker';
  return screenName === 'MealTimeLine' ? 'MealTimeLine' : 'DietPlan';
};

/** A client's day: what was eaten, what it held, and what the dietitian recommends. */
export function MealTracker() {
  const navigation = useNavigation();
  const params = useParams<'MealTracker'>();
  // The params count on the first render alone; after that the part changes through setScreenName.
  const [screenName, setScreenName] = useState(() => openedOn(params?.screenName));
  // Undefined means a closed sheet. The sheet holds the deletion when one is asked for, and
  // otherwise the dialog for adding.
  const [asked, setAsked] = useState<Asked>();
  // Besides reading the day, this hook can itself lead to MealSplashScreens when the goal is
  // unknown, or to Celebration when it is reached.
  const { day, meals, vitals, totalKcals } = useDay();
  const { dietitian, openChat } = useDietitian();
  const close = () => setAsked(undefined);

  const { mealType = 'Other', day: dayOfPhoto } = params ?? {};
  const add = (adds: MealType) => {
    // Both are noted for what follows in the sheet: analyse and the search take the meal type from
    // the params, and analyse takes the day too.
    navigation.setParams({ mealType: adds, day });
    setAsked('adds');
  };
  const analyse = ({ uri }: PickedFile) => {
    // Has to come before close, as it animates the next change of layout.
    LayoutAnimation.configureNext(toggleAnimation);
    close();
    // The day noted when the meal was begun wins over the one selected now, which only fills in
    // when the params hold none.
    const dateSelected = dayOfPhoto ?? mealDay();
    navigation.navigate('MealAnalysis', { imageUri: uri, mealType, dateSelected });
  };
  useLeftPhoto(analyse);

  const choosePhoto = usePhoto(analyse);
  // An effect event, so that the effect below calls the latest choosePhoto without running again
  // for each new one.
  const startCamera = useEffectEvent(() => choosePhoto(openCamera));
  const opensCamera = params?.action === 'OPEN_CAMERA';
  useEffect(() => {
    // Once the action is cleared below, the effect runs again and ends here; a later OPEN_CAMERA
    // starts it anew.
    if (!opensCamera) return;
    // There is no date on the way here, so the photo is of a meal of today.
    showToday();
    // Opens the camera once: Android may end the app under it, which then starts again with the photo.
    navigation.setParams({ action: undefined, day: today() });
    // Comes last, because the params have to be rid of the action before the app can be ended
    // under the camera.
    startCamera();
  }, [opensCamera, navigation]);

  const ofMeals = {
    foodTimeline: meals.data?.foodTimeline,
    // Only these two are kept: the id for the request, the name for the question.
    deletedBottomSheetHandler: ({ id, name }: Pick<TrackedMeal, 'id' | 'name'>) =>
      setAsked({ deletes: { id, name } }),
  };
  const editMealFx = (edit: MealEdit) => navigation.navigate('MealDetails', edit);
  // A failed refresh with older meals at hand does not count, and those stay in sight.
  const hasFailed = meals.isError && !meals.data;

  return (
    <>
      <WrapperScreen
        screenName={screenName}
        setScreenName={setScreenName}
        isBottomSheetOpen={asked !== undefined}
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
          <UserName navToDietician={openChat} />
          {screenName === 'MealTracker' && (
            <>
              <ProgressBar
                totalKcals={totalKcals}
                AMR={goalToShow(vitals.data)}
                isLoading={meals.isLoading}
              />
              <MealPanel legend="added by Dietitian">
                <AddNewMeals
                  {...ofMeals}
                  isLoading={meals.isLoading}
                  editMealFx={editMealFx}
                  openBottomSheet={add}
                />
              </MealPanel>
            </>
          )}
          {screenName === 'MealTimeLine' && !hasFailed && (
            <MealTimeLine
              {...ofMeals}
              totalKcals={totalKcals}
              isLoading={meals.isPending}
              editMealFx={editMealFx}
              setScreenName={setScreenName}
            />
          )}
          {screenName === 'DietPlan' && (
            <MealDietPlan
              {...ofMeals}
              readAt={meals.dataUpdatedAt}
              isFetching={meals.isLoading}
              navToDietician={openChat}
              UserProvider={dietitian}
            />
          )}
        </ScrollView>
        <UntrackedMeals />
      </WrapperScreen>
      <BottomSheet isOpen={asked !== undefined} onClose={close} snapPoints={['30%']}>
        {asked && asked !== 'adds' ? (
          <DeleteMealDialog
            key={asked.deletes.id}
            name={asked.deletes.name}
            remove={() => deleteMeal(asked.deletes.id, day)}
            onClose={close}
          />
        ) : (
          <AddMealDialog
            onPhoto={analyse}
            onSearch={() => {
              // Without this the sheet would still be open when the user comes back from the
              // search.
              close();
              navigation.navigate('MealSearch', { mealType });
            }}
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
