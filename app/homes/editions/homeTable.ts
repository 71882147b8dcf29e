import type { ReactElement } from 'react';
import type { Hue } from '../../core/config/constants/colors';
import { assetBucket } from '../../core/config/servers';
import type { Target } from '../../core/navigation/route';
import type { LucideName } from '../../icons/lucide';
import type { PlanOfferProps } from '../cards/PlanOffer';
import type { QuickToolSection } from '../cards/quickTools';
import type { ChatTab } from '../tabs';

export type HomeSection =
  /** Today's pathway activities of a service. */
  | { kind: 'pathway'; service: number }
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
