/*
 * Describes the men's wellness home for EditionHome: a pathway followed by two groups of tools,
 * with no plan offer. The first group opens trackers that are screens of the app. The second opens
 * guides on the therapy site, whose addresses come from one small helper. The texts reach both
 * groups through content.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { sites } from '../../core/config/servers';
import { pageTexts, usePageTexts } from '../../core/i18n/useTranslate';
import { SERVICE_IDS } from '../../core/store';
import { BiHeart, LuGlassWater } from '../../icons/glyphs';
import { Lucide } from '../../icons/lucide';
import { EditionHome } from './EditionHome';
import { type HomeTable, sitePage, tool } from './homeTable';

const texts = pageTexts('menWellness', {
  'chat-tagLine-menWellness': "Get Emotional Care & Men's Counselling",
  trackers: 'Trackers',
  water: 'Water',
  diabetes: 'Diabetes',
  'blood-pressure': 'Blood Pressure',
  'sleep-tracker': 'Sleep Tracker',
  steps: 'Steps',
  explore: 'Explore',
  nutrition: 'Nutrition',
  'heart-health': 'Heart Health',
  'mental-health': 'Mental Health',
  'paternity-support': 'Paternity Support',
  fitness: 'Fitness',
});

/**
 * Given to the frame through the table and to the pathway through its section.
 */
const service = SERVICE_IDS.MEN_WELLNESS;
/**
 * Takes the bare last segment and adds the slashes itself: guide('fitness') asks for the page
 * '/hisapp/fitness/'. A name with slashes of its own would double them.
 */
const guide = (name: string) => sitePage(sites.therapy, `/hisapp/${name}/`);

const home: HomeTable<typeof texts.english> = {
  // EditionHome calls this at the top of its render, and the object it returns decides whether the
  // memoized sections can be kept.
  useTexts: () => usePageTexts(texts),
  service,
  chatTab: 'therapist',
  // The always flag makes the pathway skip the pathwayEnabled setting, which the other homes here
  // leave in force. Two sections of the same kind do not clash, because HomeBody keys them by
  // place and not by kind. There are three in all, so none waits in Later.
  content: (t) => ({
    tagLine: t['chat-tagLine-menWellness'],
    sections: [
      // One of its activities may open by itself, also where pathways are off.
      { kind: 'pathway', service, always: true },
      {
        kind: 'tools',
        title: t.trackers,
        content: [
          tool(t.water, [LuGlassWater], 'blue', { screen: 'WaterTracker' }),
          tool(t.diabetes, [Ionicons, 'body'], 'red', { screen: 'DiabetesTracker' }),
          tool(t['blood-pressure'], [Ionicons, 'pulse-sharp'], 'green', {
            screen: 'BloodPressure',
          }),
          tool(t['sleep-tracker'], [Ionicons, 'moon'], 'purple', { screen: 'SleepTracker' }),
          tool(t.steps, [Ionicons, 'footsteps-outline'], 'orange', { screen: 'ChallengeHome' }),
        ],
      },
      {
        kind: 'tools',
        title: t.explore,
        content: [
          tool(
            t.nutrition,
            [Ionicons, 'nutrition-outline'],
            'yellow',
            guide('nutrition-diet-weight-management'),
          ),
          tool(t['heart-health'], [BiHeart], 'pink', guide('heart-health')),
          tool(t['mental-health'], [Ionicons, 'happy-outline'], 'purple', guide('mental-health')),
          tool(
            t['paternity-support'],
            [Ionicons, 'people-outline'],
            'orange',
            guide('paternity-support'),
          ),
          tool(t.fitness, [Lucide, 'dumbbell'], 'green', guide('fitness')),
        ],
      },
    ],
  }),
};

/** Men's wellness. No edition opens on it. */
export const MenWellness = () => <EditionHome home={home} />;
