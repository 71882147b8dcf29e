import type { Person } from '../people.ts';
import { part, type World } from '../world.ts';

interface Employer {
  name: string;
  image: string;
}
interface Invite {
  employer: Employer;
  planName: string;
  /** The services that the plan includes, each with the expert who gives it. */
  services: { service_id: number; provider_id: number }[];
  /** Who has this code needs no other one to sign up. */
  vouches: boolean;
}

const northwind: Employer = { name: 'Northwind Studios', image: '/static/images/employer.svg' };
const openHouse: Employer = { name: 'Open House', image: '/static/images/open-house.svg' };

/** The invite codes of employers. */
const INVITES: Record<string, Invite | undefined> = {
  teamcare: {
    employer: northwind,
    planName: 'Team Care',
    services: [
      { service_id: 1, provider_id: 11 },
      { service_id: 4, provider_id: 12 },
    ],
    vouches: true,
  },
  openhouse: {
    employer: openHouse,
    planName: 'Open House Wellbeing',
    services: [{ service_id: 1, provider_id: 11 }],
    vouches: false,
  },
};
export const inviteOf = (code = '') => INVITES[code.toLowerCase()];

/** The codes that each person has applied. */
const applied = part(
  (world) =>
    new Map(world.people.filter(({ sso }) => sso).map(({ id }) => [id, new Set(['teamcare'])])),
);

export function codesOf(world: World, { id }: Person): Set<string> {
  const codes = applied(world).get(id) ?? new Set();
  applied(world).set(id, codes);
  return codes;
}

export const employerOf = (world: World, person: Person): Employer | undefined =>
  inviteOf([...codesOf(world, person)][0])?.employer;

/** One of the demo accounts has bought nothing yet, as everybody at first. */
export const hasNoPlan = (world: World, person: Person) =>
  person.id === 2 && codesOf(world, person).size === 0;
