import { FITNESS, NUTRITION, THERAPY } from '../care/services.ts';
import type { Person } from '../people.ts';
import { part, type World } from '../world.ts';

export interface Employer {
  name: string;
  image: string;
  departments: { id: number; name: string }[];
}
export interface Invite {
  employer: Employer;
  planName: string;
  /** The services that the plan includes, each with the expert who gives it. */
  services: { service_id: number; provider_id: number }[];
  /** Who has this code needs no other one to sign up. */
  vouches?: boolean;
  /** Why nobody joins by it. */
  refusal?: 'ORDER_LIMIT_REACHED' | 'INVITATION_NOT_FOUND';
}

const northwind: Employer = {
  name: 'Northwind Studios',
  image: '/static/images/northwind.png',
  departments: [
    { id: 1, name: 'Design' },
    { id: 2, name: 'Engineering' },
    { id: 3, name: 'Customer success and support' },
    { id: 4, name: 'Finance' },
  ],
};
const openHouse: Employer = {
  name: 'Open House',
  image: '/static/images/open-house.png',
  departments: [],
};

const therapy = { service_id: THERAPY, provider_id: 11 };
const nutrition = { service_id: NUTRITION, provider_id: 12 };
const fitness = { service_id: FITNESS, provider_id: 12 };

/** The invite codes of employers. */
const INVITES: Record<string, Invite | undefined> = {
  teamcare: {
    employer: northwind,
    planName: 'Team Care',
    services: [therapy, nutrition],
    vouches: true,
  },
  'move-well': { employer: northwind, planName: 'Move Well', services: [fitness] },
  openhouse: { employer: openHouse, planName: 'Open House Wellbeing', services: [therapy] },
  fullhouse: {
    employer: openHouse,
    planName: 'Open House Plus',
    services: [therapy],
    refusal: 'ORDER_LIMIT_REACHED',
  },
  guestlist: {
    employer: openHouse,
    planName: 'Open House Friends',
    services: [therapy],
    refusal: 'INVITATION_NOT_FOUND',
  },
};
export const inviteCodes = Object.keys(INVITES);
export const inviteOf = (code = '') => INVITES[code.toLowerCase()];

/** What ties a person to an employer. It stays when the last code is removed. */
export interface Employment {
  employer: Employer;
  departmentId: number | null;
  codes: Set<string>;
}

/** By person. */
export const employments = part(
  (world) =>
    new Map<number, Employment>(
      world.people
        .filter(({ sso }) => sso)
        .map(({ id }) => [
          id,
          { employer: northwind, departmentId: null, codes: new Set(['teamcare']) },
        ]),
    ),
);

export const employerOf = (world: World, { id }: Person): Employer | undefined =>
  employments(world).get(id)?.employer;

/** What an employer has prepared for a person who has not joined yet. */
export const pendingOrdersOf = (world: World, person: Person): object[] =>
  person.offer && !employerOf(world, person) ? [{ coupon: person.offer }] : [];
