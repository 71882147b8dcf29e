/*
 * Checks the rules for answers from the inside out: first how one press changes one answer, then
 * how a whole form is filled from saved answers or without them, and finally the order of search
 * results.
 */
import { preferenceForm, savedPreferences } from '../records';
import { type Answer, answersFrom, bodyOf, changed, findOptions, isAnswered } from './answers';

/**
 * `as const` keeps the type as the literal "multiple"; a plain string might not fit the parameter
 * of `changed`.
 */
const multiple = { type: 'multiple' } as const;
const single = { type: 'single' } as const;

// Each row holds a title, the arguments for `changed` (field, answer so far, what was pressed) and
// the answer expected.
test.each<[string, Parameters<typeof changed>, Answer]>([
  ['one answer takes the place of the other', [single, 'Male', 'Female'], 'Female'],
  ['no preference is an answer', [single, 'Male', null], null],
  ['a first choice begins the list', [multiple, null, 7], [7]],
  ['a further choice comes last', [multiple, [7], 3], [7, 3]],
  [
    'a second press takes it back, also where the saved value is a text',
    [multiple, ['7', 3], 7],
    [3],
  ],
  ['a choice ends "no preference"', [multiple, ['no preference'], 7], [7]],
  ['"no preference" ends all choices', [multiple, [7, 3], 'no preference'], ['no preference']],
])('%s', (_, change, answer) => {
  expect(changed(...change)).toEqual(answer);
});

/**
 * Shared by the two tests below, which only read it. Age has no options at all.
 */
const form = preferenceForm({
  fields: [
    { name: 'Specialization', type: 'multiple', options: [{ value: 'sleep-1', name: 'Sleep' }] },
    { name: 'Gender', type: 'single', options: [{ value: 'f', label: 'Female' }] },
    { name: 'Age', type: 'single', options: [] },
  ],
});

// Gender and Age count as answered though the body leaves them out. Language is in the body though
// this form has no such field.
test('without saved answers the usual ones stand, with the value as the server has it', () => {
  const answers = answersFrom(form, null);
  expect(bodyOf(answers)).toEqual({ Specialization: ['sleep-1'], Language: 'en' });
  expect(form.fields.every((field) => isAnswered(field, answers))).toBe(true);
});

// "Star sign" is dropped because the form has no such field. Age was never saved, so it stays
// open; once there are saved answers, the usual ones don't fill the gaps.
test('of saved answers those count that the form still asks for; no preference is one, none is none', () => {
  const saved = savedPreferences({
    preference: [
      { name: 'Specialization', value: [] },
      { name: 'Gender', value: null },
      { name: 'Star sign', value: 'Leo' },
    ],
  });
  const answers = answersFrom(form, saved);
  expect(answers).toEqual({ Specialization: [], Gender: null });
  expect(form.fields.map((field) => isAnswered(field, answers))).toEqual([false, true, false]);
});

// The space and the capitals in " MA" don't matter. Mali begins with it and moves to the front;
// the other three merely contain it and keep their order. An empty search leaves the list as it
// was.
test('a search finds first what begins with it', () => {
  const names = ['Oman', 'Mali', 'Romania', 'Germany'];
  const options = names.map((name) => ({ value: name, label: '', name }));
  expect(findOptions(options, ' MA').map(({ name }) => name)).toEqual([
    'Mali',
    'Oman',
    'Romania',
    'Germany',
  ]);
  expect(findOptions(options, '')).toEqual(options);
});
