import type { MedicineName, PrescriptionPatient } from './records';

/** Own medicines lack most pieces: a missing one is written as nothing, without empty brackets. */
const inBrackets = (text: string) => text && `(${text})`;

export const strengthOf = ({ strength, strength_unit }: MedicineName, between = ''): string =>
  strength && [strength, strength_unit].filter(Boolean).join(between);

export const drugOf = ({ drug_name }: MedicineName): string => inBrackets(drug_name);

/** The small line under a product: "Sertraline (50 mg) Tablet". */
export const contentOf = (medicine: MedicineName): string =>
  [medicine.drug_name, inBrackets(strengthOf(medicine, ' ')), medicine.dosage_type]
    .filter(Boolean)
    .join(' ');

/** "64 KG"; nothing without a weight. */
export const weightOf = ({
  weight,
  weight_unit,
}: Pick<PrescriptionPatient, 'weight' | 'weight_unit'>): string =>
  weight ? `${weight} ${weight_unit === 'kilogram' ? 'KG' : 'LBS'}` : '';
