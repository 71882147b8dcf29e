/*
 * Holds the server calls for prescriptions, their patients, field values, medicines and the
 * expert's signature. Reads pass the answer through a reader such as `wholePrescription` or
 * `pageOf` before a caller sees it, while plain changes hand back the answer as it came. A
 * prescription is created first, and its id then leads to its fields, patient, medicines and
 * submission.
 */
import { ask, call, post } from '../../core/http/call';
import { pageOf } from '../../core/http/pages';
import { path, query } from '../../core/http/path';
import { id, needed, record, text } from '../../core/kinds';
import type { Id } from '../../core/store';
import {
  catalogueMedicine,
  fieldValue,
  medicineParams,
  type NewMedicine,
  type OwnMedicine,
  type PatientChanges,
  type PrescriptionChanges,
  patientParams,
  prescribedMedicine,
  prescriptionParams,
  prescriptionPatient,
  prescriptionSummary,
  signatureInfo,
  wholePrescription,
} from './records';

/**
 * For addresses without an id in them; those with one are written out with the `path` tag.
 */
const ALL = '/prescription/user-prescription';

interface ListFilter {
  page: number;
  size: number;
  /** The client. */
  user_id?: number;
  service_id?: number;
  provider_id?: number;
}

export async function get_prescription_list({ page, size, ...filter }: ListFilter) {
  const { user_id, service_id, provider_id } = filter;
  // Zero and missing alike become undefined, so an id of 0 counts as no filter: with user_id 0 and
  // service_id 7, only service_id stays set beside the paging.
  const given = {
    page: page || undefined,
    size: size || undefined,
    service_id: service_id || undefined,
    user_id: user_id || undefined,
    provider_id: provider_id || undefined,
  };
  return pageOf(prescriptionSummary, 'id', await call(ALL + query(given)), size);
}

/** What was created leads on, which nothing can do without its id. */
const created = record({ id: needed(id) });
/**
 * The service must be passed even when it is undefined, so a caller cannot leave it out by
 * oversight.
 */
export const create_prescription = async (user_id: number, service_id: number | undefined) =>
  created(await post(ALL, { user_id, service_id }));

export const get_prescription = async (id: Id) =>
  wholePrescription(await call(path`/prescription/user-prescription/${id}`));

/**
 * The answer goes through no reader; to see what is stored afterwards, read the prescription
 * again.
 */
export const update_prescription = (id: Id, changes: PrescriptionChanges) =>
  call(path`/prescription/user-prescription/${id}`, { method: 'PATCH', body: changes });

export const get_prescription_params = async (language_code: string) =>
  prescriptionParams(await call(`${ALL}/params${query({ language_code })}`));

const ofLanguage = record({ language_code: text });
export const get_prescription_language_code = async (id: Id) =>
  ofLanguage(await call(path`/prescription/${id}/language-code`));

/** The texts of these tokens; those that the server leaves out are empty. */
export const get_translation = async (
  tokens: string[],
  language_code: string,
): Promise<Record<string, string>> =>
  record(Object.fromEntries(tokens.map((token) => [token, text]))).read(
    await ask('/prescription/translation', { tokens, language_code }),
  ) ?? {};

export const get_prescription_patient = async (id: Id) =>
  prescriptionPatient(await call(path`/prescription/user-prescription/${id}/patient`));

export const update_prescription_patient = (id: Id, changes: PatientChanges) =>
  call(path`/prescription/user-prescription/${id}/patient`, { method: 'PATCH', body: changes });

export const get_patient_params = async () =>
  patientParams(await call('/prescription/patient/params'));

/**
 * Shared by the searches for field values and for medicines; the former adds the field and the
 * language.
 */
interface Search {
  service_id: number;
  /** Empty where the patient has no country. */
  country_code: string;
  /** From 1. */
  page: number;
  size: number;
  query: string;
  prescription_id?: Id;
}

