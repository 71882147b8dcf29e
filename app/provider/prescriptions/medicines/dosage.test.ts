/*
 * Checks how strictly typed amounts and durations are read, and that `readMedicine` names only the
 * first problem of a form. The form cases start from one valid form and override single fields of
 * it.
 */
import { ADD_MEDICINE } from '../texts';
import { type MedicineForm, readAmount, readDuration, readMedicine } from './dosage';

// "0,125" passes where "1,000" does not, because only a number that starts with 1 to 9 can be a
// thousand.
test.each([
  ['0.5', 0.5, undefined],
  ['0,5', 0.5, undefined],
  ['0,125', 0.125, undefined],
  ['0', 0, 0],
  [' 14 ', 14, 14],
  ['10-14', undefined, undefined],
  ['2 tablets', undefined, undefined],
  ['1.2.3', undefined, undefined],
  ['1,000', undefined, undefined],
  ['2.500', undefined, undefined],
  ['١,٠٠٠', undefined, undefined],
  ['', undefined, undefined],
])('%p is the amount %p and the duration %p', (text, amount, duration) => {
  expect(readAmount(text)).toBe(amount);
  expect(readDuration(text)).toBe(duration);
});

/**
 * Valid at its edges: a duration of 0 counts as given, and 200 characters are the longest notes.
 */
const whole: MedicineForm = {
  dosage: [{ amount: 1, time_id: 1, event_id: 1 }],
  duration: '0',
  duration_type: 'week',
  notes: 'x'.repeat(200),
};

// The first three rows break a later field as well, which pins the order of the checks.
test.each<[keyof MedicineForm, string, Partial<MedicineForm>]>([
  ['duration', 'Please enter duration', { duration: '1,5', duration_type: '', dosage: [] }],
  ['duration_type', 'Please select duration type', { duration_type: '', dosage: [] }],
  ['dosage', 'Please add dosage', { dosage: [], notes: 'x'.repeat(201) }],
  ['notes', "notes character can't be more than 200", { notes: 'x'.repeat(201) }],
])('the first problem is the %s: %p', (field, text, change) => {
  expect(readMedicine({ ...whole, ...change }, ADD_MEDICINE)).toEqual({ problem: { field, text } });
});

test('a whole form is sent as it was meant, without the blanks of a keyboard', () => {
  const { notes } = whole;
  // The added blank makes 201 characters, which would be refused if the length were taken before
  // trimming.
  const { wish } = readMedicine({ ...whole, notes: `${notes} ` }, ADD_MEDICINE);
  expect(wish).toEqual({ ...whole, duration: 0, notes });
});
