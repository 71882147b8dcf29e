/** Somebody with an account. */
export interface Person {
  id: number;
  name: string;
  email?: string;
  phone?: string;
  password: string;
  image: string;
  role: 'client' | 'provider';
  /** The second factor that the account asks for, and the code that it takes. */
  mfa?: { type: 'TOTP' | 'EMAIL' | 'SMS'; code: string };
  /** Signs in by the single sign-on of an employer. */
  sso?: boolean;
  /** The invite code of a plan that an employer has prepared for this person. */
  offer?: string;
  /** What a demo account is there to show. The others fill lists. */
  about?: string;
}

const PASSWORD = 'Welcome1';

const portrait = (name: string) => `/static/people/${name}.svg`;

/** Somebody who is there so that lists have more than one row. */
const extra = (id: number, role: Person['role'], name: string): Person => {
  const first = name.split(' ')[0]?.toLowerCase() ?? '';
  return {
    id,
    name,
    email: `${first}@people.example`,
    password: PASSWORD,
    image: portrait(first),
    role,
  };
};

/** All have the same password. */
export const seedPeople = (): Person[] => [
  {
    id: 1,
    name: 'Maya Lindqvist',
    email: 'maya@example.com',
    phone: '+1 2025550101',
    password: PASSWORD,
    image: portrait('maya'),
    role: 'client',
    about: 'client with active services',
  },
  {
    id: 2,
    name: 'Noah Okafor',
    email: 'noah@example.com',
    password: PASSWORD,
    image: portrait('noah'),
    role: 'client',
    about: 'new client, no plan yet',
  },
  {
    id: 3,
    name: 'Ines Moreau',
    email: 'ines@example.com',
    phone: '+33 612345678',
    password: PASSWORD,
    image: portrait('ines'),
    role: 'client',
    mfa: { type: 'EMAIL', code: '246810' },
    about: 'client with a second factor',
  },
  {
    id: 4,
    name: 'Tomas Reyes',
    email: 'tomas@corp.example',
    password: PASSWORD,
    image: portrait('tomas'),
    role: 'client',
    sso: true,
    about: 'client under single sign-on',
  },
  {
    id: 5,
    name: 'Sofia Brandt',
    email: 'sofia@example.com',
    password: PASSWORD,
    image: portrait('sofia'),
    role: 'client',
    offer: 'teamcare',
    about: 'client whose employer offers a plan',
  },
  {
    id: 11,
    name: 'Dr. Amara Singh',
    email: 'amara@example.com',
    password: PASSWORD,
    image: portrait('amara'),
    role: 'provider',
    about: 'expert: therapy',
  },
  {
    id: 12,
    name: 'Jonas Weber',
    email: 'jonas@example.com',
    password: PASSWORD,
    image: portrait('jonas'),
    role: 'provider',
    about: 'expert: nutrition',
  },
  { ...extra(6, 'client', 'Hana Sato'), about: 'client with sessions to approve' },
  extra(7, 'client', 'Luca Bianchi'),
  extra(8, 'client', 'Fatima Benali'),
  extra(9, 'client', 'Oliver Hughes'),
  {
    id: 10,
    name: 'Lena Fischer',
    email: 'lena@example.com',
    password: PASSWORD,
    image: portrait('lena'),
    role: 'client',
    about: 'client with a plan in every edition',
  },
  extra(13, 'provider', 'Priya Nair'),
  extra(14, 'provider', 'Samuel Adeyemi'),
  { ...extra(15, 'provider', 'Elif Kaya'), about: 'expert with requests to answer' },
  extra(16, 'provider', 'Clara Jensen'),
  extra(17, 'provider', 'Mateo Alvarez'),
  extra(18, 'provider', 'Aisha Farouk'),
  extra(19, 'provider', 'Henrik Dahl'),
  extra(20, 'provider', 'Mei Tanaka'),
  extra(21, 'provider', 'Grace Wanjiru'),
  extra(22, 'provider', 'Rafael Costa'),
  extra(23, 'provider', 'Maximiliane von Hohenfels-Schreiber'),
  extra(24, 'provider', 'Thomas Gallagher'),
];
