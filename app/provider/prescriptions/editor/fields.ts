import type { ClinicalField, CustomField, Prescription } from '../records';

/** These fields are one text on the prescription; all others have values of the catalogue. */
const CUSTOM_FIELD_NAMES: Record<string, CustomField> = {
  'chief complaints': 'complaint',
  'medical history': 'medical_history',
  allergies: 'allergies',
};

/** Which text of the prescription the field is; nothing for one of the catalogue. */
export const customFieldOf = ({ original_name }: ClinicalField): CustomField | undefined =>
  Object.entries(CUSTOM_FIELD_NAMES).find(([name]) => name === original_name.toLowerCase())?.[1];

export const splitValues = (text: string | null): string[] => [
  ...new Set(
    (text ?? '')
      .trim()
      .split(/\s*,\s*/)
      .filter(Boolean),
  ),
];

export const joinValues = (values: string[]): string | null => values.join(',') || null;

/** What is missing before a prescription can be issued; the signature comes after this. */
export function missingIn({ complaint, medicine }: Prescription): string | undefined {
  if (splitValues(complaint).length === 0) return 'Please add Chief complaint';
  if (medicine.length === 0) return 'Please add medicine';
  return undefined;
}
