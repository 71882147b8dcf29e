import { ADD_MEDICINE } from '../texts';
import { type MedicineForm, readAmount, readDuration, wishIn } from './dosage';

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

const whole: MedicineForm = {
  dosage: [{ amount: 1, time_id: 1, event_id: 1 }],
  duration: '0',
  duration_type: 'week',
  notes: 'x'.repeat(200),
};

test.each<[string, Partial<MedicineForm>]>([
  ['Please enter duration', { duration: '1,5', duration_type: '', dosage: [] }],
  ['Please select duration type', { duration_type: '', dosage: [] }],
  ['Please add dosage', { dosage: [], notes: 'x'.repeat(201) }],
  ["notes character can't be more than 200", { notes: 'x'.repeat(201) }],
])('the first problem is %p', (problem, change) => {
  expect(wishIn({ ...whole, ...change }, ADD_MEDICINE)).toBe(problem);
});

test('a whole form is sent as it was meant, without the blanks of a keyboard', () => {
  const { notes } = whole;
  const wish = wishIn({ ...whole, notes: `${notes} ` }, ADD_MEDICINE);
  expect(wish).toEqual({ ...whole, duration: 0, notes });
});
