import {
  between,
  flag,
  instant,
  kind,
  list,
  maybe,
  number,
  oneOf,
  type Read,
  record,
  text,
} from '../core/kinds';

/** An option's value or a stored record's id: compared as text, and sent as it came. */
export type Value = number | string;
const value = kind<Value>(
  (given) => (typeof given === 'number' || typeof given === 'string' ? given : undefined),
  () => '',
);

/** Each once. A text alone stands for a list of one. */
export const words = kind<string[]>(
  (given) => [...new Set([given].flat().flatMap((one) => text.read(one) || []))],
  () => [],
);

/** One has a label or a name. */
const preferenceOption = record({ value, label: text, name: text });
export type PreferenceOption = Read<typeof preferenceOption>;

/** One question. */
const preferenceField = record({
  /** The key of its answer. */
  name: text,
  label: text,
  type: oneOf('single', 'multiple').or('single'),
  required: flag,
  options: list(preferenceOption, 'value'),
});
export type PreferenceField = Read<typeof preferenceField>;

export const preferenceForm = record({
  service: text,
  /** What the service calls its experts: "Therapist". */
  serviceRole: text,
  fields: list(preferenceField, 'name'),
});
export type PreferenceFormSchema = Read<typeof preferenceForm>;

/** By the questions' names. Questions without an answer are left out. */
export type PreferenceAnswers = Record<string, Value | Value[]>;

const answerItem = record({ value, name: text });
export type AnswerItem = Read<typeof answerItem>;
const answerItems = list(answerItem, 'value');
/** A list where several can be chosen. A text alone is what was chosen. */
const answer = kind<AnswerItem | AnswerItem[] | undefined>(
  (given) =>
    answerItems.read(given) ??
    answerItems([typeof given === 'object' ? given : { value: given }])[0],
  () => undefined,
);

export const savedPreferences = record({
  service: text,
  /** Without a value there is no preference. */
  preference: list(record({ name: text, value: answer }), 'name'),
});
export type SavedPreferences = Read<typeof savedPreferences>;

export const savedAs = record({ created: maybe(value) });

const clientTimeslot = record({ start: instant });
export type ClientTimeslot = Read<typeof clientTimeslot>;
export const clientTimeslots = list(clientTimeslot, 'start');

export interface ClientTimeslotRequest {
  slots: { startTime: string; endTime: string }[];
  /** 0 for Sunday to 6 for Saturday. */
  days: number[];
  timezone: string;
  /** What the save of the answers gave as `created`. */
  preference_id: Value;
}

export const financialAidStatus = record({ is_financial_aid: flag });

/** An expert among those whom the server offers. */
const providerSummary = record({
  id: number,
  name: text,
  img: text,
  degree: words,
  location: record({ city: text, state: text, country: text }),
  /** The average; 0 as long as nobody has rated. */
  ratings: between(0, 5),
  numOfRatings: number,
  isOnline: flag,
  lastActive: maybe(instant),
  specialization: words,
  languages: words,
  gender: text,
  description: text,
  /** The client has asked this expert already. */
  invited: flag,
});
export type ProviderSummary = Read<typeof providerSummary>;

export const expertList = record({
  /** The best match first. */
  providers: list(providerSummary, 'id'),
  service: record({ role: text, img: text }),
  /** The server invites by itself. */
  auto_invites: flag,
  has_provider: flag,
});
export type ExpertList = Read<typeof expertList>;

export const serviceRole = record({ serviceDisplayName: text });
