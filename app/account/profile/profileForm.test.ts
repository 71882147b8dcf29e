/*
 * Checks the way from stored profile data to form values and from changed values to the update
 * that is sent. profileUser builds a whole user from the few fields a case gives. The tests that
 * deal with days move to Los Angeles, where a day read in local time would slip.
 */
import { moveTo } from '../../../jest/timeZone';
import { type ProfileUpdate, profileUser } from './api';
import { formOf, initialsOf, type ProfileForm, phoneOf, updateOf } from './profileForm';

// The first and the last word count, so the middle names drop out. An emoji is one sign though it
// takes two UTF-16 units, and a blank name gives DU.
test.each([
  ['Ana', 'A'],
  ['ana maria de souza', 'AS'],
  [' Ana  Souza ', 'AS'],
  ['😀 Ana', '😀A'],
  ['', 'DU'],
  ['   ', 'DU'],
])('%j has the initials %s', (name, initials) => {
  expect(initialsOf(name)).toBe(initials);
});

// The form keeps the number as it was stored, blanks and leading 0 included; phoneOf is what
// removes them.
test.each([
  // How it is stored, how it is split, whose flag it shows, and how the server knows it.
  ['+44 7911123456', '+44', '7911123456', 'GB', '+44 7911123456'],
  ['+44 7911 123456', '+44', '7911 123456', 'GB', '+44 7911123456'],
  ['+44 07911123456', '+44', '07911123456', 'GB', '+44 7911123456'],
  ['+447911123456', '+44', '7911123456', 'GB', '+44 7911123456'],
  ['+1 2025550101', '+1', '2025550101', 'US', '+1 2025550101'],
  // No such number exists: the first country of the list that has the dial code.
  ['+1 5550', '+1', '5550', 'CA', '+1 5550'],
  ['5550101', '', '5550101', 'US', '5550101'],
])('the number stored as %s', (phone, dialCode, value, country, known) => {
  const form = formOf(profileUser({ phone }));
  expect(form.phone).toEqual({ dialCode, value });
  expect(form.phoneCountry).toBe(country);
  expect(phoneOf(form)).toBe(known);
});

// Noon UTC is still the same morning in Los Angeles. Emptied fields are left out of the update,
// not sent as blanks.
test.each<[string, Partial<ProfileForm>, ProfileUpdate]>([
  ['a name with blanks round it', { name: ' Asha Rao ' }, { name: 'Asha Rao' }],
  ['another day', { birthDate: '1990-05-06' }, { birthDate: '1990-05-06T12:00:00.000Z' }],
  ['another country', { country_code: 'NP' }, { countryCode: 'NP' }],
  ['fields that were emptied', { gender: '', birthDate: undefined, timezone: '' }, {}],
  ['what goes its own way', { phone: { dialCode: '+91', value: '98765' }, img: 'file:/me' }, {}],
])('%s is sent as it should be, west of Greenwich too', (_, typed, update) => {
  moveTo('America/Los_Angeles');
  expect(updateOf(typed)).toEqual(update);
});

test('the stored day and zone are no change when they are picked again', () => {
  moveTo('America/Los_Angeles');
  // This midnight is 17:00 on 4 May in Los Angeles, yet the form must show 5 May. The zone's older
  // name has to become the current one.
  const stored = { birth_date: '1990-05-05T00:00:00.000Z', timezone: 'Asia/Calcutta' };
  expect(formOf(profileUser(stored))).toMatchObject({
    birthDate: '1990-05-05',
    timezone: 'Asia/Kolkata',
  });
});
