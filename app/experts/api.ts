import { api } from '../core/config/servers';
import { call, post, readJson, refusal, tell } from '../core/http/call';
import { makeRequest } from '../core/http/client';
import { orNone } from '../core/http/orNone';
import { path, query } from '../core/http/path';
import { anything, maybe, record } from '../core/kinds';
import {
  type ClientTimeslotRequest,
  clientTimeslots,
  type ExpertList,
  expertList,
  financialAidStatus,
  type PreferenceAnswers,
  type PreferenceFormSchema,
  preferenceForm,
  type SavedPreferences,
  savedAs,
  savedPreferences,
  serviceRole,
} from './records';

export const expertKeys = {
  form: (serviceId: number) => ['PreferenceForm', serviceId],
  preferences: (serviceId: number) => ['Preference', serviceId],
  timeslots: (serviceId: number) => ['timeslots', serviceId],
  financialAid: (serviceId: number) => ['FinancialAid', serviceId],
  experts: (serviceId: number) => ['SugestedProviders', serviceId],
  role: (serviceId: number) => ['ServiceDisplayName', serviceId],
};

export const fetchPreferenceForm = async (serviceId: number): Promise<PreferenceFormSchema> =>
  preferenceForm(await call(path`/preference/form/service/${serviceId}`));

/** The client's answers; null as long as there are none. */
export const fetchPreferences = async (serviceId: number): Promise<SavedPreferences | null> =>
  (await orNone(
    maybe(savedPreferences),
    call(path`/preference/service/${serviceId}`),
    expertKeys.preferences(serviceId),
  )) ?? null;

/** Saves the answers, the first time and later. Null means that the server has kept nothing. */
export async function createPreferences(serviceId: number, answers: PreferenceAnswers) {
  const save = { method: 'PUT', body: answers };
  return (await orNone(maybe(savedAs), call(path`/preference/service/${serviceId}`, save))) ?? null;
}

export const fetchClientTimeslots = (serviceId: number) =>
  orNone(
    clientTimeslots,
    call(`/preference/client-timeslots${query({ service_id: serviceId })}`, {
      failure: 'Failed to fetch timeslots',
    }),
  );

const sendTimeslots = (method: 'POST' | 'PUT') => (body: ClientTimeslotRequest) =>
  call('/preference/client-timeslots', { method, body, failure: 'Failed to update timeslots' });
/** The first ones for a service. The server adds them to any that are there. */
export const createClientTimeslots = sendTimeslots('POST');
/** Puts these in the place of those that are there. */
export const updateClientTimeslots = sendTimeslots('PUT');

export const fetchFinancialAidStatus = (serviceId: number) =>
  orNone(financialAidStatus, call(`/user/financial-aid${query({ service_id: serviceId })}`));

/** From then on the server sends the client's request to the best matching experts by itself. */
export const enableAutoInvites = (serviceId: number) =>
  tell(path`/client-requests/enable-auto-invites/${serviceId}`);
export const disableAutoInvites = (serviceId: number) =>
  post(path`/client-requests/disable-auto-invites/${serviceId}`);

/** What the server has to offer: a list, nobody, or first some questions. */
export type Offer = ExpertList | 'none' | 'preferences needed';

const refused = record({ pref_required: anything });

export async function fetchExperts(serviceId: number): Promise<Offer> {
  const response = await makeRequest(api + path`/provider/list/${serviceId}`);
  const answer = await readJson(response, true);
  if (response.ok) return expertList(answer);
  if (refused.read(answer)?.pref_required) return 'preferences needed';
  // A server in trouble says nothing about experts.
  if (response.status >= 500) throw refusal(response, answer, 'Something went wrong');
  return 'none';
}

/** Asks an expert to take the client. */
export const inviteExpert = (serviceId: number, expertId: number) =>
  post('/provider/client-invite', { provider_id: expertId, service_id: serviceId });

/** What the service calls its experts. */
export const fetchServiceDisplayName = async (serviceId: number) =>
  serviceRole(await call(path`/provider/serviceDisplayName/${serviceId}`));

export const sendSwitchFeedback = (leaving: {
  provider_id: number;
  service_id: number;
  feedback: string;
}) =>
  post(path`/provider/${leaving.provider_id}/switch-feedback/${leaving.service_id}`, {
    switch_feedback: leaving.feedback,
  });
