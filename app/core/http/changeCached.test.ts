/*
 * Plays a read against a change to show that `changeCached` ends the older read, writes the new
 * value and asks again where it should. `heart` holds back the answers of its server, so a test
 * chooses whether the change or the answer comes first. The query cache is shared by the tests and
 * therefore emptied after each.
 */
import { QueryObserver } from '@tanstack/react-query';
import { changeCached } from './changeCached';
import { queryClient } from './queryClient';

afterEach(() => queryClient.clear());

/** A heart on a server that answers when it is told to. */
function heart() {
  let stored = 'white';
  const answers: (() => void)[] = [];
  // With an endless `staleTime`, data that is there is read again on return only if it was
  // invalidated.
  const query = {
    queryKey: ['heart'],
    staleTime: Number.POSITIVE_INFINITY,
    queryFn: () => {
      // Fixed when the read begins: a read from before the change brings `white`, however late it
      // is answered.
      const now = stored;
      return new Promise<string>((resolve) => {
        answers.push(() => resolve(now));
      });
    },
  };
  const answer = async () => {
    // `splice` empties the list, so `asked` counts the reads still without an answer.
    for (const tell of answers.splice(0)) tell();
    await new Promise(setImmediate);
  };
  const turnRed = (again?: 'ended') => {
    stored = 'red';
    void changeCached<string>(query, (known) => known && stored, again);
  };
  return { query, answer, turnRed, asked: () => answers.length };
}

test.each([
  { about: 'on show', isKnown: true, isShown: true },
  { about: 'on show, read for the first time', isKnown: false, isShown: true },
  { about: 'on a screen that was left', isKnown: true, isShown: false },
  { about: 'on a screen that was left before it was read', isKnown: false, isShown: false },
])('a read that began before a change does not take it back: $about', async (where) => {
  const { query, answer, turnRed } = heart();
  const screen = new QueryObserver(queryClient, query);
  let leave = screen.subscribe(() => {});
  if (where.isKnown) {
    await answer();
    void screen.refetch();
  }
  if (!where.isShown) leave();
  turnRed();
  // Delivers the `white` of the ended read, which must not replace `red`. On a screen that was
  // left, the new read starts with the next subscription.
  await answer();
  if (!where.isShown) leave = screen.subscribe(() => {});
  await answer();
  expect(screen.getCurrentResult()).toMatchObject({ data: 'red', fetchStatus: 'idle' });
  leave();
});

test('a change that tells all asks again only for what it has ended, or was out of date', async () => {
  const { query, answer, turnRed, asked } = heart();
  const screen = new QueryObserver(queryClient, query);
  const leave = screen.subscribe(() => {});
  await answer();
  turnRed('ended');
  expect(asked()).toBe(0);
  void screen.refetch();
  turnRed('ended');
  await answer();
  expect(screen.getCurrentResult()).toMatchObject({ data: 'red', fetchStatus: 'idle' });

  leave();
  // Nobody is subscribed, so this marks the query without reading it. Writing data clears that
  // mark, which is why `changeCached` notes what was behind before it writes.
  await queryClient.invalidateQueries(query);
  turnRed('ended');
  screen.subscribe(() => {})();
  expect(asked()).toBe(1);
});
