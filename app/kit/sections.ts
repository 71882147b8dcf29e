/*
 * A plain table that pairs a title with a function that loads a component. Each `require` stands
 * inside its function, so a module is evaluated only when its entry is loaded, not when this table
 * is imported. The paths are written out as literals because the bundler has to find them without
 * running the code.
 */
import type { ComponentType } from 'react';

/**
 * An entry without `as` is a page of samples. The `as` value is plain data here: it changes
 * nothing in how `load` works.
 */
export interface KitSection {
  title: string;
  /**
   * Returns the component itself, not an element. What `require` returns is not checked against
   * the module, so a renamed export still compiles and gives undefined here; rename both together.
   */
  load: () => ComponentType;
  /** A whole route of the app rather than a page of samples. */
  as?: 'screen' | 'popup';
}

/** One entry a `*.kit.tsx` file, which stands beside the part that it shows in all its states. */
export const sections: KitSection[] = [
  { title: 'Texts', load: () => require('../ui/text.kit').TextKit },
  { title: 'Icons', load: () => require('../icons/icons.kit').IconKit },
  { title: 'Headers', load: () => require('../ui/headers.kit').HeaderKit },
  { title: 'Buttons', load: () => require('../ui/buttons.kit').ButtonKit },
  { title: 'Tags and discs', load: () => require('../ui/Tag.kit').TagKit },
  { title: 'Boards', load: () => require('../ui/LeaderRow.kit').LeaderRowKit },
  { title: 'Reading cards', load: () => require('../ui/reading/reading.kit').ReadingKit },
  { title: 'Loaders', load: () => require('../ui/loaders.kit').LoaderKit },
  { title: 'Waiting and lists', load: () => require('../ui/Loaded.kit').LoadedKit },
  { title: 'Error view', load: () => require('../ui/ErrorFallback.kit').ErrorKit, as: 'screen' },
  { title: 'Snackbar', load: () => require('../ui/snackbar.kit').SnackbarKit },
  { title: 'Menus', load: () => require('../ui/Menu.kit').MenuKit },
  { title: 'Overlays', load: () => require('../ui/overlays.kit').OverlayKit },
  {
    title: 'Sheets and dialogs',
    load: () => require('../ui/BottomSheet.kit').SheetKit,
    as: 'screen',
  },
  { title: 'Inputs', load: () => require('../ui/inputs/inputs.kit').InputKit },
  { title: 'Selects', load: () => require('../ui/selects/selects.kit').SelectKit },
  { title: 'Carousel, tabs, folds, days', load: () => require('../ui/panes.kit').PaneKit },
  { title: 'Charts', load: () => require('../ui/charts/charts.kit').ChartKit },
  { title: 'Confetti', load: () => require('../ui/Confetti.kit').ConfettiKit, as: 'screen' },
  { title: 'Ratings', load: () => require('../ui/Ratings.kit').RatingsKit },
  {
    title: 'Trackers',
    load: () => require('../trackers/parts/trackers.kit').TrackerKit,
    as: 'screen',
  },
  { title: 'Tab bar', load: () => require('../ui/BottomNav.kit').TabBarKit, as: 'screen' },
  { title: 'Web view', load: () => require('../ui/webView.kit').WebViewKit, as: 'screen' },
  { title: 'Coming soon', load: () => require('../ui/ComingSoon').ComingSoon, as: 'screen' },
  { title: 'Not found', load: () => require('../ui/NotFound').NotFound, as: 'screen' },
  {
    title: 'Popup as high as its content',
    // Like the entry after it, marked as a popup, which sets the two apart from the whole screens
    // above.
    load: () => require('../ui/PopupScreen.kit').PopupKit,
    as: 'popup',
  },
  {
    title: 'Not found popup',
    // Loads the popup itself, as the entries for `ComingSoon` and `NotFound` load those screens,
    // with no kit module between.
    load: () => require('../ui/NotFoundPopup').NotFoundPopup,
    as: 'popup',
  },
];
