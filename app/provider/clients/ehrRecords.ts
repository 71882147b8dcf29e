// An expert's client records as the server sends them.

/** One client in the registry. */
export interface EhrClientRow {
  /** The expert's own record of the client. */
  ehrClientId?: number | null;
  /** The client's account in the app. */
  user_id?: number | null;
  name?: string | null;
  email?: string | null;
  /** In any case: "invited", "JOINED"; nothing when never invited. */
  inviteStatus?: string | null;
  /** In any case; nothing counts as prospective. */
  orderStatus?: string | null;
  isSwitched?: boolean;
  /** Linked to an account of the app. */
  isQuelmoClient?: boolean;
  serviceIds: number[];
  /** The expert's chat with the client. */
  room_id?: number | null;
}

export interface EhrClientPage {
  data: EhrClientRow[];
  pagination: { page: number; hasNextPage: boolean };
}

/** An expert's record of a client. What else the server keeps in it is sent back as it came. */
export interface EhrClient {
  id: number;
  first_name: string;
  last_name: string;
  nick_name: string;
  /** A date-time text, or empty. */
  dob: string;
  email: string;
  phone: string;
  /** "Male", "Female" or "NonBinary". */
  gender: string;
  country_code: string;
  timezone: string;
  /** The code of a language. */
  preferred_language: string;
  remarks: string;
  /** Whom to reach in an emergency. */
  relationship: string;
  relative_name: string;
  relative_email: string;
  relative_phone: string;
  billing_type: string;
  is_invited: boolean;
}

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

export interface EhrService {
  id: number;
  service_name: string;
}

export interface CountryLanguageLists {
  countries: { name: string; short_code: string }[];
  languages: { name: string; code: string }[];
}

export interface InsuranceRecordSummary {
  id: number;
  template_name: string;
  submitted_at: string;
}

/** A stored file goes by other names in insurance records. */
export interface StoredFile {
  fileName?: string;
  name?: string;
  fileType?: string;
  type?: string;
  /** In bytes. */
  fileSize?: number;
  size?: number;
  /** Opens only by `getPresignedUrl`. */
  downloadUrl?: string;
  download_url?: string;
}

export interface InsuranceRecord {
  template_id: number;
  /** "all" for every country. */
  country_code: string;
  language_code: string;
  /** Answers given as values: a text, a tick ("True"), a list of option ids, files also as JSON text. */
  extras: { id: number; fieldType: string; value: unknown }[];
  /** Answers given as options: one id or a list, as numbers or as text. */
  fields: { id: number; type: string; value: unknown }[];
}

export interface TemplateSummary {
  id: number;
  name: string;
}

export interface TemplateOption {
  id: number;
  label: string;
  value: string;
}

export interface TemplateField {
  id: number;
  label: string;
  /** One of `TemplateFieldType`, or one that is younger than this app. */
  type: string;
  required: boolean;
  placeholder?: string;
  options: TemplateOption[];
  display_order: number;
}

export interface EhrTemplate {
  id: number;
  name: string;
  fields: TemplateField[];
}

/** A saved note of a session. */
export interface SubmittedNote {
  template_id: number;
  template_name: string;
  submitted_at: string;
  language_code: string;
  country_code: string;
  /** The values differ by type: a text, a tick, the chosen options with id and label, files. */
  fields: { id: number; label: string; type: string; required: boolean; value: unknown }[];
}

export interface SessionNoteSummary {
  entryId: number;
  submittedAt: string;
  description: string;
}

export interface SessionNotesPage {
  templates: SessionNoteSummary[];
  totalRecords: number;
}
