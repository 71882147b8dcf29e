/*
 * Checks that `changesIn` sends only what differs from the stored record. Each case lays typed
 * values over the form made from that record.
 */
import { type PatientChanges, prescriptionPatient } from '../records';
import { changesIn, formOf, type PatientForm } from './patient';

const stored = prescriptionPatient({
  dob: '1991-04-17T00:00:00.000Z',
  gender: 'female',
  weight: 72,
  weight_unit: 'kilogram',
  height: 171,
  height_unit: 'centimeter',
  country_code: 'DE',
});

// An unreadable height holds back its unit, so feet are not sent for the stored 171. A new unit
// beside a readable 72 goes out alone.
test.each<[string, Partial<PatientForm>, PatientChanges]>([
  ['nothing', {}, {}],
  ['the same weight with decimals', { weight: '72.0' }, {}],
  ['decimals', { weight: '72,9', height: '5.7' }, { weight: 72.9, height: 5.7 }],
  ['what is not one number', { weight: 'about 70', height: `5'7"`, height_unit: 'feet' }, {}],
  ['what was emptied', { gender: '', country_code: '' }, {}],
  ['another unit', { weight_unit: 'pound' }, { weight_unit: 'pound' }],
  ['a birthday', { dob: '1991-04-18' }, { dob: '1991-04-18T12:00:00.000Z' }],
])('of %s is sent what has changed', (_, typed, changes) => {
  expect(changesIn({ ...formOf(stored), ...typed }, stored)).toEqual(changes);
});

// With no stored measure to misread, empty fields do not hold back their units.
test('a record without units gets those that the form shows', () => {
  const nobody = prescriptionPatient({});
  expect(changesIn(formOf(nobody), nobody)).toEqual({
    weight_unit: 'kilogram',
    height_unit: 'centimeter',
  });
});
