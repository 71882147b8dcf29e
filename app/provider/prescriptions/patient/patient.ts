import { type Day, noonUtc, storedDay } from '../../../core/dates/day';
import { readNumber } from '../../../core/numbers';
import type { PatientChanges, PrescriptionPatient } from '../records';

export interface PatientForm {
  dob?: Day;
  gender: string;
  blood_group: string;
  country_code: string;
  weight: string;
  weight_unit: 'kilogram' | 'pound';
  height: string;
  height_unit: 'centimeter' | 'feet';
}

export const formOf = (patient: PrescriptionPatient): PatientForm => ({
  dob: storedDay(patient.dob),
  gender: patient.gender,
  blood_group: patient.blood_group,
  country_code: patient.country_code,
  weight: String(patient.weight ?? ''),
  weight_unit: patient.weight_unit || 'kilogram',
  height: String(patient.height ?? ''),
  height_unit: patient.height_unit || 'centimeter',
});

const CHOICES = ['gender', 'blood_group', 'country_code'] as const;
const MEASURES = [
  ['weight', 'weight_unit'],
  ['height', 'height_unit'],
] as const;

/** A height typed as 5'7" is no number: to store the 5 alone would make a child of the client. */
export const isUnread = (measure: string): boolean =>
  measure.trim() !== '' && readNumber(measure) === undefined;

/** What the server is to store. It keeps whatever the form leaves empty. */
export function changesIn(form: PatientForm, patient: PrescriptionPatient): PatientChanges {
  const changes: PatientChanges = {};
  if (form.dob && form.dob !== storedDay(patient.dob)) changes.dob = noonUtc(form.dob);
  for (const name of CHOICES) {
    if (form[name] && form[name] !== patient[name]) changes[name] = form[name];
  }
  for (const [name, unit] of MEASURES) {
    const typed = readNumber(form[name]);
    // The unit alone would make 171 feet of the 171 centimetres that stay.
    if (typed === undefined && patient[name]) continue;
    if (typed !== undefined && typed !== patient[name]) changes[name] = typed;
    if (form[unit] !== patient[unit]) Object.assign(changes, { [unit]: form[unit] });
  }
  return changes;
}
