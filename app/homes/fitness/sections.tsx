/*
 * Builds the section list of the fitness home from its texts and a callback, leaving state and
 * navigation to the caller. Most cards carry a target to open, but the diet card runs
 * `openDietSheet`, so a photo can be chosen before any screen opens.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { SERVICE_IDS } from '../../core/store';
import {
  BsMoonStars,
  IoBodyOutline,
  LiaWeightSolid,
  LuGlassWater,
  LuUtensils,
} from '../../icons/glyphs';
import { ResourcesTab } from '../cards/ResourcesTab';
import { type HomeSection, planPictures, tool, webAppPage } from '../editions/homeTable';
import { isOrdered } from '../editions/planCover';
import type { FitnessTexts } from './texts';

const service = SERVICE_IDS.FITNESS;

/**
 * The diet card is of kind 'own' because a 'resource' section holds a target and has no place for
 * a handler. Fitness memoizes the result by `t` alone, so the callback must keep working across
 * renders; the one passed only calls a state setter, which React keeps stable.
 */
export const sectionsOf = (t: FitnessTexts, openDietSheet: () => void): HomeSection[] => [
  { kind: 'pathway', service },
  {
    kind: 'own',
    element: (
      <ResourcesTab
        icon="utensils"
        title="AI Diet Tracker"
        subtitle="AI-powered meal and nutrition tracking"
        themeColor="emerald"
        handleClick={openDietSheet}
      />
    ),
  },
  {
    kind: 'resource',
    icon: 'sparkles',
    title: 'Self Care',
    subtitle: 'Explore tools for better nutrition',
    themeColor: 'blue',
    target: webAppPage('fitness'),
  },
  {
    kind: 'tools',
    title: t.trackers,
    content: [
      tool(t.calories, [LuUtensils], 'green', { screen: 'MealTracker' }),
      tool(t.water, [LuGlassWater], 'blue', { screen: 'WaterTracker' }),
      tool(t.weight, [LiaWeightSolid], 'yellow', { screen: 'WeightTracker' }),
      tool(t.sleep, [BsMoonStars], 'purple', { screen: 'SleepTracker' }),
      tool(t.bmi, [IoBodyOutline], 'green', webAppPage('fitness/tools/bmi-calculator')),
      tool(t.steps, [Ionicons, 'walk'], 'cyan', { screen: 'ChallengeHome' }),
    ],
  },
  {
    kind: 'plan',
    head: t['plan-card-head-fitness'],
    sub: t['plan-card-sub-fitness'],
    images: planPictures('fitness1', 'fitness2', 'fitness3'),
    path: '/plans/fitness',
    service,
    covers: isOrdered,
  },
];
