// A client's way to an expert: what the client wishes, who has been asked, and whom the client has left.

import type { ClientTimeslotRequest, PreferenceAnswers } from '../../app/experts/records';
import { part, type World } from '../world.ts';
import { type Expert, expertsOf } from './experts.ts';
import { listings } from './listings.ts';
import { planOf } from './orders.ts';
import { fitOf } from './questions.ts';
import { COACHING, NUTRITION, THERAPY } from './services.ts';

export interface Search {
  client_id: number;
  service_id: number;
  /** Absent until the client has answered the service's questions. */
  wishes?: { id: number; answers: PreferenceAnswers };
  slots: ClientTimeslotRequest['slots'];
  /** Requests go out by themselves. */
  isAutomatic: boolean;
  invited: Set<number>;
  /** Experts with whom the client did not want to go on, and why. */
  left: Map<number, string>;
  /** Somebody helps to pay, who works in one country only. */
  hasFinancialAid: boolean;
}

const [MAYA, OLIVER] = [1, 9];

const search = (client_id: number, service_id: number, about?: Partial<Search>): Search => ({
  client_id,
  service_id,
  slots: [],
  isAutomatic: false,
  invited: new Set(),
  left: new Map(),
  hasFinancialAid: false,
  ...about,
});

/** Handlers and tests change it. */
const searches = part(() => [
  search(MAYA, THERAPY, {
    wishes: { id: 801, answers: { Specialization: [1, 2], Language: 'en', Gender: 'Female' } },
  }),
  search(MAYA, NUTRITION, {
    wishes: { id: 802, answers: { Language: 'en' } },
  }),
  search(OLIVER, COACHING, { hasFinancialAid: true }),
]);

export function searchOf(world: World, clientId: number, serviceId: number): Search {
  const all = searches(world);
  const known = all.find((one) => one.client_id === clientId && one.service_id === serviceId);
  if (known) return known;
  const started = search(clientId, serviceId);
  all.push(started);
  return started;
}

/** The search that the client's answers belong to. */
export const searchBy = (world: World, clientId: number, wishesId: number) =>
  searches(world).find(
    ({ client_id, wishes }) => client_id === clientId && wishes?.id === wishesId,
  );

export const servicesWithWishes = (world: World, clientId: number) =>
  searches(world)
    .filter(({ client_id, wishes }) => client_id === clientId && wishes)
    .map(({ service_id }) => service_id);

/** The experts for a client, the best match first, without the present one and those left. */
export function matchesOf(world: World, { client_id, service_id, wishes, left }: Search): Expert[] {
  const present = planOf(world, client_id, service_id)?.provider_id;
  const answers = wishes?.answers ?? {};
  // A hidden profile takes no new clients.
  const isListed = (id: number) =>
    listings(world)
      .get(id)
      ?.some((one) => one.service_id === service_id && one.listing_status === 'listed');
  return expertsOf(world)
    .filter(({ id }) => isListed(id) && id !== present && !left.has(id))
    .map((expert) => ({ expert, fit: fitOf(expert, answers) }))
    .sort((a, b) => b.fit - a.fit)
    .map(({ expert }) => expert);
}
