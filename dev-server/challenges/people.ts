// Colleagues and strangers without an account, who fill boards.

import type { ChatWorld } from '../features/chatWorld.ts';

type Extra = ChatWorld['extras'] extends Map<number, infer Profile> ? Profile : never;

const FIRST =
  `Adam Aiko Amelie Andre Anja Arjun Bianca Bruno Camille Carlos Chidi Daria David Divya Elena
  Emil Esra Farid Freya Gabriel Greta Hamza Helen Hugo Ingrid Ivan Jamal Jana Joao Julia Karim Kateryna
  Kenji Laura Leon Lina Magnus Malika Marco Marta Mina Nadia Nils Nina Omar Paula Pedro Ravi Rosa Rowan
  Samira Sean Selma Stefan Tara Theo Uma Viktor Wanda Yusuf`.split(/\s+/);
const LAST =
  `Abara Andersson Baptista Brennan Castellanos Chaudhry Delacroix Dimitrov Eriksen Fontaine
  Gruber Haddad Ivanova Jankowski Kowalczyk Laurent Mbeki Moretti Nakamura Novak Olsen Papadopoulos
  Quintero Rahman Romano Sandoval Schneider Takahashi Umarov Van-der-Berg Wojcik Yilmaz`.split(
    /\s+/,
  );

/** Ids far from those of accounts, of chats' extras and of what the server counts up. */
const FIRST_ID = 5_000_000;

/** The same stranger each time. */
export function stranger(place: number): Extra {
  const first = FIRST[(place * 7) % FIRST.length] ?? '';
  const last = LAST[(place * 11 + Math.floor(place / FIRST.length)) % LAST.length] ?? '';
  return {
    id: FIRST_ID + place,
    name: `${first} ${last.replaceAll('-', ' ')}`,
    // Every fifth has none.
    image: place % 5 === 3 ? '' : `/static/people/${first.toLowerCase()}-${place % 97}.svg`,
    role: 'client',
  };
}
export const strangerOf = (id: number) => stranger(id - FIRST_ID);

/** A number from 0 to 1 that looks thrown, and is the same each time. */
export const thrown = (seed: number) => Math.abs(Math.sin(seed * 12.9898) * 43_758.5453) % 1;
