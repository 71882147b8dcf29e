import type { ComponentType, ReactElement } from 'react';
import { assetBucket } from '../../core/config/servers';
import type { Target } from '../../core/navigation/route';
import type { LucideName } from '../../icons/lucide';
import type { Hue } from '../../ui/theme';
import type { PlanOfferProps } from '../cards/PlanOffer';
import type { QuickToolItem, QuickToolSection } from '../cards/quickTools';
import type { ChatTab } from '../tabs';

export type HomeSection =
  /** Today's pathway activities of a service. With `always` they are asked for also while pathways are off. */
  | { kind: 'pathway'; service: number; always?: true }
  | {
      kind: 'resource';
      icon: LucideName;
      title: string;
      subtitle: string;
      themeColor: Hue;
      target: Target;
    }
  /** A folded card shows its first tools only. */
  | ({ kind: 'tools'; folded?: true } & QuickToolSection)
  | ({ kind: 'plan' } & PlanOfferProps)
  /** A link at the end of the page. */
  | { kind: 'info'; label: string; target: Target }
  /** What only one home has. */
  | { kind: 'own'; element: ReactElement };

/** Everything in which the home of one edition differs from another's. */
export interface HomeTable<Texts = Record<string, string>> {
  useTexts: () => Texts;
  /** Limits the live updates to one service. */
  service?: number;
  chatTab: ChatTab;
  /** Built once for each set of texts. */
  content: (t: Texts) => { tagLine: string; sections: HomeSection[] };
}

/** A cell of a card. Its icon is one of a font, by its name there, or one of our own. */
export const tool = (
  title: string,
  // biome-ignore lint/suspicious/noExplicitAny: each font has its own names
  [iconComponent, icon]: [ComponentType<any>, string?],
  color: Hue,
  target: Target,
): QuickToolItem => ({ title, content: { iconComponent, icon, color }, ...target });

/** Pages of the platform's web app. */
export const webAppPage = (slugPath: string): Target => ({
  screen: 'ExternalApp',
  params: { slugPath },
});
/** A page of one of our sites. */
export const sitePage = (site: string, path: string): Target<'WebView'> => ({
  screen: 'WebView',
  params: { url: site + path },
});

export const planPictures = (...names: string[]) =>
  names.map((name) => `${assetBucket}/static/plan/${name}`);
