// An expert's client records on the server: the registry, templates of forms, what was filled in on
// them, and the files that belong to it.

import { ask, call, post } from '../../core/http/call';
import { dataOf } from '../../core/http/dataOf';
import { isAfterSession, ServerError } from '../../core/http/errors';
import { orNone } from '../../core/http/orNone';
import { path, query } from '../../core/http/path';
import type { Newest } from '../../core/http/saveOver';
import {
  anything,
  filled,
  flag,
  instant,
  kind,
  list,
  needed,
  record,
  text,
} from '../../core/kinds';
import {
  clientPage,
  countryLanguageLists,
  type EhrClient,
  type EhrClientPage,
  ehrClient,
  ehrServices,
  ehrTemplate,
  insuranceList,
  insuranceRecord,
  type NewEhrClient,
  sessionNotesPage,
  submittedNote,
  templateList,
  type WholeClient,
} from './ehrRecords';

/** What a template field asks for. */
export const TemplateFieldType = {
  TextField: 'TextField',
  TextArea: 'TextArea',
  Select: 'Select',
  Checkbox: 'Checkbox',
  MultiSelect: 'MultiSelect',
  FileUpload: 'FileUpload',
  DateField: 'DateField',
} as const;

export const EHRProviderUserInvitationStatus = {
  PENDING: 'PENDING',
  ACCEPTED: 'ACCEPTED',
  REJECTED: 'REJECTED',
  EXPIRED: 'EXPIRED',
} as const;

/**
 * DropClient invalidates with `ehrKeys.clients`, and the query library matches keys by their
 * beginning, so a list stored under a key that starts otherwise would keep showing a dropped
 * client.
 */
export const ehrKeys = {
  /** All lists of clients begin with it. */
  clients: ['clients'],
  countriesAndLanguages: ['countryAndLanguages'],
  providerServices: ['providerServices'],
  // Country and language are part of the key, so the same template in another language has a cache
  // entry of its own and is not answered from the first one.
  template: (id: number, country: string, language: string) => [
    'getTemplateById',
    id,
    country,
    language,
  ],
};

/**
 * The words `plainly` falls back on when its caller gives none; several readers below also hand
 * them to `dataOf`.
 */
const FAILED = 'Something went wrong';

/** Where the server's own words would not help the expert. */
async function plainly<Answer>(asked: Promise<Answer>, failure = FAILED): Promise<Answer> {
  // The `await` must stay: a bare `return asked` would let a rejection pass by this `catch`, and
  // the server's words would reach the screen.
  try {
    return await asked;
  } catch (error) {
    // Two sorts of error go on untouched: those that are not a `ServerError`, and those that
    // `isAfterSession` picks out, so that whoever handles them still gets the original object.
    if (!(error instanceof ServerError) || isAfterSession(error)) throw error;
    // Only the words change. An answer with status 500 still carries 500 and its code, so callers
    // can go on telling failures apart by these.
    throw new ServerError(failure, error.statusCode, error.code);
  }
}

/** What is empty or zero asks for nothing. */
const given = (params: Record<string, string | number | undefined>) =>
  query(
    Object.fromEntries(Object.entries(params).map(([key, value]) => [key, value || undefined])),
  );

/**
 * Matches the exact word: "All" sets no filter, while "all" would be sent as a value.
 */
const unlessAll = (choice?: string) => (choice === 'All' ? undefined : choice);

/**
 * Both groups share one address pattern and one shape of answer; only the word in the path
 * differs.
 */
async function fetchProviderClients(
  group: 'joined' | 'invited',
  page?: number,
  limit?: number,
  search?: string,
  source?: string,
  status?: string,
): Promise<EhrClientPage> {
  // Page 0 and an empty search drop out here, just like arguments that were left out.
  const narrowed = given({
    page,
    limit,
    query: search,
    source: unlessAll(source),
    status: unlessAll(status),
  });
  // `plainly` sits inside, so `orNone` sees an error with replaced words but with its original
  // status and code.
  return orNone(clientPage, plainly(call(`/ehr/client/${group}${narrowed}`)));
}

/**
 * The order is the contract: both functions below spread this tuple straight into
 * `fetchProviderClients`, after the group. Changing one side means changing the other.
 */
type ListInput = [page?: number, limit?: number, query?: string, source?: string, status?: string];

