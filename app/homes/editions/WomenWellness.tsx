/*
 * Lays out the women's wellness home as data for EditionHome: pathway activities, a self-care
 * card, trackers and a plan offer. `content` is a plain function of the texts, so what depends on
 * the user, such as whether the plan is already covered, is left to the rule passed as `covers`.
 * Period, pregnancy and water tracking open screens of the app, the other tiles pages of the web
 * app.
 */
import Feather from '@expo/vector-icons/Feather';
import { pageTexts, usePageTexts } from '../../core/i18n/useTranslate';
import { SERVICE_IDS } from '../../core/store';
import { BiHeart, CgDrop, LuGlassWater, PiBabyCarriage } from '../../icons/glyphs';
import { Lucide } from '../../icons/lucide';
import { EditionHome } from './EditionHome';
import { type HomeTable, planPictures, tool, webAppPage } from './homeTable';
import { hasQuota } from './planCover';

/**
 * 'self-care' is read twice, as the title of the card and as the label of a tracker tile, so a new
 * wording changes both.
 */
const texts = pageTexts('womenWellness', {
  'chat-tagLine-women-wellness': 'Get Emotional Care & Counseling',
  'self-care': 'Self Care',
  'self-care-sub': 'Trusted care for PCOS, fertility, menopause',
  'energy-tracker': 'Energy Tracker',
  'periods-tracker': 'Periods Tracker',
  'pregnancy-tracker': 'Pregnancy Tracker',
  'mood-tracker': 'Mood Tracker',
  water: 'Water',
  'plan-card-head-women-wellness': 'Need help? Talk to a Women Wellness Expert',
  'plan-card-sub-women-wellness':
    'Join our dedicated program for PCOS, Menopause or other women concerns',
});

const service = SERVICE_IDS.WOMEN_WELLNESS;

const home: HomeTable<typeof texts.english> = {
  useTexts: () => usePageTexts(texts),
  service,
  chatTab: 'experts',
  // `hasQuota` looks at what is left, not just at whether there is an order. An active order for
  // this service with 0 chats and 0 sessions does not cover it, so the plan is offered again; with
  // 1 chat left it does. A count missing from the order's entry is taken as 0.
  content: (t) => ({
    tagLine: t['chat-tagLine-women-wellness'],
    sections: [
      { kind: 'pathway', service },
      {
        kind: 'resource',
        icon: 'sparkles',
        title: t['self-care'],
        subtitle: t['self-care-sub'],
        themeColor: 'blue',
        target: webAppPage('women_wellness_selfcare/'),
      },
      {
        kind: 'tools',
        title: 'Trackers',
        content: [
          tool(
            t['energy-tracker'],
            [Lucide, 'zap'],
            'green',
            webAppPage('therapy/trackers/energy-tracker'),
          ),
          tool(t['periods-tracker'], [CgDrop], 'red', { screen: 'PeriodsTracker' }),
          tool(t['pregnancy-tracker'], [PiBabyCarriage], 'pink', { screen: 'PregnancyTracker' }),
          tool(t['mood-tracker'], [Feather, 'smile'], 'yellow', webAppPage('ocd/mood_tracker/')),
          tool(t['self-care'], [BiHeart], 'red', webAppPage('therapy/trackers/care-tracker')),
          tool(t.water, [LuGlassWater], 'blue', { screen: 'WaterTracker' }),
        ],
      },
      {
        kind: 'plan',
        head: t['plan-card-head-women-wellness'],
        sub: t['plan-card-sub-women-wellness'],
        images: planPictures('womenWellness1', 'womenWellness2', 'womenWellness3'),
        path: '/plans/women-wellness',
        service,
        covers: hasQuota,
      },
    ],
  }),
};

/** The women's wellness edition's home. */
export const WomenWellness = () => <EditionHome home={home} />;
