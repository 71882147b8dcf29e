/*
 * Supplies the demo experts of the dev server and the list that a world works with. Five are
 * written out here, moreExperts.ts adds its own, and both stand in one array made when the module
 * loads. expertsOf returns that array as it is, unless the scene is 'many-experts': then it
 * derives 400 more from it. A derived expert's name and picture go into an account among the
 * world's people, tied to the profile by id.
 */
import { part } from '../world.ts';
import { moreExperts } from './moreExperts.ts';
import { COACHING, FITNESS, NUTRITION, THERAPY } from './services.ts';

/** What an expert tells clients about themselves. */
export interface Expert {
  /** The account's id. */
  id: number;
  /**
   * The order counts: listings.ts marks the first service as verified and opens it to free trials,
   * and marks later ones as submitted. Expert 12 is thus verified for NUTRITION and submitted for
   * FITNESS.
   */
  services: number[];
  /** Under the name: "Psychologist for sleep and worry". */
  title: string;
  about: string;
  gender: 'Male' | 'Female' | 'Non-Binary';
  qualifications: string[];
  specializations: string[];
  languages: string[];
  location: { city: string; state: string; country: string };
  /** The time zone in which the expert keeps hours. */
  zone: string;
  /** The year since which the expert practises. */
  since: number;
  /** Prices of a session in dollars. */
  price: { chat: number; video: number };
  reviews: { client_id: number; rating: number; comment: string }[];
}

/**
 * zoneOf in hours.ts searches this array by id and falls back to UTC when it finds nothing.
 * matchesOf sorts by fit, and since that sort is stable, experts with an equal fit keep the order
 * they have here.
 */
export const experts: Expert[] = [
  {
    id: 11,
    services: [THERAPY],
    title: 'Psychologist for sleep and worry',
    about:
      'I work with people who lie awake and whose thoughts go round in circles. We begin with what already helps you a little, and make more of it. Between our sessions you can write to me at any time; I answer within a day.\n\nMy background is cognitive behavioural therapy. I add breathing and attention exercises where they fit into your day.',
    gender: 'Female',
    qualifications: ['PhD Clinical Psychology', 'MSc Psychology'],
    specializations: ['Sleep', 'Anxiety', 'Burnout', 'Grief'],
    languages: ['English', 'Hindi', 'German'],
    location: { city: 'Berlin', state: 'Berlin', country: 'Germany' },
    zone: 'Europe/Berlin',
    since: 2011,
    price: { chat: 15, video: 60 },
    reviews: [
      { client_id: 1, rating: 5, comment: 'I sleep again. That says it all.' },
      { client_id: 3, rating: 4, comment: 'Warm, clear, and always well prepared.' },
      { client_id: 8, rating: 5, comment: '' },
    ],
  },
  {
    id: 12,
    services: [NUTRITION, FITNESS],
    title: 'Dietitian who likes to cook',
    about:
      'No forbidden food, no counting for ever. Send me photos of what you eat, and we change one thing a week.',
    gender: 'Male',
    qualifications: ['BSc Nutrition and Dietetics', 'Certified diabetes educator'],
    specializations: ['Diabetes', 'Weight', 'Digestion'],
    languages: ['English', 'German'],
    location: { city: 'Hamburg', state: 'Hamburg', country: 'Germany' },
    zone: 'Europe/Berlin',
    since: 2016,
    price: { chat: 10, video: 40 },
    reviews: [{ client_id: 9, rating: 4, comment: 'Practical, and never a reproach.' }],
  },
  {
    id: 13,
    services: [THERAPY],
    title: 'Therapist for couples and families',
    about: 'Two people, two truths, one conversation that both can bear.',
    gender: 'Female',
    qualifications: ['MPhil Clinical Psychology'],
    specializations: ['Relationships', 'Parenting', 'Anger'],
    languages: ['English', 'Malayalam', 'Tamil'],
    location: { city: 'Kochi', state: 'Kerala', country: 'India' },
    zone: 'Asia/Kolkata',
    since: 2008,
    price: { chat: 12, video: 45 },
    reviews: [{ client_id: 7, rating: 5, comment: 'We talk to each other again.' }],
  },
  {
    id: 14,
    services: [FITNESS, THERAPY],
    title: 'Movement for body and mind',
    about: 'Ten minutes count. I was a runner until my knees objected; now I help others to begin.',
    gender: 'Male',
    qualifications: ['MSc Sports Science', 'Counselling diploma'],
    specializations: ['Depression', 'Pain', 'Motivation'],
    languages: ['English', 'Yoruba'],
    location: { city: 'Lagos', state: 'Lagos', country: 'Nigeria' },
    zone: 'Africa/Lagos',
    since: 2019,
    price: { chat: 8, video: 30 },
    reviews: [],
  },
  {
    id: 15,
    services: [COACHING, THERAPY],
    title: 'Coach for work and change',
    about: 'For the step that you have been putting off since spring.',
    gender: 'Non-Binary',
    qualifications: ['MA Organisational Psychology'],
    specializations: ['Career', 'Stress', 'Self-esteem'],
    languages: ['English', 'Turkish', 'French'],
    location: { city: 'Istanbul', state: 'Istanbul', country: 'Turkey' },
    zone: 'Europe/Istanbul',
    since: 2014,
    price: { chat: 14, video: 55 },
    reviews: [{ client_id: 9, rating: 5, comment: 'I have a new job. Thank you, Elif!' }],
  },
  ...moreExperts,
];

/**
 * Twelve first names against eleven last names: the lengths share no factor, so 132 indexes pass
 * before a full name returns. Index 132 is Anna Adler again, as index 0 was.
 */
const FIRST_NAMES = 'Anna,Ben,Chidi,Dalia,Emil,Farah,Gita,Hugo,Ida,Jamal,Kaya,Liam'.split(',');
const LAST_NAMES = 'Adler,Brook,Castro,Dubois,Eze,Fischer,Gupta,Hansen,Ito,Jung,Kovacs'.split(',');

/** All experts. A large scene has hundreds more, with names of their own. */
export const expertsOf = part((world) => {
  // The shared array itself, not a copy: a handler that altered an entry would alter it for other
  // worlds too.
  if (world.scene !== 'many-experts') return experts;
  const more = Array.from({ length: 400 }, (_, index) => {
    const like = experts[index % experts.length] as Expert;
    const first = FIRST_NAMES[index % FIRST_NAMES.length] as string;
    const name = `${first} ${LAST_NAMES[index % LAST_NAMES.length]}`;
    const id = 2000 + index;
    const image = `/static/people/${first.toLowerCase()}${index}.svg`;
    // Changes the world as a side effect, so a second run for the same world would enter these
    // people twice. Index 13 becomes Ben Castro with id 2013 and the picture ben13.svg; the index
    // keeps pictures apart where names repeat.
    world.people.push({ id, name, image, password: '', role: 'provider' });
    // The copy is shallow: reviews, services and price are the same objects as in the expert it is
    // modelled on, so editing them in place would change both.
    return { ...like, id };
  });
  return [...experts, ...more];
});
