import type { Newest } from '../../core/http/saveOver';

/** The fields that are one text on the prescription, and those of the server's catalogue. */
export interface ClinicalField {
  id: number;
  /** In the prescription's language. */
  name: string;
  /** In English, whatever the language. */
  original_name: string;
}

export interface FieldValue {
  id: number;
  name: string;
  notes?: string | null;
}

/** What a medicine is called on its package. Own medicines have little more than a name. */
export interface MedicineName {
  product_name: string;
  drug_name?: string | null;
  strength?: string | number | null;
  strength_unit?: string | null;
  dosage_type?: string | null;
}

export interface CatalogueMedicine extends MedicineName {
  id: number;
  manufacture_name?: string | null;
}

export interface PrescriptionPatient {
  user?: { name?: string | null; img?: string | null } | null;
  dob?: string | null;
  gender?: string | null;
  weight?: number | null;
  weight_unit?: string | null;
  height?: number | null;
  height_unit?: string | null;
  blood_group?: string | null;
  country_code?: string | null;
  country?: { name: string } | null;
}

/** What the patient screen can change. */
export type PatientChanges = Partial<{
  dob: string;
  gender: string;
  weight: number;
  weight_unit: string;
  height: number;
  height_unit: string;
  blood_group: string;
  country_code: string;
}>;

export interface Prescription {
  id: number;
  language_code: string;
  service_id: number;
  /** Several values as one text, with "," between them. */
  complaint: string | null;
  medical_history: string | null;
  allergies: string | null;
  field: { id: number; values: FieldValue[] }[];
  medicine: { id: number; medicine: MedicineName }[];
  patient: PrescriptionPatient;
}

export type CustomField = 'complaint' | 'medical_history' | 'allergies';

export type PrescriptionChanges = { language_code?: string } & {
  [Field in CustomField]?: Newest<string | null>;
};

export interface PrescriptionSummary {
  id: number;
  completed: boolean;
  /** The document of a completed one. */
  link?: string | null;
  complaint?: string | null;
  patient?:
    | (Pick<PrescriptionPatient, 'dob' | 'gender' | 'weight' | 'weight_unit'> & {
        user_name?: string | null;
        user_img?: string | null;
      })
    | null;
  provider?: { name?: string | null } | null;
  service?: { service_name?: string | null } | null;
}

export interface PrescriptionParams {
  fields: ClinicalField[];
  languages: { name: string; code: string }[];
}

export interface PatientParams {
  blood_groups: string[];
  countries: { name: string; short_code: string }[];
}

export interface Named {
  id: number;
  name: string;
}
/** When a dose is taken. */
export interface MedicineParams {
  times: Named[];
  events: Named[];
}

export type DurationType = 'day' | 'week' | 'month';

export interface DosageRow {
  amount: number;
  time_id: number;
  event_id: number;
}

export interface NewMedicine {
  medicine_id: number;
  dosage: DosageRow[];
  duration: number;
  duration_type: DurationType;
  notes?: string;
}

export interface PrescribedMedicine {
  medicine: MedicineName;
  dosage: {
    amount: number;
    time?: { name: string } | null;
    event?: { name: string } | null;
  }[];
  duration: number;
  duration_type: string;
  notes?: string | null;
}

export interface OwnMedicine {
  name: string;
  salt: string;
  manufacturedBy: string;
  dosageType: string;
}

export interface SignatureInfo {
  url?: string | null;
}
