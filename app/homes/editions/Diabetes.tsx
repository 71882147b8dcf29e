/*
 * Describes the diabetes home for EditionHome to draw: a pathway, an academy card, a group of
 * tools and a plan offer. Texts flow from useTexts into content, which returns the sections with
 * their targets already attached, so a press needs no further lookup in this table. The four
 * measuring tools open screens of the app, while the food and video tools open pages of the
 * self-care site.
 */
import AntDesign from '@expo/vector-icons/AntDesign';
import { sites } from '../../core/config/servers';
import { pageTexts, usePageTexts } from '../../core/i18n/useTranslate';
import { SERVICE_IDS } from '../../core/store';
import {
  BsClipboard2Pulse,
  BsDroplet,
  LiaWeightSolid,
  LuUtensils,
  PiFireBold,
} from '../../icons/glyphs';
import { EditionHome } from './EditionHome';
import { type HomeTable, planPictures, sitePage, tool } from './homeTable';
import { hasQuota } from './planCover';

/**
 * The keys are what content looks up, while the values are the English wording. The wording can
 * change freely; a key cannot change without its use below.
 */
const texts = pageTexts('diabetes', {
  'chat-tagLine-diabetes': 'Get Emotional Care & Counseling',
  'academy-title': 'Academy',
  'academy-subtitle': 'Learn to manage diabetes naturally',
  trackers: 'Trackers',
  glucose: 'Glucose',
  weight: 'Weight',
  'blood-pressure': 'Blood Pressure',
  calories: 'Calories',
  'what-to-eat': 'What to Eat',
  videos: 'Videos',
  'plan-card-head-diabetes': 'Want to get rid of  Diabetes?',
  'plan-card-sub-diabetes':
    'Our Diet, Fitness & Diabetes experts help you Reverse Diabetes Naturally',
});

/**
 * The pathway, the plan offer and the frame around them all take this id.
 */
const service = SERVICE_IDS.DIABETES;

const home: HomeTable<typeof texts.english> = {
  useTexts: () => usePageTexts(texts),
  service,
  chatTab: 'experts',
  // A tool's icon is a list: a glyph component alone, as in [BsDroplet], or an icon family
  // followed by a name in it, as in [AntDesign, 'play-circle']. The plan comes fourth, so HomeBody
  // leaves it to Later. Its covers field holds the function hasQuota itself, not a result, so no
  // plan is checked while the sections are built.
  content: (t) => ({
    tagLine: t['chat-tagLine-diabetes'],
    sections: [
      { kind: 'pathway', service },
      {
        kind: 'resource',
        icon: 'library',
        title: t['academy-title'],
        subtitle: t['academy-subtitle'],
        themeColor: 'orange',
        target: sitePage(sites.selfCare, '/selfcare-diabetes/'),
      },
      {
        kind: 'tools',
        title: t.trackers,
        content: [
          tool(t.glucose, [BsDroplet], 'red', { screen: 'DiabetesTracker' }),
          tool(t.weight, [LiaWeightSolid], 'blue', { screen: 'WeightTracker' }),
          tool(t['blood-pressure'], [BsClipboard2Pulse], 'orange', { screen: 'BloodPressure' }),
          tool(t.calories, [PiFireBold], 'green', { screen: 'MealTracker' }),
          tool(
            t['what-to-eat'],
            [LuUtensils],
            'pink',
            sitePage(sites.selfCare, '/selfcare/diabetes/glycemic-index/'),
          ),
          tool(
            t.videos,
            [AntDesign, 'play-circle'],
            'red',
            sitePage(sites.selfCare, '/selfcare/diabetes/videos/'),
          ),
        ],
      },
      {
        kind: 'plan',
        head: t['plan-card-head-diabetes'],
        sub: t['plan-card-sub-diabetes'],
        images: planPictures('diet1', 'diet2', 'diet3'),
        path: '/plans/diabetes',
        service,
        covers: hasQuota,
      },
    ],
  }),
};

/** The diabetes edition's home. */
export const Diabetes = () => <EditionHome home={home} />;
