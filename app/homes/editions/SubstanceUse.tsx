/*
 * Fills a home with links to one web app page per substance, beneath the pathway activities of its
 * service. EditionHome gets the table, and the table's `content` turns the current texts into the
 * sections. There is no plan section, so no cover rule is needed here.
 */
import { pageTexts, usePageTexts } from '../../core/i18n/useTranslate';
import { SERVICE_IDS } from '../../core/store';
import { Lucide } from '../../icons/lucide';
import { EditionHome } from './EditionHome';
import { type HomeTable, tool, webAppPage } from './homeTable';

const texts = pageTexts('substanceUse', {
  substances: 'Substance Treatment',
  alcohol: 'Alcohol',
  tobacco: 'Tobacco',
  opioids: 'Opioids',
  cannabis: 'Cannabis',
  stimulants: 'Stimulants',
  benzodiazepines: 'Benzodiazepines',
  kratom: 'Kratom',
  mdma: 'MDMA',
});

const service = SERVICE_IDS.SUBSTANCE_USE;

/**
 * `typeof texts.english` limits `t` to the keys declared above, so a new tile needs its text added
 * there first.
 */
const home: HomeTable<typeof texts.english> = {
  useTexts: () => usePageTexts(texts),
  service,
  chatTab: 'experts',
  // Each tile pairs a text with a fixed slug: `t.alcohol` may be translated, but its target stays
  // `{ screen: 'ExternalApp', params: { slugPath: 'quit/alcohol' } }`.
  content: (t) => ({
    tagLine: 'Get Emotional Care & Counseling',
    sections: [
      { kind: 'pathway', service },
      {
        kind: 'tools',
        title: t.substances,
        content: [
          tool(t.alcohol, [Lucide, 'beer'], 'orange', webAppPage('quit/alcohol')),
          tool(t.tobacco, [Lucide, 'cigarette'], 'blue', webAppPage('quit/tobacco')),
          tool(t.opioids, [Lucide, 'pill'], 'pink', webAppPage('quit/opioids')),
          tool(t.cannabis, [Lucide, 'leaf'], 'green', webAppPage('quit/cannabis')),
          tool(t.stimulants, [Lucide, 'zap'], 'red', webAppPage('quit/stimulants')),
          tool(t.benzodiazepines, [Lucide, 'pill'], 'purple', webAppPage('quit/benzodiazepines')),
          tool(t.kratom, [Lucide, 'leaf'], 'lime', webAppPage('quit/kratom')),
          tool(t.mdma, [Lucide, 'sparkles'], 'fuchsia', webAppPage('quit/mdma')),
        ],
      },
    ],
  }),
};

/** The ways out of an addiction. No edition opens on it. */
export const SubstanceUse = () => <EditionHome home={home} />;
