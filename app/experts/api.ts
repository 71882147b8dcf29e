import { api } from '../core/config/servers';
import { arrive } from '../core/http/arrive';
import { call, post, readJson, refusal } from '../core/http/call';
import { makeRequest } from '../core/http/client';
import { ServerError } from '../core/http/errors';
import { listOf } from '../core/http/listOf';
import { path, query } from '../core/http/path';

/** An option's value or a stored record's id: compared as text, and sent as it came. */
export type Value = number | string;

export interface PreferenceOption {
  value: Value;
  label?: string;
  name?: string;
}

/** One question. */
export interface PreferenceField {
  /** The key of its answer. */
  name: string;
  label?: string;
  type: 'single' | 'multiple';
  required?: boolean;
  options: PreferenceOption[];
}

export interface PreferenceFormSchema {
  service: string;
  /** What the service calls its experts: "Therapist". */
  serviceRole?: string | null;
  fields: PreferenceField[];
}

/** By the questions' names. Questions without an answer are left out. */
export type PreferenceAnswers = Record<string, Value | Value[]>;

interface AnswerItem {
  value: Value;
  name?: string;
}
export interface SavedPreference {
  name: string;
  /** Null stands for no preference. */
  value: AnswerItem[] | AnswerItem | string | null;
}
export interface SavedPreferences {
  service: string;
  preference: SavedPreference[];
}

export interface ClientTimeslot {
  /** A moment in UTC. */
  start: string;
}
export interface ClientTimeslotRequest {
  slots: { startTime: string; endTime: string }[];
  /** 0 for Sunday to 6 for Saturday. */
  days: number[];
  timezone: string;
  /** What the save of the answers gave as `created`. */
  preference_id: Value;
}

export interface FinancialAidStatus {
  is_financial_aid?: boolean;
}

export const expertKeys = {
  form: (serviceId: number) => ['PreferenceForm', serviceId],
  preferences: (serviceId: number) => ['Preference', serviceId],
  timeslots: (serviceId: number) => ['timeslots', serviceId],
  financialAid: (serviceId: number) => ['FinancialAid', serviceId],
  experts: (serviceId: number) => ['SugestedProviders', serviceId],
  role: (serviceId: number) => ['ServiceDisplayName', serviceId],
};

/** Nothing when the server has none of it. */
const noneOn404 = (error: unknown): null => {
  if (error instanceof ServerError && error.statusCode === 404) return null;
  throw error;
};

export async function fetchPreferenceForm(serviceId: number): Promise<PreferenceFormSchema> {
  const form = await call<PreferenceFormSchema>(path`/preference/form/service/${serviceId}`);
  if (!form) throw new Error('Something went wrong');
  const fields = listOf(form.fields, 'name');
  return {
    ...form,
    fields: fields.map((field) => ({ ...field, options: listOf(field.options, 'value') })),
  };
}

/** The client's answers; null as long as there are none. */
export async function fetchPreferences(serviceId: number): Promise<SavedPreferences | null> {
  const saved = await call<SavedPreferences>(path`/preference/service/${serviceId}`).catch(
    noneOn404,
  );
  if (!saved) return null;
  const preference = listOf(saved.preference, 'name').map(({ name, value }) => ({
    name,
    value: Array.isArray(value) ? listOf(value) : (value ?? null),
  }));
  return { ...saved, preference };
}

/** Saves the answers, the first time and later. Null means that the server has kept nothing. */
export const createPreferences = (serviceId: number, answers: PreferenceAnswers) =>
  call<{ created?: Value }>(path`/preference/service/${serviceId}`, {
    method: 'PUT',
    body: answers,
  }).catch(noneOn404);

export const fetchClientTimeslots = async (serviceId: number) =>
  listOf(
    await call<ClientTimeslot[]>(
      `/preference/client-timeslots${query({ service_id: serviceId })}`,
      { failure: 'Failed to fetch timeslots' },
    ),
    'start',
  );

