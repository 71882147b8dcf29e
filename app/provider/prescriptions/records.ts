import type { Newest } from '../../core/http/saveOver';
import { flag, id, list, maybe, number, oneOf, type Read, record, text } from '../../core/kinds';
import type { Id } from '../../core/store';

/** The fields that are one text on the prescription, and those of the server's catalogue. */
const clinicalField = record({
  id,
  /** In the prescription's language. */
  name: text,
  /** In English, whatever the language. */
  original_name: text,
});
export type ClinicalField = Read<typeof clinicalField>;

export const fieldValue = record({ id, name: text, notes: text });
export type FieldValue = Read<typeof fieldValue>;

/** What a medicine is called on its package. Own medicines have little more than a name. */
const nameFields = {
  product_name: text,
  drug_name: text,
  strength: text,
  strength_unit: text,
  dosage_type: text,
};
/** One without a name stays in sight, so that the expert can take it out: it would be issued, too. */
const medicineName = record(nameFields);
export type MedicineName = Read<typeof medicineName>;

export const catalogueMedicine = record({ ...nameFields, id, manufacture_name: text });
export type CatalogueMedicine = Read<typeof catalogueMedicine>;

const basics = {
  dob: text,
  gender: text,
  weight: maybe(number),
  weight_unit: maybe(oneOf('kilogram', 'pound')),
};
export const prescriptionPatient = record({
  ...basics,
  user: record({ name: text, img: text }),
  height: maybe(number),
  height_unit: maybe(oneOf('centimeter', 'feet')),
  blood_group: text,
  country_code: text,
  country: record({ name: text }),
});
export type PrescriptionPatient = Read<typeof prescriptionPatient>;

/** What the patient screen can change. */
export type PatientChanges = Partial<
  Pick<
    PrescriptionPatient,
    | 'dob'
    | 'gender'
    | 'weight'
    | 'weight_unit'
    | 'height'
    | 'height_unit'
    | 'blood_group'
    | 'country_code'
  >
>;

export const wholePrescription = record({
  id,
  language_code: text,
  service_id: number,
  /** Several values as one text, with "," between them. */
  complaint: text,
  medical_history: text,
  allergies: text,
  field: list(record({ id, values: list(fieldValue, 'id') }), 'id'),
  medicine: list(record({ id, medicine: medicineName }), 'id'),
  patient: prescriptionPatient,
});
export type Prescription = Read<typeof wholePrescription>;

export type CustomField = 'complaint' | 'medical_history' | 'allergies';

export type PrescriptionChanges = { language_code?: string } & {
  [Field in CustomField]?: Newest<string | null>;
};

export const prescriptionSummary = record({
  id,
  completed: flag,
  /** The document of a completed one. */
  link: text,
  complaint: text,
  patient: record({ ...basics, user_name: text, user_img: text }),
  provider: record({ name: text }),
  service: record({ service_name: text }),
});
export type PrescriptionSummary = Read<typeof prescriptionSummary>;

export const prescriptionParams = record({
  fields: list(clinicalField, 'id'),
  languages: list(record({ name: text, code: text }), 'code'),
});
export type PrescriptionParams = Read<typeof prescriptionParams>;

export const patientParams = record({
  blood_groups: list(text),
  countries: list(record({ name: text, short_code: text }), 'short_code'),
});
export type PatientParams = Read<typeof patientParams>;

const named = record({ id, name: text });
export type Named = Read<typeof named>;
/** When a dose is taken. */
export const medicineParams = record({
  times: list(named, 'id'),
  events: list(named, 'id'),
});
export type MedicineParams = Read<typeof medicineParams>;

export type DurationType = 'day' | 'week' | 'month';

export interface DosageRow {
  amount: number;
  time_id: Id;
  event_id: Id;
}

export interface NewMedicine {
  medicine_id: Id;
  dosage: DosageRow[];
  duration: number;
  duration_type: DurationType;
  notes?: string;
}

/** A dose that cannot be read must not pass for another one, so its figures have no stand-ins. */
export const prescribedMedicine = record({
  medicine: medicineName,
  dosage: list(
    record({
      amount: maybe(number),
      time: record({ name: text }),
      event: record({ name: text }),
    }),
  ),
  duration: maybe(number),
  /** The server may know longer ones than can be chosen here. */
  duration_type: text,
  notes: text,
});
export type PrescribedMedicine = Read<typeof prescribedMedicine>;

export interface OwnMedicine {
  name: string;
  salt: string;
  manufacturedBy: string;
  dosageType: string;
}

export const signatureInfo = record({ url: text });
export type SignatureInfo = Read<typeof signatureInfo>;
