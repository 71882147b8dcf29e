/*
 * Runs stored answers through `processInsuranceRecord` and `answersOfNote` and compares the result
 * with what a form should open with. Small builders put one answer under id 7 into a record,
 * either among `extras` or among `fields`, and the tables pair such an answer with the entry
 * expected for it. The test between the two tables gives one id both kinds of answer to see which
 * of them wins.
 */
import { type InsuranceRecord, insuranceRecord, submittedNote } from '../ehrRecords';
import { answersOfNote, processInsuranceRecord } from './stored';

const record = (part: Partial<InsuranceRecord>) => insuranceRecord(part);
/**
 * Puts the answer among the values, where its type is called `fieldType`. `option` puts it among
 * the options, where the same thing is called `type`.
 */
const extra = (fieldType: string, value: unknown) =>
  record({ extras: [{ id: 7, fieldType, value }] });
const option = (type: string, value: unknown) => record({ fields: [{ id: 7, type, value }] });

const card = { name: 'card.pdf', type: 'application/pdf', size: 2048, downloadUrl: 's3://card' };
const storedCard = {
  fileName: 'card.pdf',
  fileType: 'application/pdf',
  fileSize: 2048,
  downloadUrl: 's3://card',
};
/**
 * The other naming of a file's facts, with `download_url` for the address. Both namings have to
 * open as the same `card`.
 */
const cardInRecord = { ...card, downloadUrl: undefined, download_url: 's3://card' };

test.each([
  ['text', extra('TextField', ' A-12 '), { value: ' A-12 ' }],
  ['a number in a text field', extra('TextField', 0), { value: '0' }],
  ['an emptied text', extra('TextArea', ''), { value: '' }],
  ['a tick as text', extra('Checkbox', 'True'), { value: true }],
  ['a box without its tick', extra('Checkbox', 'no'), { value: false }],
  ['options as digits', extra('MultiSelect', ['3', 1]), { optionId: [3, 1] }],
  ['one option of several', extra('MultiSelect', '3'), { optionId: [3] }],
  ['a choice among the values', extra('Select', '2'), { optionId: [2] }],
  ['a choice', option('Select', '2'), { optionId: [2] }],
  ['ids that are no digits', option('MultiSelect', ['gold', '2b']), { optionId: ['gold', '2b'] }],
  [
    'a list of files as text',
    extra('FileUpload', JSON.stringify([storedCard])),
    { fileInfo: [card] },
  ],
  ['one file as text', extra('FileUpload', JSON.stringify(cardInRecord)), { fileInfo: [card] }],
  ['one file as it is', extra('FileUpload', cardInRecord), { fileInfo: [card] }],
  ['no file at all', extra('FileUpload', 'card.pdf'), { fileInfo: [] }],
])('an insurance record opens with %s', (_, stored, answer) => {
  // The type is read from whichever list the row has filled, so a row need not repeat it. Object
  // keys are text, hence '7' for the id 7.
  expect(processInsuranceRecord(stored)['7']).toEqual({
    id: 7,
    type: (stored.extras[0]?.fieldType ?? stored.fields[0]?.type) as string,
    ...answer,
  });
});

test('an option beats the same answer as a value, but nothing beats no answer', () => {
  const extras = [{ id: 7, fieldType: 'MultiSelect', value: [1, 2] }];
  const opened = (value: unknown) =>
    processInsuranceRecord(record({ extras, fields: [{ id: 7, type: 'MultiSelect', value }] }))[
      '7'
    ];
  // Options come after values in `byId`, and a later entry replaces an earlier one with the same
  // id: [3] stands, not [1, 2].
  expect(opened(['3'])?.optionId).toEqual([3]);
  // None of these makes an option entry, so there is nothing to replace the value's [1, 2].
  for (const nothing of [null, undefined, '']) expect(opened(nothing)?.optionId).toEqual([1, 2]);
  expect(processInsuranceRecord(extra('TextField', null))).toEqual({});
});

test.each([
  ['TextField', 'Slept well', { value: 'Slept well' }],
  ['Rating', 4, { value: 4 }],
  ['DateField', '2024-03-05T00:00:00.000Z', { value: '2024-03-05T00:00:00.000Z' }],
  ['Select', { id: 4, label: 'Calm' }, { optionId: [4] }],
  [
    'MultiSelect',
    [
      { id: 2, label: 'Sleep' },
      { id: 1, label: 'Work' },
    ],
    { optionId: [2, 1] },
  ],
  ['Checkbox', 'true', { value: true }],
  ['Checkbox', 'false', { value: false }],
  ['Checkbox', false, { value: false }],
  ['Checkbox', { odd: 1 }, undefined],
  ['FileUpload', storedCard, { fileInfo: [card] }],
  ['FileUpload', [storedCard, null], { fileInfo: [card] }],
  ['TextArea', null, undefined],
])('a note opens with its %s %j', (type, value, answer) => {
  const note = submittedNote({ fields: [{ id: 7, label: 'Field', type, value }] });
  // `answer &&` leaves undefined where the note should have no entry at all, as for a tick that is
  // an object or a text that is null.
  expect(answersOfNote(note)['7']).toEqual(answer && { id: 7, type, ...answer });
});
