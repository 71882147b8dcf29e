/*
 * Describes a nutrition home as one data table and hands it to EditionHome to be drawn. Texts come
 * in through `useTexts`, `content` turns them into an ordered list of sections, and each tile
 * carries its own target, either a screen of the app or a page of the web app. One service number
 * ties the table, the pathway and the plan together, so the plan is checked against orders for the
 * same service whose activities are shown.
 */
import Feather from '@expo/vector-icons/Feather';
import { pageTexts, usePageTexts } from '../../core/i18n/useTranslate';
import { SERVICE_IDS } from '../../core/store';
import {
  BiHeart,
  BsClipboardHeart,
  BsMoonStars,
  IoBodyOutline,
  LiaWeightSolid,
  LuGlassWater,
  PiFireBold,
} from '../../icons/glyphs';
import { EditionHome } from './EditionHome';
import { type HomeTable, planPictures, tool, webAppPage } from './homeTable';
import { isOrdered } from './planCover';

/**
 * The keys used in `content` are checked against this object through `typeof texts.english`, so
 * renaming one here without the other fails to compile.
 */
const texts = pageTexts('nutrition', {
  'chat-tagLine-fitness': 'Get Emotional Care & Counseling',
  'ai-diet-title': 'AI Diet Tracker',
  'ai-diet-subtitle': 'Track meals with AI',
  trackers: 'Trackers',
  water: 'Water',
  calories: 'Calories',
  weight: 'Weight',
  sleep: 'Sleep',
  bmi: 'BMI',
  'quick-tools': 'Quick Tools',
  'diet-plan': 'Diet Plan',
  'self-care': 'Self Care',
  challenges: 'Challenges',
});

const service = SERVICE_IDS.NUTRITION;

const home: HomeTable<typeof texts.english> = {
  // Calls a hook, so it may run only while a component renders, not at module load.
  useTexts: () => usePageTexts(texts),
  service,
  chatTab: 'experts',
  // Three entries lead to MealTracker and differ only in params: the diet card asks for the
  // camera, Calories passes none, and Diet Plan names an inner screen. With `isOrdered`, an active
  // order for this service hides the plan even when nothing is left on it.
  content: (t) => ({
    tagLine: t['chat-tagLine-fitness'],
    sections: [
      { kind: 'pathway', service },
      {
        kind: 'resource',
        icon: 'utensils',
        title: t['ai-diet-title'],
        subtitle: t['ai-diet-subtitle'],
        themeColor: 'emerald',
        target: { screen: 'MealTracker', params: { action: 'OPEN_CAMERA' } },
      },
      {
        kind: 'tools',
        title: t.trackers,
        content: [
          tool(t.water, [LuGlassWater], 'blue', { screen: 'WaterTracker' }),
          tool(t.calories, [PiFireBold], 'orange', { screen: 'MealTracker' }),
          tool(t.weight, [LiaWeightSolid], 'yellow', { screen: 'WeightTracker' }),
          tool(t.sleep, [BsMoonStars], 'purple', { screen: 'SleepTracker' }),
          tool('Heartbeat', [BiHeart], 'red', webAppPage('heartbeat')),
          tool(t.bmi, [IoBodyOutline], 'green', webAppPage('bmi-calculator-new')),
        ],
      },
      {
        kind: 'tools',
        title: t['quick-tools'],
        content: [
          tool(t['diet-plan'], [BsClipboardHeart], 'green', {
            screen: 'MealTracker',
            params: { screenName: 'MealDietPlan' },
          }),
          tool(t['self-care'], [BiHeart], 'pink', { screen: 'FitnessSelfCare' }),
          tool(t.challenges, [Feather, 'flag'], 'red', { screen: 'ChallengeHome' }),
        ],
      },
      {
        kind: 'plan',
        head: 'Want to get fit or lose weight?',
        sub: 'Achieve your fitness goals with personalized Dietitian & Fitness training',
        images: planPictures('fitness1', 'fitness2', 'fitness3'),
        path: '/plans/dietitian',
        service,
        covers: isOrdered,
      },
    ],
  }),
};

/** Nutrition. No edition opens on it. */
export const Nutrition = () => <EditionHome home={home} />;
