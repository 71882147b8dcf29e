import { type Day, noonUtc, storedDay } from '../../../core/dates/day';
import type { PatientChanges, PrescriptionPatient } from '../records';

export interface PatientForm {
  dob?: Day;
  gender: string;
  blood_group: string;
  country_code: string;
  weight: string;
  weight_unit: string;
  height: string;
  height_unit: string;
}

export const formOf = (patient: PrescriptionPatient): PatientForm => ({
  dob: storedDay(patient.dob),
  gender: patient.gender ?? '',
  blood_group: patient.blood_group ?? '',
  country_code: patient.country_code ?? '',
  weight: String(patient.weight ?? ''),
  weight_unit: patient.weight_unit || 'kilogram',
  height: String(patient.height ?? ''),
  height_unit: patient.height_unit || 'centimeter',
});

const CHOICES = ['gender', 'blood_group', 'country_code', 'weight_unit', 'height_unit'] as const;
const MEASURES = ['weight', 'height'] as const;

/** What the server is to store. It keeps whatever the form leaves empty. */
export function changesIn(form: PatientForm, patient: PrescriptionPatient): PatientChanges {
  const changes: PatientChanges = {};
  if (form.dob && form.dob !== storedDay(patient.dob)) changes.dob = noonUtc(form.dob);
  for (const name of CHOICES) {
    if (form[name] && form[name] !== patient[name]) changes[name] = form[name];
  }
  for (const name of MEASURES) {
    const typed = Number.parseFloat(form[name].replace(',', '.'));
    // Whole numbers are stored.
    if (!Number.isNaN(typed) && typed !== patient[name]) changes[name] = Math.trunc(typed);
  }
  return changes;
}
