import Feather from '@expo/vector-icons/Feather';
import Ionicons from '@expo/vector-icons/Ionicons';
import { sites } from '../../core/config/servers';
import { useScreenTranslation } from '../../core/i18n/useScreenTranslation';
import { SERVICE_IDS } from '../../core/store';
import { BiHeart, PiFlowerLotusLight } from '../../icons/glyphs';
import { emotionalWellBeingTexts } from '../texts';
import { EditionHome } from './EditionHome';
import { type HomeTable, planPictures, sitePage, webAppPage } from './homeTable';
import { hasQuota } from './planCover';

const service = SERVICE_IDS.THERAPY;

const home: HomeTable<typeof emotionalWellBeingTexts.english> = {
  useTexts: () => useScreenTranslation(emotionalWellBeingTexts).translation,
  service,
  chatTab: 'therapy',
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
          {
            title: t.journal,
            content: { iconComponent: Ionicons, icon: 'journal-outline', color: 'orange' },
            screen: 'Journal',
          },
          {
            title: t['self-care'],
            content: { iconComponent: BiHeart, color: 'red' },
            ...webAppPage('therapy/trackers/care-tracker'),
          },
          {
            title: 'Diffusion Techniques',
            content: { iconComponent: Feather, icon: 'calendar', color: 'blue' },
            ...webAppPage('therapy/exercises/diffusion-technique'),
          },
          {
            title: 'Mood Tracker',
            content: { iconComponent: Feather, icon: 'smile', color: 'yellow' },
            ...webAppPage('ocd/mood_tracker'),
          },
          {
            title: 'Assessments',
            content: { iconComponent: Feather, icon: 'clipboard', color: 'green' },
            ...sitePage(sites.content, '/en/therapyapp/assessments/'),
          },
          {
            title: t.meditation,
            content: { iconComponent: PiFlowerLotusLight, color: 'pink' },
            screen: 'Meditation',
          },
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
