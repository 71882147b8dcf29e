/*
 * Runs both checks of the partner's form over one complete record with at most one field changed,
 * at a moment when the phone's day and the UTC day differ.
 */
import { moveTo } from '../../../jest/timeZone';
import { isMissingDetails, problemOf } from './details';

const whole = {
  firstName: 'Maya',
  lastName: 'Rao',
  email: 'maya@example.com',
  mobileNumber: '2025550101',
  dateOfBirth: '1990-05-05',
};
const DATE = 'Please enter a valid date of birth';

beforeAll(() => {
  moveTo('Asia/Kolkata');
  // It is the 6th there, and still the 5th in UTC.
  jest.useFakeTimers({ now: Date.parse('2024-03-05T20:00Z') });
});

// "n/a" is text, so nothing counts as missing, yet it is refused as a date. 20:00 UTC is 01:30 on
// the 6th in Kolkata, so "2024-03-06" must pass.
test.each([
  ['a whole record', {}, false, undefined],
  ['a blank name', { lastName: ' ' }, true, 'Please fill all required fields'],
  ['no date', { dateOfBirth: '' }, true, DATE],
  ['a date that is none', { dateOfBirth: 'n/a' }, false, DATE],
  ['today', { dateOfBirth: '2024-03-06' }, false, undefined],
  ['tomorrow', { dateOfBirth: '2024-03-07' }, false, DATE],
])('%s', (_, change, isMissing, refusal) => {
  const details = { ...whole, ...change };
  expect(isMissingDetails(details)).toBe(isMissing);
  expect(problemOf(details)?.text).toBe(refusal);
});
