/*
 * Translates the name a web page uses for a screen into the app's own screen, with parameters
 * where it needs them, by a lookup in one table.
 */
import type { ScreenInfo } from '../../app/content/bridge/api';
import type { Api } from '../api.ts';
import { refuse } from '../refusal.ts';

/** What web pages call the app's screens. */
const SCREENS: Record<string, ScreenInfo | undefined> = {
  journal: { screen: 'Journal' },
  sessions: { screen: 'Sessions', params: { tab: 'Upcoming' } },
  insights: { screen: 'Insights' },
  healthcare: { screen: 'AHC' },
  orders: { screen: 'Orders' },
  subscriptions: { screen: 'Subscription' },
  company: { screen: 'Corporate' },
  partner: { screen: 'VerederHome' },
};

export function appScreens(api: Api): void {
  api.open('GET /app-screens/:name', ({ params }): ScreenInfo => {
    const screen = SCREENS[params.name];
    // A name outside the table is refused, so a new link needs its row above first.
    if (!screen) throw refuse(404, 'There is no such screen.');
    return screen;
  });
}