/** Clients who use the app. Pages count from 1. */
export const getJoinedClients = (...input: ListInput) => fetchProviderClients('joined', ...input);
/** Clients whom the expert has entered. */
export const getInvitedClients = (...input: ListInput) => fetchProviderClients('invited', ...input);
/**
 * The same function under a second name, so it asks for the joined group and leaves the invited
 * one out.
 */
export const getClients = getJoinedClients;

/**
 * `ehrClient` serves only as a test here. What comes out is the object as received and not the
 * result of that reading, or else fields that `ehrClient` does not name could be lost on the way
 * back to the server.
 */
const asSent = kind<WholeClient>(
  (value) => (ehrClient.read(value) ? (value as WholeClient) : undefined),
  () => ({}),
);
/** All of it, for an update: what the app does not know of goes back as it came. */
export const getWholeClient = (clientId: number) =>
  plainly(dataOf(asSent, path`/ehr/client/${clientId}`, FAILED));

/**
 * Makes the same request as `getWholeClient` and then reads the answer by `ehrClient`. For
 * editing, start from the whole record, since that is what `updateClient` sends.
 */
export const getClient = async (clientId: number): Promise<EhrClient> =>
  ehrClient(await getWholeClient(clientId));

/**
 * The type of the client admits only `true` for `is_invited`, and `service_id` is required.
 */
export const saveClient = (client: NewEhrClient) =>
  post('/ehr/client', client, 'Failed to save client');

/**
 * Sends the whole record and not just the changed fields. `dob` stands after the spread so that
 * the converted value wins; the other way round, the unconverted one would overwrite it.
 */
export const updateClient = (clientId: number, client: Newest<WholeClient>) =>
  plainly(
    call(path`/ehr/client/${clientId}`, {
      method: 'PATCH',
      // The server wants a moment. One that was stored stays as it is.
      body: { ...client, dob: instant(client.dob) },
    }),
  );

export type ClientStatus = 'Active' | 'Inactive' | 'Archived' | 'Prospective';

/**
 * Touches the status alone, so no whole client has to be read first.
 */
export const updateClientStatus = (clientId: number, status: ClientStatus) =>
  call(path`/ehr/client/${clientId}/status`, {
    method: 'PATCH',
    body: { status },
    failure: 'Failed to update client status',
  });

/**
 * The id travels in the body here, not in the address as for the other calls on one client.
 */
export const inviteClient = (ehrClientId: number) =>
  post('/ehr/client/invite', { ehr_client_id: ehrClientId }, 'Failed to invite client');

/** Sends the invitation once more. */
export const sendClientEmail = (ehrClientId: number) =>
  post('/ehr/client/send-email', { ehr_client_id: ehrClientId }, 'Failed to send email to client');

const account = record({ exists: flag });
/** Whether somebody has an account under it. */
export const checkClientIdentifier = async (identifier: { email: string } | { phone: string }) =>
  account(await ask('/user/check-user-name', identifier, FAILED)).exists;

/**
 * Both addresses below answer in this shape, which lets one reader serve them.
 */
const ofServices = record({ data: ehrServices });
/** The services of a client, or without one the expert's own. */
export async function getClientServices(clientId?: number) {
  const failure = 'Failed to fetch client services';
  // Only `undefined` stands for the expert; an id of 0 would still be taken for a client's.
  const address =
    clientId === undefined ? '/ehr/provider/services' : path`/ehr/client/${clientId}/services`;
  return ofServices(await plainly(call(address, { failure }), failure)).data;
}

export const getCountryAndLanguage = () =>
  plainly(dataOf(countryLanguageLists, '/ehr/template/country-language', FAILED));

const ofZones = record({ data: list(text) });
export const getTimezones = async () => ofZones(await plainly(call('/ehr/timezones'))).data;

/**
 * Read as `anything`: no fields are promised, so the caller has to check what it takes from the
 * answer.
 */
export const getUserPreference = () => dataOf(anything, '/ehr/user/preference', FAILED);

/**
 * The query is joined on with `+`, outside the `path` template, so that the tag does not treat it
 * as a value to be put into the path.
 */
export const getInsuranceList = async (clientId: number, page?: number, limit?: number) =>
  insuranceList(
    await call(path`/ehr/client/${clientId}/insurance` + given({ page, limit }), {
      failure: 'Failed to get insurance list',
    }),
  ).data;

