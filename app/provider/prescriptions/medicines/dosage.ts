import { latinDigits, readNumber } from '../../../core/numbers';
import type { Id } from '../../../core/store';
import type { Problem } from '../../../ui/useCheck';
import type { DosageRow, DurationType, NewMedicine } from '../records';
import type { AddMedicineTexts } from '../texts';

// A wrong dose must not be entered by accident: whatever can be read in two ways counts as missing.

/** "1,000" is one here and a thousand there. Nobody needs a thousandth of more than a whole. */
const IS_AMBIGUOUS = /^[1-9]\d*[.,٫]\d{3}$/;

/** The amount of a dose: half a tablet is "0.5" or "0,5". */
export const readAmount = (text: string): number | undefined =>
  IS_AMBIGUOUS.test(latinDigits(text.trim())) ? undefined : readNumber(text);

/** Whole days, weeks or months; "10-14" is no such number. */
export const readDuration = (text: string): number | undefined =>
  /[.,٫]/.test(text) ? undefined : readNumber(text);

/** The first thing that is missing or wrong in a form, in place of what it gives. */
const lacks = <Field extends string>(field: Field, text: string) => ({ problem: { field, text } });

export interface DoseForm {
  amount: string;
  time_id: Id;
  event_id: Id;
}

export function readDose(
  { amount: typed, time_id, event_id }: DoseForm,
  texts: AddMedicineTexts,
): { dose?: DosageRow; problem?: Problem<keyof DoseForm> } {
  const amount = readAmount(typed);
  if (amount === undefined) return lacks('amount', texts.please_enter_amount);
  if (time_id === '') return lacks('time_id', texts.please_select_time);
  if (event_id === '') return lacks('event_id', texts.please_select_event);
  return { dose: { amount, time_id, event_id } };
}

export interface MedicineForm {
  dosage: DosageRow[];
  duration: string;
  duration_type: DurationType | '';
  notes?: string;
}

const LONGEST_NOTES = 200;

export function readMedicine(
  { dosage, duration: typed, duration_type, notes: written }: MedicineForm,
  texts: AddMedicineTexts,
): { wish?: Omit<NewMedicine, 'medicine_id'>; problem?: Problem<keyof MedicineForm> } {
  const duration = readDuration(typed);
  // Keyboards add blanks.
  const notes = written?.trim();
  if (duration === undefined) return lacks('duration', texts.please_enter_duration);
  if (!duration_type) return lacks('duration_type', texts.please_select_duration_type);
  if (dosage.length === 0) return lacks('dosage', texts.please_add_dosage);
  if (notes && notes.length > LONGEST_NOTES) return lacks('notes', texts['notes-character-limit']);
  return { wish: { dosage, duration, duration_type, notes } };
}
