/*
 * Checks what another try of `enterMedicine` and `beginPrescription` does once the API is mocked:
 * take what is already stored, or create something new. The returned id tells which it was, as
 * stored records have id 1 and created ones `NEW`.
 */
import * as api from './api';
import type { CatalogueMedicine, Prescription, PrescriptionSummary } from './records';
import { beginPrescription, enterMedicine } from './safely';

// Jest hoists this call above the imports, so `./safely` gets the mocked functions, too.
jest.mock('./api');
const known = jest.mocked(api);

/** What the server holds of a prescription with these medicines and diagnoses. */
const holding = (names: string[] = [], diagnoses: string[] = []) =>
  known.get_prescription.mockResolvedValue({
    patient: {},
    field: [{ id: 4, values: diagnoses.map((name, id) => ({ id, name })) }],
    medicine: names.map((product_name, id) => ({ id, medicine: { product_name } })),
  } as Partial<Prescription> as Prescription);

const NEW = 9;

// The stored tablet matches the form and is taken, id 1. A syrup differs in form, and a strength
// of 400 is something that the form cannot state, so both lead to `createMedicine` and id 9.
test.each<[string, Partial<CatalogueMedicine>, number]>([
  ['the same', {}, 1],
  ['one of another form', { dosage_type: 'syrup' }, NEW],
  ['one of a known strength', { strength: '400' }, NEW],
])('another try of entering a medicine finds %s', async (_, change, id) => {
  // Another try reads the prescription before it searches the catalogue, so even an empty one has
  // to be there.
  holding();
  const stored = { id: 1, product_name: 'Ibuflam', drug_name: null, dosage_type: 'tablet' };
  known.get_medicine_list.mockResolvedValue({ rows: [{ ...stored, ...change }], isLast: true });
  known.createMedicine.mockResolvedValue({ id: NEW, product_name: 'Ibuflam' });
  const form = { name: 'Ibuflam', salt: '', manufacturedBy: '', dosageType: 'tablet' };
  expect((await enterMedicine(7, form, true)).id).toBe(id);
});

// The listed prescription is neither completed nor has a complaint, so its contents decide: with
// one medicine or one diagnosis it is left alone, and id 9 is opened.
test.each<[string[], string[], number]>([
  [[], [], 1],
  [['Sertalin'], [], NEW],
  [[], ['Asthma'], NEW],
])(
  'another try, after one that may have begun a prescription with the medicines %j for %j, opens %i',
  async (medicines, diagnoses, id) => {
    holding(medicines, diagnoses);
    const begun = { id: 1, completed: false } as PrescriptionSummary;
    known.get_prescription_list.mockResolvedValue({ rows: [begun], isLast: true });
    known.create_prescription.mockResolvedValue({ id: NEW });
    expect((await beginPrescription(1, 1, true)).id).toBe(id);
  },
);
