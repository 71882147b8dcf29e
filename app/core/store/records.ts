import { anything, flag, list, maybe, number, type Read, record, text } from '../kinds';

// Records of the account that the server answers and many screens read.

export const user = record({
  id: number,
  name: text,
  email: text,
  image: text,
  /** Corporate orders that wait for the user. */
  pendingCorporateOrders: list(anything),
});
export type User = Read<typeof user>;

export const planOrder = record({
  id: number,
  active: flag,
  services: list(
    record({
      service_id: number,
      sessions_remaining: maybe(number),
      chats_remaining: maybe(number),
    }),
    'service_id',
  ),
});
export type PlanOrder = Read<typeof planOrder>;

export const service = record({
  id: number,
  name: text,
  role: text,
  default_img: text,
  translated_name: maybe(text),
});
export type Service = Read<typeof service>;

/** A programme tile of the home; it opens an app screen or a web page. */
export const tile = record({
  id: number,
  name: text,
  active: flag,
  /** The picture's address; `img` comes first. */
  image: text,
  img: maybe(text),
  /** A small picture to show until the other has loaded. */
  fallback_img: maybe(text),
  screen_name: maybe(text),
  /** The screen's parameters as JSON. */
  screen_params: maybe(text),
  web_url: maybe(text),
});
export type Tile = Read<typeof tile>;

/** The server's switches. One that it leaves out stays as it was. */
export const appConfig = record({
  pathwayEnabled: maybe(flag),
  trackers: maybe(list(text)),
  buyPlanEnabled: maybe(flag),
  referEarnEnabled: maybe(flag),
});
export type AppConfig = Read<typeof appConfig>;

export interface LanguagePref {
  /** The language code, "en" for English. */
  prefix: string;
  display: string;
}

/** Numbers under which the tracker API knows the trackers. */
export const TRACKER_IDS = {
  WATER: 1,
  SLEEP: 4,
  WEIGHT: 10,
  BLOOD_PRESSURE: 11,
  DIABETES: 12,
  DIET_PLANNER: 15,
} as const;

/** The server's service numbers. */
export const SERVICE_IDS = {
  THERAPY: 1,
  DIABETES: 2,
  YOGA: 3,
  NUTRITION: 4,
  PHYSIO: 5,
  WOMEN_WELLNESS: 6,
  FITNESS: 10,
  HYPERTENSION: 11,
  SUBSTANCE_USE: 15,
  TELECONSULTATION: 17,
  COUPLE: 23,
  COACH: 28,
  LISTENER: 30,
  LGBTQ: 31,
  OCD: 32,
  FINANCE: 40,
  MEDITATION: 52,
  MEN_WELLNESS: 55,
} as const;
