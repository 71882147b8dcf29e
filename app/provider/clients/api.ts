// An expert's client records on the server: the registry, templates of forms, what was filled in on
// them, and the files that belong to it.

import { call, post } from '../../core/http/call';
import { isAfterSession, ServerError } from '../../core/http/errors';
import { listOf } from '../../core/http/listOf';
import { path, query } from '../../core/http/path';
import type { Newest } from '../../core/http/saveOver';
import type {
  CountryLanguageLists,
  EhrClient,
  EhrClientPage,
  EhrService,
  EhrTemplate,
  InsuranceRecord,
  InsuranceRecordSummary,
  NewEhrClient,
  SessionNotesPage,
  SubmittedNote,
  TemplateSummary,
} from './ehrRecords';
import { withMoment } from './record/clientChecks';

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

export const ehrKeys = {
  /** All lists of clients begin with it. */
  clients: ['clients'],
  countriesAndLanguages: ['countryAndLanguages'],
  providerServices: ['providerServices'],
  template: (id: number, country: string, language: string) => [
    'getTemplateById',
    id,
    country,
    language,
  ],
};

const FAILED = 'Something went wrong';

/** Where the server's own words would not help the expert. */
async function plainly<Answer>(asked: Promise<Answer>, failure = FAILED): Promise<Answer> {
  try {
    return await asked;
  } catch (error) {
    if (!(error instanceof ServerError) || isAfterSession(error)) throw error;
    throw new ServerError(failure, error.statusCode, error.code);
  }
}

/** For answers that a screen cannot do without. */
async function read<Answer extends object>(
  address: string,
  failure = FAILED,
): Promise<Partial<Answer>> {
  const answer = await call<Partial<Answer>>(address, { failure });
  if (!answer) throw new Error(failure);
  return answer;
}

async function readData<Data>(address: string, failure = FAILED): Promise<Data> {
  const { data } = await read<{ data: Data | null }>(address, failure);
  if (!data) throw new Error(failure);
  return data;
}

/** What is empty or zero asks for nothing. */
const given = (params: Record<string, string | number | undefined>) =>
  query(
    Object.fromEntries(Object.entries(params).map(([key, value]) => [key, value || undefined])),
  );

const unlessAll = (choice?: string) => (choice === 'All' ? undefined : choice);

async function fetchProviderClients(
  kind: 'joined' | 'invited',
  page?: number,
  limit?: number,
  search?: string,
  source?: string,
  status?: string,
): Promise<EhrClientPage> {
  const narrowed = given({
    page,
    limit,
    query: search,
    source: unlessAll(source),
    status: unlessAll(status),
  });
  const { data, pagination } = await plainly(read<EhrClientPage>(`/ehr/client/${kind}${narrowed}`));
  const rows = listOf(data).filter((row) => typeof row === 'object');
  return {
    data: rows.map((row) => ({ ...row, serviceIds: listOf(row.serviceIds) })),
    pagination: pagination ?? { page: page ?? 1, hasNextPage: false },
  };
}

type ListInput = [page?: number, limit?: number, query?: string, source?: string, status?: string];

/** Clients who use the app. Pages count from 1. */
export const getJoinedClients = (...input: ListInput) => fetchProviderClients('joined', ...input);
/** Clients whom the expert has entered. */
export const getInvitedClients = (...input: ListInput) => fetchProviderClients('invited', ...input);
export const getClients = getJoinedClients;

export const getClient = (clientId: number) =>
  plainly(readData<EhrClient>(path`/ehr/client/${clientId}`));

export const saveClient = (client: NewEhrClient) =>
  post('/ehr/client', client, 'Failed to save client');

export const updateClient = (clientId: number, client: Newest<EhrClient>) =>
  plainly(call(path`/ehr/client/${clientId}`, { method: 'PATCH', body: withMoment(client) }));

export type ClientStatus = 'Active' | 'Inactive' | 'Archived' | 'Prospective';

export const updateClientStatus = (clientId: number, status: ClientStatus) =>
  call(path`/ehr/client/${clientId}/status`, {
    method: 'PATCH',
    body: { status },
    failure: 'Failed to update client status',
  });

export const inviteClient = (ehrClientId: number) =>
  post('/ehr/client/invite', { ehr_client_id: ehrClientId }, 'Failed to invite client');

/** Sends the invitation once more. */
export const sendClientEmail = (ehrClientId: number) =>
  post('/ehr/client/send-email', { ehr_client_id: ehrClientId }, 'Failed to send email to client');

export const checkClientIdentifier = (identifier: { email: string } | { phone: string }) =>
  post<{ exists?: boolean }>('/user/check-user-name', identifier, FAILED);

/** The services of a client, or without one the expert's own. */
export async function getClientServices(clientId?: number): Promise<EhrService[]> {
  const failure = 'Failed to fetch client services';
  const address =
    clientId === undefined ? '/ehr/provider/services' : path`/ehr/client/${clientId}/services`;
  const { data } = await plainly(read<{ data: EhrService[] }>(address, failure), failure);
  return listOf(data, 'id');
}

