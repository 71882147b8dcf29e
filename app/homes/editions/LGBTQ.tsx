/*
 * Describes the LGBTQ+ home for EditionHome to draw, with a pathway, a self-care card, six quick
 * tools and a plan offer. Texts from useTexts are passed to content, which pairs each label with
 * its target. The tools mix three kinds of target: screens of the app, pages of the web app and a
 * page on the pride site.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { sites } from '../../core/config/servers';
import { pageTexts, usePageTexts } from '../../core/i18n/useTranslate';
import { SERVICE_IDS } from '../../core/store';
import { PiFlowerLotusLight } from '../../icons/glyphs';
import { Lucide } from '../../icons/lucide';
import { EditionHome } from './EditionHome';
import { type HomeTable, planPictures, sitePage, tool, webAppPage } from './homeTable';
import { isOrdered } from './planCover';

/**
 * Not the whole wording of this home: the tag line and the names of four tools, such as 'Sleep
 * Tracker', stand as plain strings in content. To bring one of them under useTexts, add a key here
 * and read it there.
 */
const texts = pageTexts('lgbtq', {
  'self-care-title': 'Self Care',
  'self-care-subtitle': 'Tools and guidance for your wellness journey',
  'quick-tools': 'Quick Tools',
  mindfulness: 'Mindfulness',
  journal: 'Journal',
  'plan-card-head-lgbtq': 'Get Personal LGBTQ+ Coach',
  'plan-card-sub-lgbtq': 'Choose from 500+ experts to get 1-1 session for LGBTQ+',
});

const service = SERVICE_IDS.LGBTQ;

/**
 * Must remain one lasting object, as EditionHome lists it among the dependencies of its memo.
 */
const home: HomeTable<typeof texts.english> = {
  useTexts: () => usePageTexts(texts),
  service,
  chatTab: 'therapist',
  // The pathway, the card and the tools are drawn directly and the plan offer goes into Later, so
  // a section put in ahead of the tools would push them into Later as well. Both the pathway and
  // the plan repeat the service, since a section gets its own fields and not the table's.
  content: (t) => ({
    tagLine: 'Emotional Care, guidance, Health Coaching',
    sections: [
      { kind: 'pathway', service },
      {
        kind: 'resource',
        icon: 'sparkles',
        title: t['self-care-title'],
        subtitle: t['self-care-subtitle'],
        themeColor: 'pink',
        target: webAppPage('pride'),
      },
      {
        kind: 'tools',
        title: t['quick-tools'],
        content: [
          tool(t.mindfulness, [PiFlowerLotusLight], 'pink', { screen: 'Meditation' }),
          tool(
            'Assessment',
            [Lucide, 'clipboard-list'],
            'blue',
            sitePage(sites.pride, '/get-started/'),
          ),
          tool('Pride Spectrum', [Lucide, 'sparkles'], 'amber', webAppPage('pride/pride-spectrum')),
          tool(t.journal, [Ionicons, 'journal-outline'], 'orange', { screen: 'Journal' }),
          tool(
            'Identity Journey',
            [Lucide, 'route'],
            'purple',
            webAppPage('pride/identity-journey'),
          ),
          tool('Sleep Tracker', [Lucide, 'moon'], 'violet', { screen: 'SleepTracker' }),
        ],
      },
      {
        kind: 'plan',
        head: t['plan-card-head-lgbtq'],
        sub: t['plan-card-sub-lgbtq'],
        images: planPictures('therapist1', 'therapist2', 'therapist3'),
        path: '/plans/lgbtq-therapy',
        service,
        covers: isOrdered,
      },
    ],
  }),
};

/** The LGBTQ+ edition's home. */
export const LGBTQ = () => <EditionHome home={home} />;
