/*
 * Shows a horizontal row of round shortcuts, one for each known tracker whose slug is in the list
 * passed in. The fixed `trackers` list is filtered by that list, not the other way round, so an
 * unknown slug is ignored, a repeated one shows once, and an empty list leaves the row empty. Each
 * remaining entry gets its label from the texts and opens its screen when pressed.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import type { ComponentProps } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { navigate } from '../../core/navigation/navigationRef';
import { Disc } from '../../ui/Disc';
import { Press } from '../../ui/Press';
import { BoldText } from '../../ui/text';
import { PALETTE, SPACE } from '../../ui/theme';
import { GUTTER } from '../look';
import type { HomeTexts } from '../texts';

interface Tracker {
  /**
   * Compared exactly with the slugs passed in and also used as the React key, so it must be
   * unique.
   */
  slug: string;
  token: keyof HomeTexts;
  /**
   * Opened by name alone, so a screen added here has to work without params.
   */
  screen:
    | 'WaterTracker'
    | 'BloodPressure'
    | 'DiabetesTracker'
    | 'WeightTracker'
    | 'SleepTracker'
    | 'MealTracker'
    | 'ChallengeHome';
  icon: ComponentProps<typeof Ionicons>['name'];
  color: string;
}
const tracker = (
  slug: string,
  token: Tracker['token'],
  screen: Tracker['screen'],
  icon: Tracker['icon'],
  color: string,
): Tracker => ({ slug, token, screen, icon, color });

const trackers = [
  tracker('water', 'water-tracker', 'WaterTracker', 'water', PALETTE.sky[400]),
  tracker('blood_pressure', 'blood-pressure', 'BloodPressure', 'pulse-sharp', '#2567b5'),
  tracker('diabetes', 'diabetes-tracker', 'DiabetesTracker', 'body', '#e7821a'),
  tracker('weight', 'weight-tracker', 'WeightTracker', 'analytics-sharp', '#fb3b30'),
  tracker('sleep', 'sleep-tracker', 'SleepTracker', 'moon', '#6d52ff'),
  tracker('diet', 'diet-planner', 'MealTracker', 'fast-food', '#ff7016'),
  tracker('challenge', 'challenges', 'ChallengeHome', 'fitness-outline', '#55d19c'),
];

/** Shortcuts to the trackers that the server has switched on, in our order. */
export const AllTrackers = ({
  trackerSlug,
  multiLanguageText: t,
}: {
  trackerSlug: string[];
  multiLanguageText: HomeTexts;
}) => (
  <ScrollView
    horizontal
    showsHorizontalScrollIndicator={false}
    style={styles.bleed}
    contentContainerStyle={styles.row}
  >
    {trackers
      .filter(({ slug }) => trackerSlug.includes(slug))
      .map((one) => (
        <TrackComp key={one.slug} {...one} label={t[one.token]} />
      ))}
  </ScrollView>
);

function TrackComp({ screen, icon, color, label }: Tracker & { label: string }) {
  // A label may hold a line break for its two-line caption; the first one becomes a space in the
  // accessibility label, so the words stay apart.
  return (
    <Press
      accessibilityLabel={label.replace('\n', ' ')}
      onPress={() => navigate(screen)}
      style={styles.tracker}
    >
      <Disc size={60} color={color}>
        <Ionicons name={icon} size={30} color="white" />
      </Disc>
      <BoldText
        size={11}
        maxFontSizeMultiplier={1.25}
        color="#666"
        numberOfLines={2}
        style={styles.caption}
      >
        {label}
      </BoldText>
    </Press>
  );
}

/**
 * The negative margin cancels the page's gutter and the row's padding gives it back. The padding
 * is 10 less because a disc of 60 centred in a tile of 80 leaves 10 on each side, so the first
 * disc, not its tile, lines up with the gutter. `flexGrow` lets a few tiles sit centred, while
 * more than fit will scroll.
 */
const styles = StyleSheet.create({
  // The row scrolls from edge to edge.
  bleed: { marginHorizontal: -GUTTER, flexGrow: 0 },
  row: { flexGrow: 1, justifyContent: 'center', paddingHorizontal: GUTTER - 10 },
  tracker: { width: 80, alignItems: 'center', gap: SPACE.xs },
  caption: { textAlign: 'center', lineHeight: 15, paddingHorizontal: 3 },
});