export async function getCountryAndLanguage(): Promise<CountryLanguageLists> {
  const lists = await plainly(
    readData<Partial<CountryLanguageLists>>('/ehr/template/country-language'),
  );
  return {
    countries: listOf(lists.countries, 'short_code'),
    languages: listOf(lists.languages, 'code'),
  };
}

export async function getTimezones(): Promise<string[]> {
  const { data } = await plainly(read<{ data: string[] }>('/ehr/timezones'));
  return listOf(data);
}

export const getUserPreference = () => readData('/ehr/user/preference');

export async function getInsuranceList(clientId: number, page?: number, limit?: number) {
  const address = path`/ehr/client/${clientId}/insurance` + given({ page, limit });
  const answer = await read<{ data: InsuranceRecordSummary[] }>(
    address,
    'Failed to get insurance list',
  );
  return { ...answer, data: listOf(answer.data, 'id') };
}

export async function getInsuranceRecord(
  clientId: number,
  recordId: number,
): Promise<InsuranceRecord> {
  const record = await readData<InsuranceRecord>(
    path`/ehr/client/${clientId}/insurance/${recordId}`,
    'Failed to get insurance record',
  );
  return { ...record, extras: listOf(record.extras, 'id'), fields: listOf(record.fields, 'id') };
}

export const saveClientInsurance = (clientId: number, form: FormData) =>
  post(path`/ehr/client/${clientId}/insurance/save`, form, 'Failed to save client insurance');

export const updateClientInsurance = (clientId: number, recordId: number, form: FormData) =>
  post(
    path`/ehr/client/${clientId}/insurance/${recordId}/update`,
    form,
    'Failed to update client insurance',
  );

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

export async function getInsuranceTemplate(
  countryShortCode: string,
  languageCode: string,
): Promise<TemplateSummary[]> {
  const narrowed = given({
    language_code: languageCode,
    country_short_code: countryShortCode,
    template_type: 'Insurance',
  });
  // The server keeps these under an address of their own, with the slash.
  const { data } = await read<{ data: TemplateSummary[] }>(
    `/ehr/template/list/${narrowed}`,
    'Failed to get insurance template',
  );
  return listOf(data, 'id');
}

export async function getTemplateList(
  serviceId: number,
  languageCode: string,
  templateType = 'Session',
): Promise<TemplateSummary[]> {
  const narrowed = given({
    service_id: serviceId,
    language_code: languageCode,
    template_type: templateType,
  });
  const { data } = await read<{ data: TemplateSummary[] }>(`/ehr/template/list${narrowed}`);
  return listOf(data, 'id');
}

export async function getTemplateById(
  templateId: number,
  countryShortCode?: string,
  languageCode?: string,
): Promise<EhrTemplate> {
  const failure = 'Failed to get template';
  const narrowed = given({
    language_code: languageCode,
    country_short_code: countryShortCode === 'all' ? undefined : countryShortCode,
  });
  const address = path`/ehr/template/${templateId}` + (narrowed === '?' ? '' : narrowed);
  const { template } = await read<{ template: EhrTemplate | null }>(address, failure);
  if (!template) throw new Error(failure);
  const fields = listOf(template.fields, 'id');
  return {
    ...template,
    fields: fields.map((field) => ({ ...field, options: listOf(field.options, 'id') })),
  };
}

/** An address that opens a stored file for a short while. */
export async function getPresignedUrl(downloadUrl: string): Promise<{ presignedUrl: string }> {
  const failure = 'Failed to get presigned URL';
  const { presignedUrl } = await read<{ presignedUrl: string }>(
    `/ehr/template/presigned-url?url=${encodeURIComponent(downloadUrl)}`,
    failure,
  );
  if (!presignedUrl) throw new Error(failure);
  return { presignedUrl };
}

export const saveSessionNote = (form: FormData) =>
  post('/ehr/template', form, 'Failed to save session note');

export const updateSessionNote = (entryId: number, form: FormData) =>
  post(path`/ehr/template/submitted/${entryId}`, form, 'Failed to update session note');

/** Pages count from 1. */
export async function getSessionNotes(
  sessionId: number,
  page?: number,
  limit?: number,
): Promise<SessionNotesPage> {
  const address = `/ehr/template/submitted${query({ session_id: sessionId, page: page || undefined, limit: limit || undefined })}`;
  const { templates, totalRecords = 0 } = await read<SessionNotesPage>(address);
  return { templates: listOf(templates, 'entryId'), totalRecords };
}

export async function getSessionNoteByEntryId(entryId: number): Promise<SubmittedNote> {
  const note = await call<SubmittedNote>(path`/ehr/template/submitted/${entryId}`);
  if (!note) throw new Error('Note not found');
  return { ...note, fields: listOf(note.fields, 'id') };
}
