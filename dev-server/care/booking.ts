import { HOUR, MINUTE } from '../times.ts';
import type { World } from '../world.ts';
import { openStarts } from './hours.ts';
import { isOpen } from './meeting.ts';
import { appointmentsOf, meetings } from './meetings.ts';
import { left } from './order.ts';
import { planOf } from './orders.ts';
import { COACHING, FITNESS, NUTRITION, THERAPY } from './services.ts';

export interface Parties {
  client_id: number;
  provider_id: number;
  service_id: number;
}

const MINUTES: Record<number, number | undefined> = {
  [THERAPY]: 60,
  [NUTRITION]: 30,
  [FITNESS]: 45,
  [COACHING]: 60,
};
/** How long an appointment of a service takes. */
export const minutesFor = (serviceId: number) => MINUTES[serviceId] ?? 60;

/** Where an appointment can begin: within the expert's hours, when both are free and it is not too late. */
export function freeStarts(world: World, parties: Parties, from: number, to: number): number[] {
  const { client_id, provider_id, service_id } = parties;
  const minutes = minutesFor(service_id);
  const taken = [...appointmentsOf(world, client_id), ...appointmentsOf(world, provider_id)]
    .filter(isOpen)
    .map(({ time, duration }) => [Date.parse(time), Date.parse(time) + duration * MINUTE] as const);
  return openStarts(world, provider_id, minutes, Math.max(from, Date.now()), to).filter(
    (start) => !taken.some(([begin, end]) => begin < start + minutes * MINUTE && start < end),
  );
}

/**
 * Whether the client has a session of this kind left, less those that are spoken for. Whom a doctor
 * has referred has no plan, and needs none.
 */
export function hasLeft(
  world: World,
  { client_id, service_id }: Parties,
  type: 'chat' | 'video',
): boolean {
  const plan = planOf(world, client_id, service_id);
  const booked = meetings(world).appointments.filter(
    (one) =>
      one.client_id === client_id &&
      one.service_id === service_id &&
      one.type === type &&
      isOpen(one) &&
      Date.parse(one.time) > Date.now(),
  );
  return !plan || left(plan[type]) > booked.length;
}

/** Later than this nobody calls off what both have agreed on. */
export const isTooLateToCancel = (time: string) => Date.parse(time) - Date.now() < 3 * HOUR;
