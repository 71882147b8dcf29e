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
import { type HomeSection, planPictures, webAppPage } from '../editions/homeTable';
import { isOrdered } from '../editions/planCover';
import type { FitnessTexts } from './texts';

const service = SERVICE_IDS.FITNESS;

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
      {
        title: t.calories,
        content: { iconComponent: LuUtensils, color: 'green' },
        screen: 'MealTracker',
      },
      {
        title: t.water,
        content: { iconComponent: LuGlassWater, color: 'blue' },
        screen: 'WaterTracker',
      },
      {
        title: t.weight,
        content: { iconComponent: LiaWeightSolid, color: 'yellow' },
        screen: 'WeightTracker',
      },
      {
        title: t.sleep,
        content: { iconComponent: BsMoonStars, color: 'purple' },
        screen: 'SleepTracker',
      },
      {
        title: t.bmi,
        content: { iconComponent: IoBodyOutline, color: 'green' },
        ...webAppPage('fitness/tools/bmi-calculator'),
      },
      {
        title: t.steps,
        content: { iconComponent: Ionicons, icon: 'walk', color: 'cyan' },
        screen: 'ChallengeHome',
      },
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