export const getInsuranceRecord = (clientId: number, recordId: number) =>
  dataOf(
    insuranceRecord,
    path`/ehr/client/${clientId}/insurance/${recordId}`,
    'Failed to get insurance record',
  );

export const saveClientInsurance = (clientId: number, form: FormData) =>
  post(path`/ehr/client/${clientId}/insurance/save`, form, 'Failed to save client insurance');

/**
 * An update, yet sent by POST like the first saving; the record's id in the address sets the two
 * apart.
 */
export const updateClientInsurance = (clientId: number, recordId: number, form: FormData) =>
  post(
    path`/ehr/client/${clientId}/insurance/${recordId}/update`,
    form,
    'Failed to update client insurance',
  );

/**
 * The address names the field and the body names the file within it, so this DELETE needs its
 * body.
 */
export const deleteInsuranceFile = (
  clientId: number,
  recordId: number,
  fieldId: number,
  downloadUrl: string,
  fileName: string,
) =>
  call(path`/ehr/client/${clientId}/insurance/${recordId}/file/${fieldId}`, {
    method: 'DELETE',
    body: { download_url: downloadUrl, file_name: fileName },
    failure: 'Failed to delete insurance file',
  });

export async function getInsuranceTemplate(countryShortCode: string, languageCode: string) {
  // The type is fixed, so callers choose only country and language.
  const narrowed = given({
    language_code: languageCode,
    country_short_code: countryShortCode,
    template_type: 'Insurance',
  });
  // The server keeps these under an address of their own, with the slash.
  const failure = 'Failed to get insurance template';
  return templateList(await call(`/ehr/template/list/${narrowed}`, { failure })).data;
}

/**
 * Gives session templates unless another type is named. A `serviceId` of 0 is dropped by `given`,
 * and the list is then not narrowed by service.
 */
export async function getTemplateList(
  serviceId: number,
  languageCode: string,
  templateType = 'Session',
) {
  const narrowed = given({
    service_id: serviceId,
    language_code: languageCode,
    template_type: templateType,
  });
  return templateList(await call(`/ehr/template/list${narrowed}`)).data;
}

const ofTemplate = record({ template: needed(ehrTemplate, 'Failed to get template') });
export async function getTemplateById(
  templateId: number,
  countryShortCode?: string,
  languageCode?: string,
) {
  // Lower-case "all" is how a record says that it holds for every country, so it sets no filter.
  // `unlessAll` would not catch it, as that looks for "All".
  const narrowed = given({
    language_code: languageCode,
    country_short_code: countryShortCode === 'all' ? undefined : countryShortCode,
  });
  // With nothing to narrow by, a lone "?" is cut off: template 7 for "all" and no language is
  // asked for at `/ehr/template/7`.
  const address = path`/ehr/template/${templateId}` + (narrowed === '?' ? '' : narrowed);
  return ofTemplate(await call(address, { failure: 'Failed to get template' })).template;
}

const ofAddress = record({ presignedUrl: needed(filled, 'Failed to get presigned URL') });
/** An address that opens a stored file for a short while. */
export async function getPresignedUrl(downloadUrl: string): Promise<string> {
  // The stored address can hold its own "?" and "&". Unescaped, "a?b=1&c=2" would end at the "&"
  // and `c` would count as a parameter of this request.
  const address = `/ehr/template/presigned-url?url=${encodeURIComponent(downloadUrl)}`;
  return ofAddress(await call(address, { failure: 'Failed to get presigned URL' })).presignedUrl;
}

export const saveSessionNote = (form: FormData) =>
  post('/ehr/template', form, 'Failed to save session note');

/**
 * `entryId` is the id of the saved note, as in `SessionNoteSummary`, not that of the template it
 * was written on.
 */
export const updateSessionNote = (entryId: number, form: FormData) =>
  post(path`/ehr/template/submitted/${entryId}`, form, 'Failed to update session note');

/** Pages count from 1. */
export const getSessionNotes = async (sessionId: number, page?: number, limit?: number) =>
  sessionNotesPage(
    await call(
      `/ehr/template/submitted${query({ session_id: sessionId, page: page || undefined, limit: limit || undefined })}`,
    ),
  );

/**
 * The answer itself is the note, with no `data` around it, so the reader is applied to it
 * directly.
 */
export const getSessionNoteByEntryId = async (entryId: number) =>
  needed(submittedNote, 'Note not found')(await call(path`/ehr/template/submitted/${entryId}`));
