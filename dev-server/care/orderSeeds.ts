/*
 * Lists what the demo clients have bought. Each call of order returns one plan per service, and
 * spreading the calls makes one flat list. Plans from one call share a single Order object, so
 * marking it inactive through one plan does so for its siblings. What a call leaves out comes from
 * the defaults in order.ts, such as days -50 to 40 and 2 of 12 chats taken. A given chat or video
 * replaces the whole default, so it needs both total and taken. seedPlans builds new objects
 * whenever it is called.
 */
import { order, type Plan } from './order.ts';
import {
  COACHING,
  COUPLES,
  DIABETES,
  FITNESS,
  HYPERTENSION,
  NUTRITION,
  OCD,
  PHYSIO,
  PRIDE,
  THERAPY,
  WOMEN,
  YOGA,
} from './services.ts';

/**
 * Several of these clients stand for one state of an order. INES has days -32 to -2, and isOver is
 * true because -2 is below 0. LUCA has one day to go, with 12 - 11 = 1 chat and no video left for
 * therapy, while the fitness plan in the same order keeps the defaults, with 10 chats and 3 videos
 * left.
 */
const [MAYA, INES, TOMAS, HANA, LUCA, FATIMA, OLIVER, LENA] = [1, 3, 4, 6, 7, 8, 9, 10];
/**
 * The order of LENA maps lists of services to three of these experts: five to ELIF, three to
 * SAMUEL and four to PRIYA. Those twelve plans cover every service imported above, so a new one
 * has to join one of the lists to be covered too.
 */
const [AMARA, JONAS, PRIYA, SAMUEL, ELIF] = [11, 12, 13, 14, 15];

/** Noah has bought nothing yet, and Sofia's employer offers her a plan. */
export const seedPlans = (): Plan[] => [
  // Much care, and places for the family.
  ...order(
    {
      id: 5012,
      client_id: MAYA,
      name: 'Care Complete',
      price: 240,
      places: 3,
      dependents: [{ order_id: 5013, name: 'Elsa Lindqvist', email: 'elsa@family.example' }],
    },
    { service_id: THERAPY, provider_id: AMARA },
    {
      service_id: NUTRITION,
      provider_id: JONAS,
      chat: { total: 12, taken: 6 },
      video: { total: 4, taken: 2 },
    },
  ),
  ...order(
    { id: 4987, client_id: MAYA, name: 'Fitness Month', price: 49, days: [-26, 4] },
    { service_id: FITNESS, provider_id: JONAS },
  ),
  ...order(
    { id: 4830, client_id: MAYA, name: 'Fitness Month', price: 49, days: [-56, -26] },
    {
      service_id: FITNESS,
      provider_id: JONAS,
      chat: { total: 12, taken: 9 },
      video: { total: 4, taken: 4 },
    },
  ),
  ...order(
    {
      id: 4655,
      client_id: MAYA,
      name: 'Nutrition for two',
      price: 75,
      days: [-95, -65],
      places: 1,
      dependents: [{ order_id: 4656, name: 'Elsa Lindqvist', email: 'elsa@family.example' }],
    },
    { service_id: NUTRITION, provider_id: JONAS },
  ),
  ...order(
    { id: 4120, client_id: MAYA, name: 'First Steps', price: 60, days: [-220, -130] },
    {
      service_id: THERAPY,
      provider_id: AMARA,
      chat: { total: 4, taken: 4 },
      video: { total: 2, taken: 2 },
    },
  ),

  // The plan has just ended and can be extended.
  ...order(
    { id: 4801, client_id: INES, name: 'Therapy Month', price: 90, days: [-32, -2] },
    { service_id: THERAPY, provider_id: AMARA, is_extendable: true },
  ),

  // Covered by an employer; a trial beside it was marked inactive.
  ...order(
    {
      id: 5020,
      client_id: TOMAS,
      name: 'Team Care',
      type: 'B2B',
      coupon: 'teamcare',
      price: 0,
      days: [-20, 345],
      places: 2,
    },
    { service_id: THERAPY, provider_id: AMARA },
  ),
  ...order(
    { id: 4990, client_id: TOMAS, name: 'Nutrition Trial', type: 'TRIAL', price: 0, active: false },
    { service_id: NUTRITION, provider_id: JONAS },
  ),

  // People whom the experts' lists show.
  ...order(
    { id: 5031, client_id: HANA, name: 'Therapy Month', price: 90, days: [-3, 27] },
    {
      service_id: THERAPY,
      provider_id: AMARA,
      chat: { total: 12, taken: 1 },
      video: { total: 4, taken: 1 },
    },
  ),
  ...order(
    { id: 4950, client_id: LUCA, name: 'Therapy Month', price: 90, days: [-29, 1] },
    {
      service_id: THERAPY,
      provider_id: AMARA,
      chat: { total: 12, taken: 11 },
      video: { total: 4, taken: 4 },
    },
    { service_id: FITNESS, provider_id: SAMUEL },
  ),
  ...order(
    { id: 4702, client_id: FATIMA, name: 'Calm Quarter', price: 210, days: [-100, -10] },
    { service_id: THERAPY, provider_id: AMARA },
  ),
  ...order(
    { id: 5008, client_id: OLIVER, name: 'Coaching & Food', price: 180, days: [-12, 78] },
    { service_id: COACHING, provider_id: ELIF },
    { service_id: NUTRITION, provider_id: JONAS },
  ),

  // Each edition knows her.
  ...order(
    { id: 5040, client_id: LENA, name: 'Care for everything', price: 480, days: [-20, 70] },
    ...[THERAPY, COACHING, COUPLES, PRIDE, OCD].map((service_id) => ({
      service_id,
      provider_id: ELIF,
    })),
    ...[FITNESS, YOGA, PHYSIO].map((service_id) => ({ service_id, provider_id: SAMUEL })),
    ...[NUTRITION, DIABETES, WOMEN, HYPERTENSION].map((service_id) => ({
      service_id,
      provider_id: PRIYA,
    })),
  ),
];
