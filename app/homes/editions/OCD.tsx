/*
 * Supplies the content of the OCD home as a table that EditionHome renders. The texts picked by
 * the hook flow into `content`, which returns the tag line and the sections in the order they are
 * listed. Tiles mix three kinds of target: web app pages, a screen of the app and a page of a
 * content site.
 */
import Feather from '@expo/vector-icons/Feather';
import Ionicons from '@expo/vector-icons/Ionicons';
import { sites } from '../../core/config/servers';
import { pageTexts, usePageTexts } from '../../core/i18n/useTranslate';
import { SERVICE_IDS } from '../../core/store';
import { Lucide } from '../../icons/lucide';
import { EditionHome } from './EditionHome';
import { type HomeTable, planPictures, sitePage, tool, webAppPage } from './homeTable';
import { isOrdered } from './planCover';

/**
 * Only these entries go through `pageTexts`. Titles written straight into the tiles, such as 'Mood
 * Tracker', stay the same whatever texts the hook returns.
 */
const texts = pageTexts('ocd', {
  'self-care-title': 'Self Care',
  'self-care-subtitle': 'Mindfulness & guided sessions',
  'quick-tools': 'Quick Tools',
  journal: 'Journal',
  'plan-card-head-ocd': 'Get Personal OCD/ Anxiety Trainer',
  'plan-card-sub-ocd': 'Choose from 500+ experts to get 1-1 session for OCD or Anxiety',
});

const service = SERVICE_IDS.OCD;

/**
 * The type argument ties `useTexts` to `content`: both must agree on the keys of `texts.english`,
 * so a misspelt key is a compile error.
 */
const home: HomeTable<typeof texts.english> = {
  useTexts: () => usePageTexts(texts),
  service,
  chatTab: 'therapist',
  // `webAppPage` takes a slug without a leading slash, while `sitePage` joins site and path as
  // they stand, so the assessment path brings its own slash. An icon pair such as `[Lucide,
  // 'file-text']` becomes `iconComponent` and `icon` in the cell.
  content: (t) => ({
    tagLine: 'Emotional Care, guidance, Health Coaching',
    sections: [
      { kind: 'pathway', service },
      {
        kind: 'resource',
        icon: 'sparkles',
        title: t['self-care-title'],
        subtitle: t['self-care-subtitle'],
        themeColor: 'orange',
        target: webAppPage('ocd'),
      },
      {
        kind: 'tools',
        title: t['quick-tools'],
        content: [
          tool('Log OCD Moments', [Lucide, 'file-text'], 'yellow', webAppPage('ocd_moments')),
          tool(t.journal, [Ionicons, 'book-outline'], 'blue', { screen: 'Journal' }),
          tool('OCD in Daily Life', [Lucide, 'calendar'], 'orange', webAppPage('ocd/daily_life')),
          tool('Mood Tracker', [Feather, 'heart'], 'red', webAppPage('ocd/mood_tracker')),
          tool(
            'Energy Check',
            [Feather, 'zap'],
            'green',
            webAppPage('therapy/trackers/energy-tracker'),
          ),
          tool(
            'OCD Assessments',
            [Lucide, 'circle-check-big'],
            'purple',
            sitePage(sites.content, '/en/therapyapp/ocd-assessment/'),
          ),
        ],
      },
      {
        kind: 'plan',
        head: t['plan-card-head-ocd'],
        sub: t['plan-card-sub-ocd'],
        images: planPictures('therapist1', 'therapist2', 'therapist3'),
        path: '/plans/ocdtherapy',
        service,
        covers: isOrdered,
      },
    ],
  }),
};

/** The OCD edition's home. */
export const OCD = () => <EditionHome home={home} />;
