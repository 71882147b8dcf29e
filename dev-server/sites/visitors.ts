import { randomUUID } from 'node:crypto';
import type { Person } from '../people.ts';
import { part, type World } from '../world.ts';

/** Who is known to a site, by the cookie or the token that says so. */
const known = part(() => new Map<string, Person>());

export function passFor(world: World, person: Person): string {
  const pass = randomUUID();
  known(world).set(pass, person);
  return pass;
}

export const visitor = (world: World, pass: string | undefined): Person | undefined =>
  known(world).get(pass ?? '');

/** For what works once. */
export function takePass(world: World, pass: string | undefined): Person | undefined {
  const person = visitor(world, pass);
  known(world).delete(pass ?? '');
  return person;
}
