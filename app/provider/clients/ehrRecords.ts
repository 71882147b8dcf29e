// An expert's client records.

import {
  anything,
  flag,
  instant,
  list,
  maybe,
  number,
  type Read,
  record,
  text,
} from '../../core/kinds';

/** One client in the registry. */
const clientRow = record({
  /** The expert's own record of the client. */
  ehrClientId: maybe(number),
  /** The client's account in the app. */
  user_id: maybe(number),
  name: text,
  email: text,
  /** In any case: "invited", "JOINED"; nothing when never invited. */
  inviteStatus: text,
  /** In any case; nothing counts as prospective. */
  orderStatus: text,
  isSwitched: flag,
  /** Linked to an account of the app. */
  isQuelmoClient: flag,
  serviceIds: list(number),
  /** The expert's chat with the client. */
  room_id: maybe(number),
});
export type EhrClientRow = Read<typeof clientRow>;

export const clientPage = record({
  data: list(clientRow),
  pagination: record({ hasNextPage: flag }),
});
export type EhrClientPage = Read<typeof clientPage>;

/** An expert's record of a client, as far as the app reads it. */
export const ehrClient = record({
  id: number,
  first_name: text,
  last_name: text,
  nick_name: text,
  /** A date-time text, or empty. */
  dob: text,
  email: text,
  phone: text,
  /** "Male", "Female" or "NonBinary". */
  gender: text,
  country_code: text,
  timezone: text,
  /** The code of a language. */
  preferred_language: text,
  remarks: text,
  /** Whom to reach in an emergency. */
  relationship: text,
  relative_name: text,
  relative_email: text,
  relative_phone: text,
  billing_type: text,
  is_invited: flag,
});
export type EhrClient = Read<typeof ehrClient>;
/** The same with all that the server keeps in it, which an update sends back. */
export type WholeClient = Partial<Record<string, unknown>>;

export interface NewEhrClient {
  first_name: string;
  last_name: string;
  email?: string;
  /** The dial code, a blank and the digits. */
  phone?: string;
  country_code?: string;
  street?: string;
  service_id: number;
  is_invited: true;
}

const ehrService = record({ id: number, service_name: text });
export const ehrServices = list(ehrService, 'id');
export type EhrService = Read<typeof ehrService>;

export const countryLanguageLists = record({
  countries: list(record({ name: text, short_code: text }), 'short_code'),
  languages: list(record({ name: text, code: text }), 'code'),
});
export type CountryLanguageLists = Read<typeof countryLanguageLists>;

const insuranceSummary = record({ id: number, template_name: text, submitted_at: instant });
export const insuranceList = record({ data: list(insuranceSummary, 'id') });
export type InsuranceRecordSummary = Read<typeof insuranceSummary>;

/** A stored file goes by other names in insurance records. */
export const storedFile = record({
  fileName: text,
  name: text,
  fileType: text,
  type: text,
  /** In bytes. */
  fileSize: number,
  size: number,
  /** Opens only by `getPresignedUrl`. */
  downloadUrl: text,
  download_url: text,
});
export type StoredFile = Read<typeof storedFile>;

export const insuranceRecord = record({
  template_id: number,
  /** "all" for every country. */
  country_code: text,
  language_code: text,
  /** Answers given as values: a text, a tick ("True"), a list of option ids, files also as JSON text. */
  extras: list(record({ id: number, fieldType: text, value: anything }), 'id'),
  /** Answers given as options: one id or a list, as numbers or as text. */
  fields: list(record({ id: number, type: text, value: anything }), 'id'),
});
export type InsuranceRecord = Read<typeof insuranceRecord>;

const templateSummary = record({ id: number, name: text });
export const templateList = record({ data: list(templateSummary, 'id') });
export type TemplateSummary = Read<typeof templateSummary>;

const templateField = record({
  id: number,
  label: text,
  /** One of `TemplateFieldType`, or one that is younger than this app. */
  type: text,
  required: flag,
  placeholder: text,
  options: list(record({ id: number, label: text, value: text }), 'id'),
  display_order: number,
});
export type TemplateField = Read<typeof templateField>;

export const ehrTemplate = record({
  id: number,
  name: text,
  fields: list(templateField, 'id'),
});
export type EhrTemplate = Read<typeof ehrTemplate>;

/** A saved note of a session. */
export const submittedNote = record({
  template_id: number,
  template_name: text,
  submitted_at: instant,
  language_code: text,
  country_code: text,
  /** The values differ by type: a text, a tick, the chosen options with id and label, files. */
  fields: list(
    record({ id: number, label: text, type: text, required: flag, value: anything }),
    'id',
  ),
});
export type SubmittedNote = Read<typeof submittedNote>;

const noteSummary = record({ entryId: number, submittedAt: instant, description: text });
export const sessionNotesPage = record({
  templates: list(noteSummary, 'entryId'),
  totalRecords: number,
});
export type SessionNoteSummary = Read<typeof noteSummary>;
export type SessionNotesPage = Read<typeof sessionNotesPage>;
