import type { ComponentType } from 'react';

export interface KitSection {
  title: string;
  load: () => ComponentType;
  /** A whole route of the app rather than a page of samples. */
  as?: 'screen' | 'popup';
}

/** One entry a `*.kit.tsx` file, which stands beside the part that it shows in all its states. */
export const sections: KitSection[] = [
  { title: 'Texts', load: () => require('../ui/text.kit').default },
  { title: 'Icons', load: () => require('../icons/icons.kit').default },
  { title: 'Headers', load: () => require('../ui/headers.kit').default },
  { title: 'Buttons', load: () => require('../ui/buttons.kit').default },
  { title: 'Loaders', load: () => require('../ui/loaders.kit').default },
  { title: 'Error view', load: () => require('../ui/ErrorFallback.kit').default, as: 'screen' },
  { title: 'Snackbar', load: () => require('../ui/snackbar.kit').default },
  { title: 'Menus', load: () => require('../ui/Menu.kit').default },
  { title: 'Overlays', load: () => require('../ui/overlays.kit').default },
  { title: 'Inputs', load: () => require('../ui/inputs/inputs.kit').default },
  { title: 'Selects', load: () => require('../ui/selects/selects.kit').default },
  { title: 'Carousel, tabs, days', load: () => require('../ui/panes.kit').default },
  { title: 'Charts', load: () => require('../ui/charts/charts.kit').default },
  { title: 'Ratings', load: () => require('../ui/Ratings.kit').default },
  { title: 'Tab bar', load: () => require('../ui/BottomNav.kit').default, as: 'screen' },
  { title: 'Coming soon', load: () => require('../ui/ComingSoon').ComingSoon, as: 'screen' },
  { title: 'Not found', load: () => require('../ui/NotFound').NotFound, as: 'screen' },
  {
    title: 'Popup as high as its content',
    load: () => require('../ui/PopupScreen.kit').default,
    as: 'popup',
  },
  {
    title: 'Not found popup',
    load: () => require('../ui/NotFoundPopup').NotFoundPopup,
    as: 'popup',
  },
];
