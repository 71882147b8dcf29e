/*
 * Checks the small text helpers of the prescription: the names of medicines, values joined by
 * commas, what is still missing before issuing, and ages. The cases are mostly about empty, null
 * and partly filled input.
 */
import { ageOf } from './age';
import { joinValues, missingIn, splitValues } from './editor/fields';
import { contentOf, drugOf, strengthOf } from './names';
import { catalogueMedicine, type Prescription } from './records';

test.each([
  [
    { drug_name: 'Sertraline', strength: '50', strength_unit: 'mg', dosage_type: 'Tablet' },
    'Sertraline (50 mg) Tablet',
    '50mg',
    '(Sertraline)',
  ],
  [{ drug_name: null, strength: null, strength_unit: null, dosage_type: null }, '', '', ''],
  [
    { drug_name: '', strength: '5', strength_unit: null, dosage_type: 'syrup' },
    '(5) syrup',
    '5',
    '',
  ],
])('what a medicine lacks leaves no trace: %j', (pieces, content, strength, drug) => {
  // The record reader runs first and has to turn null into an empty text: `strengthOf` hands back
  // an empty strength just as it is.
  const medicine = catalogueMedicine({ product_name: 'Own', ...pieces });
  expect([contentOf(medicine), strengthOf(medicine), drugOf(medicine)]).toEqual([
    content,
    strength,
    drug,
  ]);
});

// Blank pieces between commas are dropped, and an empty list is joined to null, not to an empty
// text.
test.each([
  [null, [], null],
  ['', [], null],
  [',Penicillin, ,Latex', ['Penicillin', 'Latex'], 'Penicillin,Latex'],
])('%p holds the values %p', (text, values, joined) => {
  expect(splitValues(text)).toEqual(values);
  expect(joinValues(values)).toBe(joined);
});

// A lone "," holds no value, so the complaint counts as missing; it is also reported before the
// medicines.
test.each([
  [',', [], 'Please add Chief complaint'],
  ['Headache', [], 'Please add medicine'],
  ['Headache', [{}], undefined],
])('with the complaint %p and the medicines %j it says %p', (complaint, medicine, problem) => {
  expect(missingIn({ complaint, medicine } as Prescription)).toBe(problem);
});

// The age goes up on the birthday itself: 35 on 16 April, 36 on the 17th.
test.each([
  ['2026-05-01T00:00:00.000Z', '2027-04-30', 0],
  ['1991-04-17T00:00:00.000Z', '2027-04-17', 36],
  ['1991-04-17T00:00:00.000Z', '2027-04-16', 35],
  ['', '2027-04-16', undefined],
] as const)('who was born on %p is on %p %p years old', (dob, day, age) => {
  expect(ageOf(dob, day)).toBe(age);
});
