/*
 * Renders the physiotherapy home directly from WelcomeHeader and HomeBody instead of through a
 * table and EditionHome. A table's `content` receives texts only, whereas two sections here also
 * need the value of `useMagicLink`. The component reads its hooks, builds the text-dependent tool
 * cards with `tools`, and places them between the exercise plan and the plan offer.
 */
import FontAwesome from '@expo/vector-icons/FontAwesome';
import Ionicons from '@expo/vector-icons/Ionicons';
import { useMemo } from 'react';
import { sites } from '../../core/config/servers';
import { pageTexts, usePageTexts } from '../../core/i18n/useTranslate';
import { useMagicLink } from '../../core/links/magicLink';
import { SERVICE_IDS } from '../../core/store';
import { Lucide } from '../../icons/lucide';
import { WelcomeHeader } from '../frame/WelcomeHeader';
import { homeTabs } from '../tabs';
import { HomeBody } from './EditionHome';
import { ExercisePlanSection } from './ExercisePlanSection';
import { type HomeSection, planPictures, sitePage, tool, webAppPage } from './homeTable';
import { hasQuota } from './planCover';

/** Where it can hurt, in the order of the tiles. */
const areas = {
  neck: 'Neck',
  'upper-back': 'Upper Back',
  'lower-back': 'Lower Back',
  foot: 'Foot',
  ankle: 'Ankle',
  elbow: 'Elbow',
  forearm: 'Forearm',
  hand: 'Hand',
  hamstring: 'Hamstring',
  heel: 'Heel',
  shoulder: 'Shoulder',
  hip: 'Hip',
  thigh: 'Thigh',
  'upper-arm': 'Upper Arm',
  wrist: 'Wrist',
};

/**
 * Spreading `areas` makes each area key a text key too, which is what lets `tools` look up
 * `t[area]`.
 */
const texts = pageTexts('physio', {
  'physio-tagline': 'Get in touch with your Physiotherapist',
  explore: 'Explore',
  'pain-tracker': 'Pain Tracker',
  pain: 'Area Of Pain',
  ...areas,
  'plan-card-head-physio': 'Facing Pain? Book a  Physio session',
  'plan-card-sub-physio':
    'Get help from licensed PTs for pain in back, neck, shoulder, or other areas',
});

const service = SERVICE_IDS.PHYSIO;

/**
 * Tiles of the second card follow the key order of `areas`. For 'upper-back' the title is
 * `t['upper-back']`, the page is /physioapp/upper-back/ and the picture is Upper-Back.png. The
 * picture name comes from the English value in `areas`, not from `t`, so a translated title leaves
 * it alone, but rewording that value changes the file asked for. `replace` with a string swaps the
 * first space only, so a name of three words would keep a space.
 */
const tools = (t: typeof texts.english): HomeSection[] => [
  {
    kind: 'tools',
    title: t.explore,
    content: [
      tool(
        t['pain-tracker'],
        [Ionicons, 'stats-chart'],
        'yellow',
        sitePage(sites.editionPages, '/physio/pain-tracker/'),
      ),
      tool('AI Body Assessment', [Lucide, 'scan-eye'], 'purple', webAppPage('body-assessment')),
      tool('Heartbeat', [FontAwesome, 'heartbeat'], 'red', webAppPage('heartbeat')),
    ],
  },
  {
    kind: 'tools',
    folded: true,
    title: t.pain,
    content: (Object.keys(areas) as (keyof typeof areas)[]).map((area) => ({
      title: t[area],
      content: {
        image: `${sites.therapy}/wp-content/uploads/2023/03/${areas[area].replace(' ', '-')}.png`,
      },
      ...sitePage(sites.therapy, `/physioapp/${area}/`),
    })),
  },
];

/** The physiotherapy edition's home. */
export function Physio() {
  const t = usePageTexts(texts);
  const magicLink = useMagicLink();
  // The cards are rebuilt only when `t` changes; the array around them is new on each render.
  const toolCards = useMemo(() => tools(t), [t]);
  return (
    <WelcomeHeader bottomTabs={homeTabs.experts} service_id={service} tagLine={t['physio-tagline']}>
      <HomeBody
        sections={[
          { kind: 'pathway', service },
          { kind: 'own', element: <ExercisePlanSection magicLink={magicLink} /> },
          ...toolCards,
          {
            kind: 'plan',
            head: t['plan-card-head-physio'],
            sub: t['plan-card-sub-physio'],
            images: planPictures('physiotherapy1', 'physiotherapy2', 'physiotherapy3'),
            path: '/plans/physiotherapy',
            service,
            covers: hasQuota,
            magicLink,
          },
        ]}
      />
    </WelcomeHeader>
  );
}
