import type { ComponentType } from 'react';

/** One screen of the signed-in app, as its feature registers it. */
export interface Route {
  name: string;
  /**
   * Gives the screen's component when it is first opened, with a `require` inside, so that an
   * edition does not pay for all its screens at start. Without it a placeholder shows the name.
   */
  // biome-ignore lint/suspicious/noExplicitAny: each screen types its own inputs.
  screen?: () => ComponentType<any>;
  /** Which app has the screen; both when absent. */
  app?: 'client' | 'provider';
  /**
   * A full-screen card when absent. "modal" slides up; "sheet" also leaves the screen below visible;
   * "popup" lies over the screen below without a slide.
   */
  as?: 'modal' | 'sheet' | 'popup';
}
