/*
 * Heads each part of the tracker with the first word of the client's name and a line on what the
 * part shows.
 */
import { StyleSheet, View } from 'react-native';
import { BoldText, Small } from '../../ui/text';
import { PALETTE, SPACE } from '../../ui/theme';
import type { SubScreen } from '../frame/BottomNavbar';

/**
 * Keyed by SubScreen, so a new part does not compile until it has its texts here.
 */
const HEADINGS: Record<SubScreen, [heading: string, subheading: string]> = {
  MealTracker: ['Progress', 'Daily Tracking and Calorie In-Take'],
  MealTimeLine: ['Timeline', 'All Nutriants and Stats'],
  DietPlan: ['Diet Plan', "Add meals from user's monthly/weekly plan to daily diet plan"],
};

/** Says whose meals these are, and what of them. */
export function ProviderUserName({
  screenName,
  userName,
}: {
  screenName: SubScreen;
  /**
   * Cut at the first space: "First Last" on the plan gives "First's Diet Plan", and a name without
   * spaces is shown whole.
   */
  userName: string;
}) {
  const [heading, subheading] = HEADINGS[screenName];
  return (
    <View style={styles.box}>
      <BoldText size={19} color={PALETTE.slate[700]} accessibilityRole="header" numberOfLines={2}>
        {`${userName.split(' ')[0]}'s ${heading}`}
      </BoldText>
      <Small poppins color={PALETTE.gray[500]}>
        {subheading}
      </Small>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { paddingHorizontal: SPACE.lg, paddingTop: SPACE.lg },
});
