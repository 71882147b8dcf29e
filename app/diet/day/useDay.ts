import { useNavigation } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { useEffect, useRef } from 'react';
import { useFreshQuery } from '../../ui/Loaded';
import { useOnOpenRoute } from '../../ui/useBackLayer';
import { getMeals, getVitals, mealKeys } from '../api';
import { goalOf } from '../frame/goal';
import { useMealDay } from '../frame/mealDay';

/** The shown day's meals and the client's goal, with what the tracker opens because of them. */
export function useDay() {
  const navigation = useNavigation();
  const { day } = useMealDay();
  const meals = useQuery({ queryKey: mealKeys.day(day), queryFn: () => getMeals(day) });
  const vitals = useQuery({ queryKey: mealKeys.vitals, queryFn: getVitals });
  useFreshQuery(meals);
  useFreshQuery(vitals);
  const goal = goalOf(vitals.data);
  const totalKcals = meals.data?.totalKcals;

  // An answer can arrive while the user is elsewhere: then these wait until the tracker shows again.
  const isOnTop = useOnOpenRoute();
  const isUnknown = vitals.data !== undefined && goal === undefined;
  const hasAsked = useRef(false);
  useEffect(() => {
    if (!isUnknown) hasAsked.current = false;
    if (!isUnknown || !isOnTop || hasAsked.current) return;
    hasAsked.current = true;
    navigation.navigate('MealSplashScreens');
  }, [isUnknown, isOnTop, navigation]);

  const isReached = goal !== undefined && (totalKcals ?? 0) >= goal;
  const celebrated = useRef<string>(undefined);
  useEffect(() => {
    if (!isReached || !isOnTop || celebrated.current === day) return;
    celebrated.current = day;
    navigation.navigate('Celebration', {
      subtitle: `You've reached your daily calorie goal of ${goal} kcal! \u{1F37D}\uFE0F`,
    });
  }, [isReached, isOnTop, day, goal, navigation]);
  // Congratulates again when the user comes back to a day.
  // biome-ignore lint/correctness/useExhaustiveDependencies: the day is what ends it
  useEffect(
    () => () => {
      celebrated.current = undefined;
    },
    [day],
  );

  return { day, meals, vitals, totalKcals };
}
