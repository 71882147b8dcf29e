/*
 * Defines the yoga home as a table for EditionHome, with one section that depends on which app is
 * running. `activities` is settled once when the module loads, from the bundle id, and is spread
 * between the tools and the plan offer. The rest comes from `content`, which is given the current
 * texts and returns the sections in page order.
 */
import Feather from '@expo/vector-icons/Feather';
import Ionicons from '@expo/vector-icons/Ionicons';
import { StyleSheet, View } from 'react-native';
import { bundleId } from '../../core/config/bundle';
import { sites } from '../../core/config/servers';
import { pageTexts, usePageTexts } from '../../core/i18n/useTranslate';
import { open } from '../../core/navigation/navigationRef';
import { SERVICE_IDS } from '../../core/store';
import { BsHeartPulse, PiFlowerLotusLight } from '../../icons/glyphs';
import { LeadCard } from '../../ui/LeadCard';
import { PALETTE } from '../../ui/theme';
import { EditionHome } from './EditionHome';
import {
  type HomeSection,
  type HomeTable,
  planPictures,
  sitePage,
  tool,
  webAppPage,
} from './homeTable';
import { isOrdered } from './planCover';

/**
 * The Activities card takes nothing from here: its element is created at module load, before a
 * hook can supply texts, so its words are literals.
 */
const texts = pageTexts('yoga', {
  'chat-tagLine-fitness': 'Get Emotional Care & Counseling',
  'self-care': 'Self Care',
  'self-care-sub': 'Mindfulness & guided sessions',
  'quick-tools': 'Quick Tools',
  meditation: 'Meditation',
  'plan-card-head-yoga': 'Get Personal Yoga/ Mindfulness Trainer',
  'plan-card-sub-yoga': 'Choose from 500+ experts to get 1-1 session for Yoga or Meditation',
});

const service = SERVICE_IDS.YOGA;

/**
 * Has to stay above `activities`, whose element reads `styles.icon` while the module loads; placed
 * below, it would not be initialized yet in the bundle that shows the card. Padding 3 and border 1
 * add 4 on each side of the size 40 icon.
 */
const styles = StyleSheet.create({
  icon: { padding: 3, borderWidth: 1, borderColor: PALETTE.zinc[200], borderRadius: 14 },
});

/** Other editions have a way to the challenges elsewhere. */
const activities: HomeSection[] =
  bundleId === 'org.zevanor.yoga'
    ? [
        {
          kind: 'own',
          element: (
            <LeadCard
              icon={
                <View style={styles.icon}>
                  <Feather name="activity" size={40} color={PALETTE.blue[600]} />
                </View>
              }
              title="Activities"
              text="Track progress and engage in challenges"
              onPress={() => open({ screen: 'ChallengeHome' })}
            />
          ),
        },
      ]
    : [];

/**
 * `useTexts` wraps a hook and so belongs in a render, while `content` calls none and only maps
 * texts to sections.
 */
const home: HomeTable<typeof texts.english> = {
  useTexts: () => usePageTexts(texts),
  service,
  chatTab: 'experts',
  // Where `activities` is empty, the spread adds nothing and the plan follows the tools directly.
  // `isOrdered` keeps the plan hidden for as long as an active order has an entry for yoga, used
  // up or not.
  content: (t) => ({
    tagLine: t['chat-tagLine-fitness'],
    sections: [
      { kind: 'pathway', service },
      {
        kind: 'resource',
        icon: 'sparkles',
        title: t['self-care'],
        subtitle: t['self-care-sub'],
        themeColor: 'blue',
        target: sitePage(sites.selfCare, '/selfcare/yoga/'),
      },
      {
        kind: 'tools',
        title: t['quick-tools'],
        content: [
          tool('Journal', [Ionicons, 'journal-outline'], 'orange', { screen: 'Journal' }),
          tool('Water Tracker', [Ionicons, 'water-outline'], 'blue', { screen: 'WaterTracker' }),
          tool('Mood Tracker', [Feather, 'smile'], 'yellow', webAppPage('ocd/mood_tracker/')),
          tool(t.meditation, [PiFlowerLotusLight], 'pink', { screen: 'Meditation' }),
          tool('Breathwork', [Feather, 'wind'], 'purple', webAppPage('breadth-pacer')),
          tool(
            'Physical Activity Log',
            [BsHeartPulse],
            'red',
            webAppPage('therapy/trackers/physical-activity-log'),
          ),
        ],
      },
      ...activities,
      {
        kind: 'plan',
        head: t['plan-card-head-yoga'],
        sub: t['plan-card-sub-yoga'],
        images: planPictures('yoga1', 'yoga2', 'yoga3'),
        path: '/plans/yoga',
        service,
        covers: isOrdered,
      },
    ],
  }),
};

/** The yoga edition's home. */
export const Yoga = () => <EditionHome home={home} />;