export async function get_field_value({
  field_id,
  language_code,
  ...search
}: Search & { field_id: Id; language_code: string }) {
  const { service_id, country_code, size, page, prescription_id } = search;
  // Only empty search words become undefined. An empty country_code is handed to `query` as it is.
  const asked = query({
    service_id,
    language_code,
    country_code,
    size,
    page,
    query: search.query || undefined,
    prescription_id,
  });
  const values = path`/prescription/user-prescription/field/${field_id}/value`;
  return pageOf(fieldValue, 'id', await call(values + asked), size);
}

/**
 * Enters the value under the field only. No prescription is named here, so putting it on one takes
 * add_prescription_field_value with the id that comes back.
 */
export const create_field_value = async (field_id: Id, value: { name: string }) =>
  created(await post(path`/prescription/user-prescription/field/${field_id}/value`, value));

/**
 * Here `id` is the prescription's, and the one inside `field_value` is the value's. Notes must be
 * given, as null when there are none.
 */
export const add_prescription_field_value = (
  id: Id,
  field_value: { id: Id; notes: string | null },
) => post(path`/prescription/user-prescription/${id}/field/value`, { field_value });

/**
 * The path names only the prescription, so the value to take out goes in the body of the DELETE.
 */
export const delete_prescription_field_value = (id: Id, field_value_id: Id) =>
  call(path`/prescription/user-prescription/${id}/field/value`, {
    method: 'DELETE',
    body: { field_value_id },
  });

export async function get_medicine_list(search: Search) {
  const { service_id, country_code, page, size, prescription_id } = search;
  const asked = query({
    service_id,
    country_code,
    page,
    size,
    query: search.query || undefined,
    prescription_id,
  });
  return pageOf(catalogueMedicine, 'id', await call(`/prescription/medicine${asked}`), size);
}

export const get_medicine = async (id: Id) =>
  catalogueMedicine(await call(path`/prescription/medicine/${id}`));

/**
 * Blank parts are left out of the form instead of being sent empty: a medicine with nothing but a
 * name gives a form with one entry.
 */
export async function createMedicine({ name, salt, manufacturedBy, dosageType }: OwnMedicine) {
  const form = new FormData();
  form.append('name', name);
  if (salt) form.append('salt', salt);
  if (manufacturedBy) form.append('manufactured_by', manufacturedBy);
  if (dosageType) form.append('dosage_type', dosageType);
  return created(await post('/prescription/create-medicine', form));
}

export const get_medicine_params = async (id: Id) =>
  medicineParams(await call(path`/prescription/user-prescription/${id}/medicine-params`));

export const add_prescription_medicine = (id: Id, medicine: NewMedicine) =>
  post(path`/prescription/user-prescription/${id}/medicine`, medicine);

/**
 * Takes the id of a medicine as it stands in a prescription, where get_medicine takes the one from
 * the catalogue. The two must not be mixed up.
 */
export const get_prescription_medicine = async (id: Id) =>
  prescribedMedicine(await call(path`/prescription/user-prescription/medicine/${id}`));

/**
 * Needs the same kind of id as get_prescription_medicine, which is why no prescription is named.
 */
export const delete_prescription_medicine = (id: Id) =>
  call(path`/prescription/user-prescription/medicine/${id}`, { method: 'DELETE' });

/**
 * Sends no content of its own: what is submitted is what earlier calls have stored, so changes
 * still on their way have to arrive first.
 */
export const submit_prescription = (id: Id) =>
  post(path`/prescription/user-prescription/${id}/submit`);

/**
 * Where the reader yields nothing the url is empty, so callers can count on an object. A call that
 * fails still rejects.
 */
export const get_signature = async () =>
  signatureInfo.read(await call('/prescription/signature')) ?? { url: '' };

/** Takes the drawing as an image data URL. */
export const uploadSignature = (signature: string) =>
  post('/prescription/signature/upload', { signature });
