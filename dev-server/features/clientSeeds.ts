/*
 * Builds the client records with which an expert's list begins. Each record starts from
 * emptyRecord and is then overlaid with values computed from its index, so the same index gives
 * the same record in each run. Remainders by different numbers decide which parts are filled,
 * which yields many mixtures of missing contact data, invitations and states. The scene of the
 * world decides how many records there are.
 */
import type { EhrClient } from '../../app/provider/clients/ehrRecords';
import { THERAPY } from '../care/services.ts';
import type { World } from '../world.ts';

/** An expert's record of a client, with what the lists say of it. */
export interface ClientRecord extends EhrClient {
  provider_id: number;
  street: string;
  /** The client's account, once there is one. */
  user_id?: number;
  /** The account was there before the expert's record. */
  linked: boolean;
  /** The client uses the app. */
  joined: boolean;
  /** What became of the invitation; empty without one. */
  invitation: string;
  /**
   * Free text: the seeds hold "active" as well as "Active", and also an empty one, so a reader
   * must not compare it with a single spelling.
   */
  status: string;
  /**
   * The seeds set this in one case and merely write "switched" as the status in another, so the
   * two need not agree.
   */
  switched: boolean;
  services: number[];
}

const AMARA = 11;

const NAMES =
  'Aaliyah Grant, Adrian Kowalski, Aisha Rahman, Alejandro Fuentes, Amelia Thornton, Anders Holm, Anjali Mehta, Beatriz Carvalho, Benjamin Osei, Caroline Dubois, Chen Wei, Chiara Romano, Clara Hoffmann, Daniel O’Sullivan, Deepika Iyer, Diego Morales, Ebru Yıldız, Elena Petrova, Emeka Nwosu, Emilia Lindgren, Farah Haddad, Felix Baumgartner, Freya Nielsen, Gabriel Santos, Grace Mbeki, Hamza Sheikh, Hannah Goldberg, Hiroshi Tanaka, Ibrahim Diallo, Imogen Whitfield, Isabella Conti, Jakub Novák, Jasmine Clarke, Joana Figueiredo, Kofi Asante, Lara Schneider, Leila Karimi, Liam Gallagher, Lucía Navarro, Maëlle Rousseau, Marcus Bell, Maximiliana-Alexandra von Hohenstein-Rothenburg, Mei Ling Tan, Mohammed Al-Farsi, Nadia Kaminska, Nikhil Desai, Olivia Marchetti, Omar Suleiman, Paula Jiménez, Rafael Duarte, Rosa Weiss, Ruth Adeleke, Sanjay Pillai, Sara Johansson, Tariq Aziz, Theo Papadakis, Valentina Rossi, Wanjiru Kamau, Yusuf Demir, Zoë van Dijk'.split(
    ', ',
  );

/**
 * Country code, time zone and the beginning of a phone number, to which seed adds two digits from
 * 10 to 99.
 */
const COUNTRIES = [
  ['US', 'America/New_York', '+1 20255501'],
  ['DE', 'Europe/Berlin', '+49 15123456'],
  ['GB', 'Europe/London', '+44 77009001'],
  ['IN', 'Asia/Kolkata', '+91 98765432'],
  ['FR', 'Europe/Paris', '+33 6123456'],
] as const;

/** A record with nothing in it but a name. */
export const emptyRecord = (
  about: Pick<ClientRecord, 'id' | 'provider_id' | 'first_name' | 'last_name'>,
): ClientRecord => ({
  nick_name: '',
  dob: '',
  email: '',
  phone: '',
  gender: '',
  country_code: '',
  street: '',
  timezone: '',
  preferred_language: '',
  remarks: '',
  relationship: '',
  relative_name: '',
  relative_email: '',
  relative_phone: '',
  billing_type: '',
  is_invited: false,
  linked: false,
  joined: false,
  invitation: '',
  status: '',
  switched: false,
  services: [],
  ...about,
});

