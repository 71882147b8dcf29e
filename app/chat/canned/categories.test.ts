/*
 * Checks the order of the categories and which messages count as leading somewhere.
 */
import type { CannedResponse } from './api';
import { groupCanned, linkOf } from './categories';

/**
 * The responses share one id and name, as neither function under test reads them.
 */
const aResponse = (category: string, message = '') =>
  ({ id: 1, name: '', category, message }) as CannedResponse;

test('categories keep the order in which they first occur, with "Others" at the end', () => {
  // The arrow keeps the index that map passes along from becoming the message.
  const groups = groupCanned(['Others', 'Tools', 'Others', 'Exercises'].map((c) => aResponse(c)));
  expect(groups.map(({ category, entries }) => [category, entries.length])).toEqual([
    ['Tools', 1],
    ['Exercises', 1],
    ['Others', 2],
  ]);
});

test.each([
  ['plain text', undefined],
  ['[{"type":"text","text":"Hello"}]', undefined],
  ['[{},{"type":"link","url":"https://a.example"}]', { type: 'link', url: 'https://a.example' }],
])('%s leads to %j', (message, link) => {
  expect(linkOf(aResponse('Tools', message))).toEqual(link);
});
