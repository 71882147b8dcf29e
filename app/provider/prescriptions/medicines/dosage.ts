import { latinDigits, readNumber } from '../../../core/numbers';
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

export interface MedicineForm {
  dosage: DosageRow[];
  duration: string;
  duration_type: DurationType | '';
  notes?: string;
}

const LONGEST_NOTES = 200;

/** What the form prescribes, or else what keeps it from being sent: the first thing that is missing or wrong. */
export function wishIn(
  { dosage, duration: typed, duration_type, notes: written }: MedicineForm,
  texts: AddMedicineTexts,
): Omit<NewMedicine, 'medicine_id'> | string {
  const duration = readDuration(typed);
  // Keyboards add blanks.
  const notes = written?.trim();
  if (duration === undefined) return texts.please_enter_duration;
  if (!duration_type) return texts.please_select_duration_type;
  if (dosage.length === 0) return texts.please_add_dosage;
  if (notes && notes.length > LONGEST_NOTES) return texts['notes-character-limit'];
  return { dosage, duration, duration_type, notes };
}
