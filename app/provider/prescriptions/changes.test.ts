/*
 * Checks two decisions against a mocked api: whether prescribe takes a medicine as added although
 * the answer was lost, and whether issue submits after reading the prescription again. Each table
 * row alters what the server holds and states the outcome expected.
 */
import { ConnectivityError } from '../../core/http/errors';
import * as api from './api';
import { issue, prescribe } from './changes';
import { prescribedMedicine, wholePrescription } from './records';

jest.mock('./api');
const known = jest.mocked(api);
// The fake clock moves on with real time, so a timer that the tested code waits for still fires
// without being advanced by hand.
jest.useFakeTimers({ advanceTimers: true });

const one = (id: number, product_name: string) => ({ id, medicine: { product_name } });
const dose = (amount: number, time: string) => ({
  amount,
  time: { name: time },
  event: { name: 'after food' },
});

/**
 * Noon stands before night here, but after it in the form below. Both sides become sorted texts,
 * "1 noon after food" and "2 night after food", so the order of the doses must not matter.
 */
const sent = { duration: 5, duration_type: 'day', dosage: [dose(1, 'noon'), dose(2, 'night')] };

test.each([
  ['passes', 'the same', { ...sent, notes: 'With water.' }],
  ['does not pass', 'another time', { ...sent, dosage: [dose(1, 'noon'), dose(2, 'morning')] }],
  ['does not pass', 'another length', { ...sent, duration: 50 }],
  ['does not pass', 'weeks', { ...sent, duration_type: 'week' }],
])('it %s for prescribed after a lost answer when there is %s', async (verdict, _, stored) => {
  known.add_prescription_medicine.mockRejectedValue(new ConnectivityError('No network'));
  known.get_prescription.mockResolvedValue(
    wholePrescription({ medicine: [one(1, 'Ibuflam'), one(2, 'Sertalin')] }),
  );
  // Medicine 1 has exactly the doses and length that are sought, but the name Ibuflam. If names
  // were not compared, it would be found in every row, and those that should not pass would.
  known.get_prescription_medicine.mockImplementation(async (id) =>
    prescribedMedicine(id === 1 ? sent : stored),
  );
  const answer = prescribe({
    prescription: 7,
    name: prescribedMedicine({ medicine: { product_name: 'Sertalin' } }).medicine,
    medicine: { medicine_id: 3, dosage: [], duration: 5, duration_type: 'day' },
    doses: [
      { amount: 2, time: 'night', event: 'after food' },
      { amount: 1, time: 'noon', event: 'after food' },
    ],
    before: [],
  });
  // With a match it is enough that the promise resolves; without one, the message of the lost
  // answer must reach the caller.
  await (verdict === 'passes' ? answer : expect(answer).rejects.toThrow('No network'));
});

const seen = {
  complaint: 'Headache',
  allergies: 'Penicillin',
  field: [{ id: 4, values: [{ id: 40, notes: 'Since March' }] }],
  medicine: [one(1, 'Ibuflam'), one(2, 'Sertalin')],
  patient: { weight: 64, user: { img: '/picture?signed=1' } },
};
/**
 * None of this changes what is prescribed: wordsOf sorts medicines by id, flattens fields to their
 * values, so that an empty field vanishes, and leaves out the user with the picture.
 */
const rearranged = {
  medicine: [...seen.medicine].reverse(),
  field: [{ id: 3, values: [] }, ...seen.field],
  patient: { weight: 64, user: { img: '/picture?signed=2' } },
};

test.each([
  [1, 'is in another order', rearranged],
  [0, 'has lost an allergy', { allergies: null }],
  [0, 'has got a medicine', { medicine: [...seen.medicine, one(3, 'Ibuflam')] }],
  [0, 'has other notes', { field: [{ id: 4, values: [{ id: 40, notes: '' }] }] }],
])('it is issued %i times when it %s since it was read', async (times, _, change) => {
  // Calls are counted per row; carried over, the 1 of the first row would spoil the 0 of the next.
  known.submit_prescription.mockReset();
  known.get_prescription.mockResolvedValue(wholePrescription({ ...seen, ...change }));
  // A refusal throws, and here only the number of submissions counts.
  await issue(7, wholePrescription(seen)).catch(() => {});
  expect(known.submit_prescription).toHaveBeenCalledTimes(times);
});
