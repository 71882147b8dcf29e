/*
 * Runs `problemOf` over a table of changes to one acceptable client, each with the problem
 * expected or undefined. The rows pin the order of the rules, gaps before a future birth date and
 * that before the phone, as well as their limits. The zone is set behind UTC, where a birth date
 * read in local time would come out a day early.
 */
import { moveTo } from '../../../../jest/timeZone';
import type { EhrClient } from '../ehrRecords';
import { problemOf } from './clientChecks';

/**
 * Acceptable as it stands: `ada` passes as an email and `XX` as a country, since these need only
 * be filled. The phone has 12 digits.
 */
const client = {
  first_name: 'Ada',
  last_name: 'Ray',
  dob: '1990-05-01T00:00:00.000Z',
  email: 'ada',
  phone: '+49 (30) 1234-5678',
  gender: 'Other',
  country_code: 'XX',
  timezone: 'Europe/Berlin',
  preferred_language: 'en',
} as EhrClient;

const missing = (field: keyof EhrClient) => ({ field, text: 'Please fill all required fields' });
const FUTURE = { field: 'dob', text: 'Date of birth cannot be in the future' };
const PHONE = { field: 'phone', text: 'Please enter a valid phone number' };

// For phones, 10 and 13 digits pass while 9 and 14 fail. A birth date equal to today passes, the
// next day does not, and one that cannot be read counts as missing.
test.each<[object, object | undefined]>([
  [{}, undefined],
  [{ timezone: undefined, dob: '2090-01-01' }, missing('timezone')],
  [{ dob: '' }, missing('dob')],
  [{ dob: 'last spring', email: '' }, missing('dob')],
  [{ dob: '2024-03-05T00:00:00.000Z' }, undefined],
  [{ dob: '2024-03-06T00:00:00.000Z', phone: '1' }, FUTURE],
  [{ phone: '123 456 789' }, PHONE],
  [{ phone: '1234567890' }, undefined],
  [{ phone: '+12 34567890123' }, undefined],
  [{ phone: '12345678901234' }, PHONE],
])('a record with %j: %j', (change, problem) => {
  // Where the day of a midnight in Greenwich has not begun yet.
  moveTo('America/Los_Angeles');
  expect(problemOf({ ...client, ...change }, '2024-03-05')).toEqual(problem);
});
