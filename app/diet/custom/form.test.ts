/*
 * Checks which field a step of the form still asks for, and how typed figures are turned into what
 * is sent.
 */
import { emptyForm, lackOf, sentForm } from './form';

// A typed '0' counts as given, while the number 0 of emptyForm does not. The weight must come to
// at least 1, so '0,5' is still lacking.
test.each([
  [1, { name: ' a ' }, 'Please Enter Name'],
  [1, { name: 'Pho' }, undefined],
  [2, { fiber: '2' }, 'Please Enter Calories'],
  [2, { calories: '', fiber: '2' }, 'Please Enter Calories'],
  [2, { calories: '0' }, 'Please Enter nutrients'],
  [2, { calories: '250', fat: '' }, 'Please Enter nutrients'],
  [2, { calories: '0', fiber: '0' }, undefined],
  [3, { serving: '1', weight: '200' }, 'Please Enter Servings'],
  [3, { serving: '1 Plate' }, 'Please Enter Weight'],
  [3, { serving: '1 Plate', weight: '0,5' }, 'Please Enter Weight'],
  [3, { serving: '1 Plate', weight: '1' }, undefined],
])('step %i with %o lacks %s', (step, typed, lack) => {
  expect(lackOf(step, { ...emptyForm(), ...typed })?.text).toBe(lack);
});

test('figures are sent with the digits and the point that the server knows, an erased one as none', () => {
  const food = { ...emptyForm('Pho'), calories: '२५०', fat: '', protein: '٧', weight: '120,5' };
  // Carbs were never typed and fat was erased: both go as the number 0, the others as strings.
  expect(sentForm(food)).toMatchObject({
    ...{ calories: '250', fat: 0, protein: '7', carbs: 0, weight: '120.5' },
  });
});
