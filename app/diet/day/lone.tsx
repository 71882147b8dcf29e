import { useNavigation } from '@react-navigation/native';
import { ScrollView, StyleSheet } from 'react-native';
import { Page } from '../../ui/Page';
import { SPACE } from '../../ui/theme';
import { MealTimeLine } from '../frame/MealTimeLine';
import { MealDietPlan } from '../plan/MealDietPlan';

// The server may name a part of the tracker as a screen of its own. There is no day about it then.

export function LoneTimeLine() {
  const navigation = useNavigation();
  return (
    <Page title="Insights">
      <ScrollView contentContainerStyle={styles.content}>
        <MealTimeLine
          setScreenName={() => navigation.navigate('MealTracker', undefined, { pop: true })}
        />
      </ScrollView>
    </Page>
  );
}

export const LoneDietPlan = () => (
  <Page title="Diet">
    <ScrollView contentContainerStyle={styles.content}>
      <MealDietPlan />
    </ScrollView>
  </Page>
);

const styles = StyleSheet.create({ content: { paddingVertical: SPACE.lg } });
