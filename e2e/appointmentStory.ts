/*
 * Finds a free hour in the server's world and picks it in the app as a person would. A moment
 * stays a number of milliseconds until it is needed as a label, and is then spelled in the zone
 * that the screen shows.
 */
import type { Page } from '@playwright/test';
import { freeStarts } from '../dev-server/care/booking.ts';
import { DAY } from '../dev-server/times.ts';
import type { World } from '../dev-server/world.ts';
import { AMARA, MAYA } from './chatStory.ts';
import { button, pressTwice } from './story.ts';

export const therapy = { client_id: MAYA, provider_id: AMARA, service_id: 1 };

// The hours of a moment in a zone, reckoned without the app.
export const shown = (timeZone: string, moment: number, how: Intl.DateTimeFormatOptions) =>
  new Intl.DateTimeFormat('en-US', { timeZone, ...how }).format(moment);
export const clock = (zone: string, moment: number) =>
  shown(zone, moment, { hour: '2-digit', minute: '2-digit', hourCycle: 'h23' });
/**
 * Formatted piece by piece, since en-US would put the month before the day: this gives "Tue 5
 * Mar".
 */
export const day = (zone: string, moment: number) =>
  [{ weekday: 'short' }, { day: 'numeric' }, { month: 'short' }]
    .map((how) => shown(zone, moment, how as Intl.DateTimeFormatOptions))
    .join(' ');

/**
 * Looks seven days ahead, and throws so that a story stops here and not at a button that cannot
 * exist.
 */
export function freeHour(world: World, after: number, parties = therapy): number {
  const [start] = freeStarts(world, parties, after, after + 7 * DAY);
  if (!start) throw new Error('The expert has no free hour');
  return start;
}

export async function pick(page: Page, start: number, zone = 'Europe/Berlin') {
  await button(page, day(zone, start)).click();
  await button(page, clock(zone, start)).click();
  await pressTwice(button(page, 'Continue'));
}
