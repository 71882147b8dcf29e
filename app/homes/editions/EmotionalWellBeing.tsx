/*
 * Describes the therapy home for EditionHome, from a self-care card and quick tools to a plan
 * offer and a link on how it works. Unlike its sibling homes it takes its texts from a shared
 * module instead of declaring them here. Some labels are plain strings in the table and so do not
 * come from those texts.
 */
import Feather from '@expo/vector-icons/Feather';
import Ionicons from '@expo/vector-icons/Ionicons';
import { sites } from '../../core/config/servers';
import { useScreenTranslation } from '../../core/i18n/useScreenTranslation';
import { SERVICE_IDS } from '../../core/store';
import { BiHeart, PiFlowerLotusLight } from '../../icons/glyphs';
import { emotionalWellBeingTexts } from '../texts';
import { EditionHome } from './EditionHome';
import { type HomeTable, planPictures, sitePage, tool, webAppPage } from './homeTable';
import { hasQuota } from './planCover';

const service = SERVICE_IDS.THERAPY;

/**
 * Kept at module level so that its identity is stable; EditionHome rebuilds the sections when this
 * object or the texts change.
 */
const home: HomeTable<typeof emotionalWellBeingTexts.english> = {
  // The hook returns an object around the texts, and content needs the inner translation. Handing
  // on the whole object would leave its lookups without their keys.
  useTexts: () => useScreenTranslation(emotionalWellBeingTexts).translation,
  service,
  chatTab: 'therapy',
  // The 'self-care' text names both the resource card and a tool, so a new wording shows in both,
  // though they open different web app pages. The plan and the info link are fourth and fifth,
  // past the three sections that HomeBody draws directly.
  content: (t) => ({
    tagLine: t['emotional-tag'],
    sections: [
      { kind: 'pathway', service },
      {
        kind: 'resource',
        icon: 'sparkles',
        title: t['self-care'],
        subtitle: 'Mindfulness & guided sessions',
        themeColor: 'orange',
        target: webAppPage('therapy'),
      },
      {
        kind: 'tools',
        title: 'Quick Tools',
        content: [
          tool(t.journal, [Ionicons, 'journal-outline'], 'orange', { screen: 'Journal' }),
          tool(t['self-care'], [BiHeart], 'red', webAppPage('therapy/trackers/care-tracker')),
          tool(
            'Diffusion Techniques',
            [Feather, 'calendar'],
            'blue',
            webAppPage('therapy/exercises/diffusion-technique'),
          ),
          tool('Mood Tracker', [Feather, 'smile'], 'yellow', webAppPage('ocd/mood_tracker')),
          tool(
            'Assessments',
            [Feather, 'clipboard'],
            'green',
            sitePage(sites.content, '/en/therapyapp/assessments/'),
          ),
          tool(t.meditation, [PiFlowerLotusLight], 'pink', { screen: 'Meditation' }),
        ],
      },
      {
        kind: 'plan',
        head: t['help-therapy'],
        sub: t['help-therapy-sub'],
        images: planPictures('therapist1', 'therapist2', 'therapist3'),
        path: '/plans/therapy',
        service,
        covers: hasQuota,
      },
      { kind: 'info', label: t['how-works'], target: sitePage(sites.content, '/how-it-works/') },
    ],
  }),
};

/** The therapy edition's home. */
export const EmotionalWellBeing = () => <EditionHome home={home} />;