const sendTimeslots = (method: 'POST' | 'PUT') => (body: ClientTimeslotRequest) =>
  call('/preference/client-timeslots', { method, body, failure: 'Failed to update timeslots' });
/** The first ones for a service. The server adds them to any that are there. */
export const createClientTimeslots = sendTimeslots('POST');
/** Puts these in the place of those that are there. */
export const updateClientTimeslots = sendTimeslots('PUT');

export const fetchFinancialAidStatus = (serviceId: number) =>
  call<FinancialAidStatus>(`/user/financial-aid${query({ service_id: serviceId })}`);

/** From then on the server sends the client's request to the best matching experts by itself. */
export const enableAutoInvites = (serviceId: number) =>
  call(path`/client-requests/enable-auto-invites/${serviceId}`);
export const disableAutoInvites = (serviceId: number) =>
  post(path`/client-requests/disable-auto-invites/${serviceId}`);

/** An expert among those whom the server offers. */
export interface ProviderSummary {
  id: number;
  name?: string;
  img?: string | null;
  degree: string[];
  location?: { city?: string; state?: string; country?: string } | null;
  /** The average, from 0 to 5. */
  ratings?: number;
  numOfRatings?: number;
  isOnline?: boolean;
  lastActive?: string | null;
  specialization: string[];
  languages: string[];
  gender?: string;
  description?: string;
  /** The client has asked this expert already. */
  invited?: boolean;
}

export interface ExpertList {
  /** The best match first. */
  providers: ProviderSummary[];
  service?: { role?: string; img?: string | null } | null;
  /** The server invites by itself. */
  auto_invites?: boolean;
  has_provider?: boolean;
}

/** What the server has to offer: a list, nobody, or first some questions. */
export type Offer = ExpertList | 'none' | 'preferences needed';

/** A text alone stands for a list of one. */
const textsOf = (value: unknown): string[] =>
  (Array.isArray(value) ? value : [value]).filter((one) => typeof one === 'string' && one);

const numberOf = (value: unknown): number | undefined =>
  value == null || value === '' || Number.isNaN(Number(value)) ? undefined : Number(value);

const summaryOf = (expert: ProviderSummary): ProviderSummary => ({
  ...expert,
  degree: textsOf(expert.degree),
  ratings: numberOf(expert.ratings),
  numOfRatings: numberOf(expert.numOfRatings),
  specialization: textsOf(expert.specialization),
  languages: textsOf(expert.languages),
});

export async function fetchExperts(serviceId: number): Promise<Offer> {
  const response = await makeRequest(api + path`/provider/list/${serviceId}`);
  const answer = (await readJson(response)) as
    | (Partial<ExpertList> & { pref_required?: boolean })
    | null;
  if (response.ok) return { ...answer, providers: listOf(answer?.providers, 'id').map(summaryOf) };
  if (answer?.pref_required) return 'preferences needed';
  // A server in trouble says nothing about experts.
  if (response.status >= 500) throw refusal(response, answer, 'Something went wrong');
  return 'none';
}

/** Asks an expert to take the client. Each is asked once, so an answer may have been lost. */
export const inviteExpert = (serviceId: number, expertId: number) =>
  arrive(
    () => post('/provider/client-invite', { provider_id: expertId, service_id: serviceId }),
    async () => {
      const offer = await fetchExperts(serviceId);
      return (
        typeof offer === 'object' &&
        offer.providers.some(({ id, invited }) => id === expertId && invited === true)
      );
    },
  );

/** What the service calls its experts. */
export const fetchServiceDisplayName = (serviceId: number) =>
  call<{ serviceDisplayName?: string | null }>(path`/provider/serviceDisplayName/${serviceId}`);

export const sendSwitchFeedback = (leaving: {
  provider_id: number;
  service_id: number;
  feedback: string;
}) =>
  post(path`/provider/${leaving.provider_id}/switch-feedback/${leaving.service_id}`, {
    switch_feedback: leaving.feedback,
  });
