import { useNavigation } from '@react-navigation/native';
import { ScrollView } from 'react-native';
import { Screen } from '../../ui/Screen';
import { TitleBar } from '../../ui/TitleBar';
import { COLORS, SPACE } from '../../ui/theme';
import { MealTimeLine } from '../frame/MealTimeLine';
import { MealDietPlan } from '../plan/MealDietPlan';

// The server may name a part of the tracker as a screen of its own. There is no day about it then.

export function LoneTimeLine() {
  const navigation = useNavigation();
  return (
    <Screen style={{ backgroundColor: COLORS.screenBg }}>
      <TitleBar title="Insights" />
      <ScrollView contentContainerStyle={{ paddingBottom: SPACE.xl }}>
        <MealTimeLine
          setScreenName={() => navigation.navigate('MealTracker', undefined, { pop: true })}
        />
      </ScrollView>
    </Screen>
  );
}

export const LoneDietPlan = () => (
  <Screen style={{ backgroundColor: COLORS.screenBg }}>
    <TitleBar title="Diet" />
    <ScrollView contentContainerStyle={{ paddingBottom: SPACE.xl }}>
      <MealDietPlan />
    </ScrollView>
  </Screen>
);
