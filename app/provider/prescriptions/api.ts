import { call, post } from '../../core/http/call';
import { listOf } from '../../core/http/listOf';
import type { Page } from '../../core/http/pages';
import { path, query } from '../../core/http/path';
import { whole } from '../../core/http/whole';
import type {
  CatalogueMedicine,
  FieldValue,
  MedicineParams,
  NewMedicine,
  OwnMedicine,
  PatientChanges,
  PatientParams,
  PrescribedMedicine,
  Prescription,
  PrescriptionChanges,
  PrescriptionParams,
  PrescriptionPatient,
  PrescriptionSummary,
  SignatureInfo,
} from './records';

type Sent<Record> = { [Name in keyof Record]?: Record[Name] | null } | null;

/** Stays in sight, so that the expert can take it out: it would be issued with the rest. */
const NAMELESS = { product_name: '' };

const ALL = '/prescription/user-prescription';

const pageOf = <Row extends { id: number }>(list: Row[] | null, size: number): Page<Row> => ({
  rows: listOf(list, 'id'),
  isLast: (list?.length ?? 0) < size,
});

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
  const given = {
    page: page || undefined,
    size: size || undefined,
    service_id: service_id || undefined,
    user_id: user_id || undefined,
    provider_id: provider_id || undefined,
  };
  return pageOf(await call<PrescriptionSummary[]>(ALL + query(given)), size);
}

export const create_prescription = async (user_id: number, service_id: number | undefined) =>
  whole(await post<{ id: number }>(ALL, { user_id, service_id }));

export async function get_prescription(id: number): Promise<Prescription> {
  const answer = whole(await call<Prescription>(path`/prescription/user-prescription/${id}`));
  return {
    ...answer,
    field: listOf(answer.field, 'id').map((one) => ({ ...one, values: listOf(one.values, 'id') })),
    medicine: listOf(answer.medicine, 'id').map((one) => ({
      ...one,
      medicine: one.medicine ?? NAMELESS,
    })),
    patient: answer.patient ?? {},
  };
}

export const update_prescription = (id: number, changes: PrescriptionChanges) =>
  call(path`/prescription/user-prescription/${id}`, { method: 'PATCH', body: changes });

export async function get_prescription_params(language_code: string): Promise<PrescriptionParams> {
  const answer = await call<Sent<PrescriptionParams>>(`${ALL}/params${query({ language_code })}`);
  return {
    fields: listOf(answer?.fields, 'id'),
    languages: listOf(answer?.languages, 'code'),
  };
}

export const get_prescription_language_code = async (id: number) =>
  whole(await call<{ language_code: string }>(path`/prescription/${id}/language-code`));

export const get_translation = async (tokens: string[], language_code: string) =>
  (await post<Record<string, string>>('/prescription/translation', {
    tokens,
    language_code,
  })) ?? {};

export const get_prescription_patient = async (id: number) =>
  whole(await call<PrescriptionPatient>(path`/prescription/user-prescription/${id}/patient`));

export const update_prescription_patient = (id: number, changes: PatientChanges) =>
  call(path`/prescription/user-prescription/${id}/patient`, { method: 'PATCH', body: changes });

export async function get_patient_params(): Promise<PatientParams> {
  const answer = await call<Sent<PatientParams>>('/prescription/patient/params');
  return {
    blood_groups: listOf(answer?.blood_groups),
    countries: listOf(answer?.countries, 'short_code'),
  };
}

interface Search {
  service_id: number;
  /** Empty where the patient has no country. */
  country_code: string;
  /** From 1. */
  page: number;
  size: number;
  query: string;
  prescription_id?: number;
}

export async function get_field_value({
  field_id,
  language_code,
  ...search
}: Search & { field_id: number; language_code: string }) {
  const { service_id, country_code, size, page, prescription_id } = search;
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
  return pageOf(await call<FieldValue[]>(values + asked), size);
}

export const create_field_value = async (field_id: number, value: { name: string }) =>
  whole(
    await post<FieldValue>(path`/prescription/user-prescription/field/${field_id}/value`, value),
  );

export const add_prescription_field_value = (
  id: number,
  field_value: { id: number; notes: string | null },
) => post(path`/prescription/user-prescription/${id}/field/value`, { field_value });

export const delete_prescription_field_value = (id: number, field_value_id: number) =>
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
  return pageOf(await call<CatalogueMedicine[]>(`/prescription/medicine${asked}`), size);
}

export const get_medicine = async (id: number) =>
  whole(await call<CatalogueMedicine>(path`/prescription/medicine/${id}`));

export async function createMedicine({ name, salt, manufacturedBy, dosageType }: OwnMedicine) {
  const form = new FormData();
  form.append('name', name);
  if (salt) form.append('salt', salt);
  if (manufacturedBy) form.append('manufactured_by', manufacturedBy);
  if (dosageType) form.append('dosage_type', dosageType);
  return whole(await post<CatalogueMedicine>('/prescription/create-medicine', form));
}

export async function get_medicine_params(id: number): Promise<MedicineParams> {
  const answer = await call<Sent<MedicineParams>>(
    path`/prescription/user-prescription/${id}/medicine-params`,
  );
  return { times: listOf(answer?.times, 'id'), events: listOf(answer?.events, 'id') };
}

export const add_prescription_medicine = (id: number, medicine: NewMedicine) =>
  post(path`/prescription/user-prescription/${id}/medicine`, medicine);

export async function get_prescription_medicine(id: number): Promise<PrescribedMedicine> {
  const answer = whole(
    await call<PrescribedMedicine>(path`/prescription/user-prescription/medicine/${id}`),
  );
  return { ...answer, medicine: answer.medicine ?? NAMELESS, dosage: listOf(answer.dosage) };
}

export const delete_prescription_medicine = (id: number) =>
  call(path`/prescription/user-prescription/medicine/${id}`, { method: 'DELETE' });

export const submit_prescription = (id: number) =>
  post(path`/prescription/user-prescription/${id}/submit`);

export const get_signature = async (): Promise<SignatureInfo> =>
  (await call<SignatureInfo>('/prescription/signature')) ?? {};

/** Takes the drawing as an image data URL. */
export const uploadSignature = (signature: string) =>
  post('/prescription/signature/upload', { signature });
