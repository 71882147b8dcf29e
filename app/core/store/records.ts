// Records of the account that the server answers and many screens read.

export interface User {
  id: number;
  name: string;
  email: string;
  image: string;
  /** Corporate orders that wait for the user. */
  pendingCorporateOrders: unknown[];
}

export interface PlanOrder {
  id: number;
  active: boolean;
  services: { service_id: number; sessions_remaining: number; chats_remaining: number }[];
}

export interface Service {
  id: number;
  name: string;
  role: string;
  default_img: string;
  translated_name?: string;
}

/** A programme tile of the home; it opens an app screen or a web page. */
export interface Tile {
  id: number;
  name: string;
  active: boolean;
  /** The picture's address; `img` comes first. */
  image: string;
  img?: string;
  /** A small picture to show until the other has loaded. */
  fallback_img?: string;
  screen_name?: string;
  /** The screen's parameters as JSON. */
  screen_params?: string;
  web_url?: string;
}

/** The server's switches. */
export interface AppConfig {
  pathwayEnabled: boolean;
  trackers: string[];
  buyPlanEnabled?: boolean;
  referEarnEnabled?: boolean;
}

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
