/*
 * Checks how pages of stored messages are joined into one history, newest first, and how a broken
 * answer is looked up in it. Odd ids belong to the user and even ones to the assistant.
 */
import { addPage, holdsAnswer } from './history';

/** Numbered by the minute in which it was said. */
const said = (id: number, message = `text ${id}`) => ({
  id,
  author: id % 2 ? 1 : 0,
  created_at: new Date(id * 60_000).toISOString(),
  message,
});
const page = (ids: number[], isLast = false) => ({ items: ids.map((id) => said(id)), isLast });
const ids = (history: ReturnType<typeof addPage>) => history.rows.map(({ id }) => id);

test('what was said since the first page does not show again among the older messages', () => {
  const first = addPage(undefined, page([9, 8, 7]));
  // Five more have pushed two that show already, and three of their own, into the second page.
  const second = addPage(first, page([12, 11, 10, 9, 8]));
  // The 7 is known already and falls away. The second page added no rows, yet it counts among the
  // three pages read.
  const third = addPage(second, page([7, 6, 5], true));
  expect([ids(second), ids(third)]).toEqual([
    [9, 8, 7],
    [9, 8, 7, 6, 5],
  ]);
  expect(third).toMatchObject({ pages: 3, isComplete: true });
});

test('the mark of a spoken conversation is no message', () => {
  const items = [said(3), said(2, 'voice_session_start'), said(1)];
  expect(ids(addPage(undefined, { items, isLast: true }))).toEqual([3, 1]);
});

// The question must be the user's newest message and have something newer before it in the list.
// Spaces at its ends do not matter.
test.each([
  ['both', [said(4, 'Sure'), said(3, 'Can I? ')], true],
  ['the question alone', [said(3, 'Can I?')], false],
  ['neither', [said(2, 'Good night'), said(1, 'Thank you')], false],
])('of a broken answer the server has %s', (_, items, isThere) => {
  expect(holdsAnswer(addPage(undefined, { items, isLast: true }), 'Can I?', 1)).toBe(isThere);
});
