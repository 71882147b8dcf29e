/*
 * Describes the couples home as a table of texts and sections that EditionHome turns into a
 * screen. It has a pathway, one group of tools and a plan offer. Two of the tools open pages on
 * different sites, and the third opens the app's own sessions screen.
 */
import Feather from '@expo/vector-icons/Feather';
import { sites } from '../../core/config/servers';
import { pageTexts, usePageTexts } from '../../core/i18n/useTranslate';
import { SERVICE_IDS } from '../../core/store';
import { AiOutlineFileDone, BiHeart } from '../../icons/glyphs';
import { EditionHome } from './EditionHome';
import { type HomeTable, planPictures, sitePage, tool } from './homeTable';
import { isOrdered } from './planCover';

const texts = pageTexts('couple', {
  'chat-tagLine-home': 'Emotional Care, guidance, Health Coaching',
  explore: 'Explore',
  assessments: 'Assessments',
  guides: 'Guides',
  sessions: 'Sessions',
  'plan-card-head-couple': 'Get Personal Couple/ Relationship Trainer',
  'plan-card-sub-couple': 'Choose from 500+ experts to get 1-1 session for Couple or Relationship',
});

const service = SERVICE_IDS.COUPLE;

/**
 * chatTab is a key into homeTabs, which supplies the bar at the bottom of the frame; the service
 * goes to the same frame separately.
 */
const home: HomeTable<typeof texts.english> = {
  useTexts: () => usePageTexts(texts),
  service,
  chatTab: 'therapist',
  // Three sections are just as many as HomeBody draws directly, so a fourth would be the first to
  // go into Later. The plan's path is the one the therapy home uses with type=couple added, so the
  // query alone tells the two paths apart.
  content: (t) => ({
    tagLine: t['chat-tagLine-home'],
    sections: [
      { kind: 'pathway', service },
      {
        kind: 'tools',
        title: t.explore,
        content: [
          tool(
            t.assessments,
            [AiOutlineFileDone],
            'green',
            sitePage(sites.content, '/en/therapyapp/relationship-assessment/'),
          ),
          tool(t.guides, [BiHeart], 'sky', sitePage(sites.editionPages, '/couple/')),
          tool(t.sessions, [Feather, 'clock'], 'blue', { screen: 'Sessions' }),
        ],
      },
      {
        kind: 'plan',
        head: t['plan-card-head-couple'],
        sub: t['plan-card-sub-couple'],
        images: planPictures('therapist1', 'therapist2', 'therapist3'),
        path: '/plans/therapy?type=couple',
        service,
        covers: isOrdered,
      },
    ],
  }),
};

/** The couples edition's home. */
export const Couple = () => <EditionHome home={home} />;
