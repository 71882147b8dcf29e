/*
 * Describes the coaching home as data and leaves the drawing to EditionHome. During its render
 * EditionHome calls useTexts, passes the result to content and gets back a tag line and an ordered
 * list of sections. The tools lead to site pages, to web app pages or, for the journal, to a
 * screen of the app.
 */
import Feather from '@expo/vector-icons/Feather';
import { sites } from '../../core/config/servers';
import { pageTexts, usePageTexts } from '../../core/i18n/useTranslate';
import { SERVICE_IDS } from '../../core/store';
import { Lucide } from '../../icons/lucide';
import { EditionHome } from './EditionHome';
import { type HomeTable, planPictures, sitePage, tool, webAppPage } from './homeTable';
import { isOrdered } from './planCover';

/**
 * content reads these labels by key, so a key must be renamed in both places. 'AI Role Plays',
 * 'Goal Momentum' and 'Journal' are written straight into content and do not pass through
 * useTexts.
 */
const texts = pageTexts('coach', {
  'coach-tag': 'Talk to you Coach',
  'coaching-areas-title': 'Coaching Areas',
  'coaching-areas-subtitle': 'Explore coaching for career and leadership',
  'quick-tools': 'Quick Tools',
  '360-profiling': '360 Profiling',
  assessments: 'Assessments',
  academy: 'Academy',
  'my-journey': 'My Journey',
  'vision-board': 'Vision Board',
  trackers: 'Trackers',
  'daily-focus': 'Daily Focus',
  'emotional-regulation': 'Emotional Regulation',
  confidence: 'Confidence',
  'coaching-integration': 'Coaching Integration',
  'need-help-coach': 'Need Help? Book a coaching session.',
  'need-help-coach-sub': 'Get help from licensed coaches to guide you through your problems',
  'how-works': 'How it works',
});

/**
 * Used for the frame, the pathway and the plan offer, which keeps the three on one service.
 */
const service = SERVICE_IDS.COACH;

/**
 * Built once, outside any component, because EditionHome memoizes the sections on this object and
 * the texts. A table made anew in each render would rebuild the sections each time.
 */
const home: HomeTable<typeof texts.english> = {
  // A hook, so EditionHome has to call it in every render and ahead of content, which needs its
  // result.
  useTexts: () => usePageTexts(texts),
  service,
  chatTab: 'therapy',
  // The order here is the order on the screen, and it also decides what is drawn first. HomeBody
  // draws three sections directly, here the pathway, the coaching areas and the quick tools, and
  // puts the trackers, the plan and the info link inside Later. The pathway takes one of the three
  // places even when pathways are off and it draws nothing.
  content: (t) => ({
    tagLine: t['coach-tag'],
    sections: [
      { kind: 'pathway', service },
      {
        kind: 'resource',
        icon: 'book-open',
        title: t['coaching-areas-title'],
        subtitle: t['coaching-areas-subtitle'],
        themeColor: 'violet',
        target: webAppPage('coach/coaching_areas'),
      },
      {
        kind: 'tools',
        title: t['quick-tools'],
        content: [
          tool(
            t['360-profiling'],
            [Feather, 'book-open'],
            'orange',
            sitePage(sites.appContent, '/360-degree-form'),
          ),
          tool(
            t.assessments,
            [Lucide, 'chart-column'],
            'blue',
            sitePage(sites.editionPages, '/coachapp/assessments/'),
          ),
          tool(t.academy, [Lucide, 'library'], 'amber', webAppPage('quelmocoach_academy')),
          tool(t['my-journey'], [Lucide, 'route'], 'green', webAppPage('coach/coach_journey')),
          tool('AI Role Plays', [Feather, 'target'], 'purple', webAppPage('roleplay-quelmo')),
          tool(
            t['vision-board'],
            [Lucide, 'sparkles'],
            'red',
            webAppPage('coach/coaching_areas/career/improvement_canvas'),
          ),
        ],
      },
      {
        kind: 'tools',
        title: t.trackers,
        content: [
          tool(
            t['daily-focus'],
            [Feather, 'check-square'],
            'orange',
            webAppPage('coach/daily_focus'),
          ),
          tool(
            t['emotional-regulation'],
            [Feather, 'smile'],
            'blue',
            webAppPage('coach/emotional_regulation'),
          ),
          tool('Goal Momentum', [Feather, 'zap'], 'amber', webAppPage('coach/goal_momentum')),
          tool(t.confidence, [Feather, 'heart'], 'green', webAppPage('coach/confidence_identity')),
          tool(
            t['coaching-integration'],
            [Feather, 'eye'],
            'purple',
            webAppPage('coach/coaching_integration'),
          ),
          tool('Journal', [Feather, 'book'], 'red', { screen: 'Journal' }),
        ],
      },
      {
        kind: 'plan',
        head: t['need-help-coach'],
        sub: t['need-help-coach-sub'],
        images: planPictures('coach1', 'coach3', 'coach2'),
        path: '/plans/coach',
        service,
        covers: isOrdered,
      },
      {
        kind: 'info',
        label: t['how-works'],
        target: sitePage(sites.editionPages, '/coachapp/how-it-works/'),
      },
    ],
  }),
};

/** The coaching edition's home. */
export const Coach = () => <EditionHome home={home} />;
