import type { ComponentType } from 'react';
import type { Params } from './params';

/** One screen of the signed-in app, as its feature registers it. */
export interface Route {
  name: string;
  /** What it opens with; nothing when absent. */
  params?: Params;
  /**
   * Gives the screen's component when it is first opened, with a `require` inside, so that an
   * edition does not pay for all its screens at start.
   */
  // biome-ignore lint/suspicious/noExplicitAny: each screen types its own inputs.
  screen: () => ComponentType<any>;
  /**
   * Opening it is doing something: it joins a call, or signs the user in. So only the app itself opens it,
   * after a press that says so, and no link, page or message does.
   */
  acts?: true;
  /** Which app has the screen; both when absent. */
  app?: 'client' | 'provider';
  /**
   * A full-screen card when absent. "modal" slides up; "sheet" also leaves the screen below visible;
   * "popup" lies over the screen below without a slide.
   */
  as?: 'modal' | 'sheet' | 'popup';
}

export type RouteName = keyof ReactNavigation.RootParamList;
type ParamsFor<Name extends RouteName> = ReactNavigation.RootParamList[Name];

/** A route and its params, for calls. */
export type To<Name extends RouteName> = Name extends unknown
  ? undefined extends ParamsFor<Name>
    ? [name: Name, params?: ParamsFor<Name>]
    : [name: Name, params: ParamsFor<Name>]
  : never;

/** A route and its params, for tables and for rules that choose one. */
export type Target<Name extends RouteName = RouteName> = Name extends unknown
  ? undefined extends ParamsFor<Name>
    ? { screen: Name; params?: ParamsFor<Name> }
    : { screen: Name; params: ParamsFor<Name> }
  : never;
