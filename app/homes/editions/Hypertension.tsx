/*
 * Describes the home for high blood pressure, which EditionHome draws: a pathway, an academy card,
 * six trackers and a plan offer. The texts come from useTexts and go through content into the
 * sections. Four trackers are screens of the app, one is a web app page and one a page on a site,
 * and the kind of target settles where a press leads.
 */
import { sites } from '../../core/config/servers';
import { pageTexts, usePageTexts } from '../../core/i18n/useTranslate';
import { SERVICE_IDS } from '../../core/store';
import {
  BsClipboard2Pulse,
  BsHeartPulse,
  CgDrop,
  LiaWeightSolid,
  LuGlassWater,
  PiFireBold,
} from '../../icons/glyphs';
import { EditionHome } from './EditionHome';
import { type HomeTable, planPictures, sitePage, tool, webAppPage } from './homeTable';
import { isOrdered } from './planCover';

/**
 * Keys with a hyphen have to be read with brackets, as in t['heart-rate'], and the others with a
 * dot, as in t.water.
 */
const texts = pageTexts('hypertension', {
  'chat-tagLine-hypertension': 'Get Emotional Care & Counseling',
  'academy-title': 'Academy',
  'academy-subtitle': 'Learn everything you need to know',
  trackers: 'Trackers',
  'blood-pressure': 'Blood Pressure',
  weight: 'Weight',
  'heart-rate': 'Heart Rate',
  calories: 'Calories',
  cholesterol: 'Cholesterol',
  water: 'Water',
  'plan-card-head-hypertension': 'Want to get rid of  Hypertension?',
  'plan-card-sub-hypertension':
    'Our Diet, Fitness & Hypertension experts help you normalize your BP Naturally',
});

/**
 * One id for the frame, the pathway and the plan offer, so a change here moves all three together.
 */
const service = SERVICE_IDS.HYPERTENSION;

/**
 * The type argument ties the table to the keys of the English texts, which are the ones content
 * reads.
 */
const home: HomeTable<typeof texts.english> = {
  useTexts: () => usePageTexts(texts),
  service,
  chatTab: 'experts',
  // Runs again when the texts change, and must stay a plain function of t because its result is
  // memoized. The plan offer is the fourth section and so falls to Later. It decides with
  // isOrdered, where the diabetes home uses hasQuota.
  content: (t) => ({
    tagLine: t['chat-tagLine-hypertension'],
    sections: [
      { kind: 'pathway', service },
      {
        kind: 'resource',
        icon: 'library',
        title: t['academy-title'],
        subtitle: t['academy-subtitle'],
        themeColor: 'amber',
        target: sitePage(sites.selfCare, '/selfcare/hypertension/'),
      },
      {
        kind: 'tools',
        title: t.trackers,
        content: [
          tool(t['blood-pressure'], [BsClipboard2Pulse], 'orange', { screen: 'BloodPressure' }),
          tool(t.weight, [LiaWeightSolid], 'blue', { screen: 'WeightTracker' }),
          tool(t['heart-rate'], [BsHeartPulse], 'pink', webAppPage('heartbeat')),
          tool(t.calories, [PiFireBold], 'sky', { screen: 'MealTracker' }),
          tool(t.cholesterol, [CgDrop], 'green', sitePage(sites.appContent, '/calories-burned/')),
          tool(t.water, [LuGlassWater], 'blue', { screen: 'WaterTracker' }),
        ],
      },
      {
        kind: 'plan',
        head: t['plan-card-head-hypertension'],
        sub: t['plan-card-sub-hypertension'],
        images: planPictures('diet1', 'diet2', 'diet3'),
        path: '/plans/hypertension',
        service,
        covers: isOrdered,
      },
    ],
  }),
};

/** High blood pressure. No edition opens on it. */
export const Hypertension = () => <EditionHome home={home} />;