/**
 * States of clients who use the app, dealt to even indexes by half the index: index 0 takes the
 * first row, index 12 the seventh, which is the one with switched set.
 */
const JOINED = [
  { invitation: 'JOINED', status: 'active' },
  { invitation: '', status: 'Active' },
  { invitation: 'ACCEPTED', status: '' },
  { invitation: '', status: 'inactive' },
  { invitation: '', status: '' },
  { invitation: '', status: 'Archived' },
  { invitation: 'JOINED', status: 'active', switched: true },
  { invitation: '', status: 'switched' },
];
/**
 * Outcomes for clients who have not joined, at odd indexes. Index 1 takes "Invited", index 3
 * "Expired", and index 5 the empty one, which leaves is_invited false.
 */
const INVITED = ['Invited', 'Expired', '', 'PENDING', 'REJECTED', 'Invite Sent'];

/**
 * Makes a name fit for an e-mail address. NFD splits an accented letter into letter and mark, and
 * the replacement drops the mark, so "Zoë" becomes "zoe". Digits, blanks and hyphens go too, hence
 * clients whose names differ just in a number get the same address.
 */
const plain = (text: string) =>
  text
    .normalize('NFD')
    .replace(/[^a-z]/gi, '')
    .toLowerCase();

/**
 * Later spreads win over earlier ones: the blank record comes first, then the personal details,
 * then the state of the invitation. Put emptyRecord last and it would wipe out the rest.
 */
function seed(id: number, name: string, i: number): ClientRecord {
  // The first word is the first name and the remainder the last name, so a name of three words has
  // a last name of two.
  const [first = '', ...rest] = name.split(' ');
  const [country, timezone, number] = COUNTRIES[i % COUNTRIES.length] ?? COUNTRIES[0];
  const joined = i % 2 === 0;
  const invitation = INVITED[(i >> 1) % INVITED.length] ?? '';
  // Index 10 gives 27 March 1980: 1958 + 70 % 48, month 50 % 12 counted from zero, day 1 + 110 %
  // 28. Days stop at 28, so the date exists in each month.
  const day = new Date(Date.UTC(1958 + ((i * 7) % 48), (i * 5) % 12, 1 + ((i * 11) % 28)));
  return {
    ...emptyRecord({ id, provider_id: AMARA, first_name: first, last_name: rest.join(' ') }),
    // One name in six stands alone, as it does when only a name was known.
    ...(i % 6 !== 5 && {
      dob: day.toISOString(),
      gender: ['Female', 'Male', 'NonBinary'][i % 3],
      country_code: country,
      timezone,
      preferred_language: 'en',
      remarks: i % 4 ? '' : 'Prefers to meet in the evening.',
      relationship: 'Sibling',
      relative_name: `Robin ${rest.join(' ')}`,
      relative_email: `robin.${plain(name)}@mail.example`,
      billing_type: 'SelfPay',
    }),
    email: i % 7 === 6 ? '' : `${plain(first)}.${plain(rest.join(''))}@mail.example`,
    phone: i % 3 ? '' : `${number}${10 + (i % 90)}`,
    is_invited: joined || invitation !== '',
    ...(joined
      ? { joined, user_id: 5000 + id, services: [THERAPY], ...JOINED[(i >> 1) % JOINED.length] }
      : { invitation }),
  };
}

/** The newest last. "many-clients" is a clinic of 5,000. */
export function seedClients(world: World): ClientRecord[] {
  const count = world.scene === 'many-clients' ? 5000 : NAMES.length;
  return Array.from({ length: count }, (_, i) => {
    // Numbers the repeated names: the list has 60, so index 60 takes the first name again with "
    // 2" after it, while indexes below 60 stay without a number.
    const round = Math.floor(i / NAMES.length);
    const name = NAMES[i % NAMES.length] ?? '';
    return seed(3001 + i, round ? `${name} ${round + 1}` : name, i);
  });
}
