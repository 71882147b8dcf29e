/*
 * Tests `Loaded` and `PagedList` together with the real query client, against a small server made
 * of `names`, `refusal` and `ask`. A test changes those variables between steps, as if the data
 * had changed elsewhere, and then looks at the rows on show and at which pages were asked for.
 * `open` has to come first: it renders the part and sets `comeBack`, which plays the return of the
 * app to the foreground. The variables, the calls of `ask` and the shared cache are reset around
 * each test.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { notifyManager, QueryClientProvider, useQuery } from '@tanstack/react-query';
import { act, fireEvent, render, screen, userEvent } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { changeCached } from '../core/http/changeCached';
import { ServerError } from '../core/http/errors';
import { queryClient } from '../core/http/queryClient';
import { appState } from '../core/platform/appState';
import { Loaded } from './Loaded';
import { PagedList } from './PagedList';
import { DefaultText } from './text';
import { usePages } from './usePages';

/** What the server holds, three to a page; a refusal instead while `refusal` is set. */
let names: string[] = [];
let refusal = '';
/**
 * With the seven names of `beforeEach`, pages 0, 1 and 2 are "abc", "def" and "g"; the third has
 * fewer than three rows and so is the last.
 */
const ask = jest.fn(async (page: number) => {
  if (refusal) throw new ServerError(refusal, 400);
  const rows = names.slice(page * 3, page * 3 + 3);
  return { rows, isLast: rows.length < 3 };
});

function One() {
  const first = useQuery({ queryKey: ['first'], queryFn: () => ask(0) });
  return <Loaded query={first}>{({ rows }) => <DefaultText>{rows.join(' ')}</DefaultText>}</Loaded>;
}

function Many() {
  const people = usePages({ queryKey: ['people'], read: ask });
  return (
    <PagedList
      testID="people"
      query={people}
      // Somebody who has changed is written large.
      keyOf={(name) => name.toLowerCase()}
      renderItem={({ item }) => <DefaultText>{item}</DefaultText>}
      empty="Nobody yet"
    />
  );
}

const Stack = createStackNavigator();
let comeBack: () => Promise<void>;
async function open(part: () => ReactNode) {
  const listeners: ((state: 'active') => void)[] = [];
  // Keeps the listeners instead of joining them to the real app state, so that `comeBack` can call
  // them when a test wants it.
  jest.spyOn(appState, 'onChange').mockImplementation((listener) => {
    listeners.push(listener);
    return () => {};
  });
  comeBack = () =>
    act(async () => {
      for (const tell of listeners) tell('active');
    });
  await render(
    <QueryClientProvider client={queryClient}>
      <NavigationContainer>
        <Stack.Navigator screenOptions={{ animation: 'none' }}>
          <Stack.Screen name="Part" component={part} />
        </Stack.Navigator>
      </NavigationContainer>
    </QueryClientProvider>,
  );
}
/**
 * Hands back the same rows: what matters is that the cache is written to, not what is written.
 */
const change = () => void changeCached({ queryKey: ['people'] }, (known) => known);
const reachEnd = () => fireEvent(screen.getByTestId('people'), 'endReached');
/**
 * The rows in their order on the screen. Only texts of a single letter count, which leaves out
 * "Retry" and messages.
 */
const shown = () => screen.queryAllByText(/^[a-z]$/i).map(({ props }) => props.children);
const user = userEvent.setup();

// What a query has done shows at once.
notifyManager.setScheduler((tell) => tell());
beforeEach(() => {
  names = [...'abcdefg'];
  refusal = '';
  ask.mockClear();
});
// The client is one for the whole module, so rows left in it would show in the next test.
afterEach(() => queryClient.clear());

test('a first failure offers a retry; once shown, data stays when a reload fails', async () => {
  refusal = 'Not now';
  await open(One);
  expect(await screen.findByText('Not now')).toBeOnTheScreen();
  refusal = '';
  await user.press(screen.getByText('Retry'));
  expect(await screen.findByText('a b c')).toBeOnTheScreen();

  refusal = 'Not now';
  ask.mockClear();
  await comeBack();
  expect(ask).toHaveBeenCalledTimes(1);
  // The query is in error although it still has its data, so the status alone must not decide what
  // is shown.
  expect(queryClient.getQueryState(['first'])).toMatchObject({ status: 'error' });
  expect(screen.getByText('a b c')).toBeOnTheScreen();
  expect(screen.queryByText('Not now')).toBeNull();
});

test('rows stay when a further page fails, and its retry reads on', async () => {
  await open(Many);
  expect(await screen.findByText('c')).toBeOnTheScreen();
  expect(ask).toHaveBeenCalledTimes(1);
  refusal = 'Not now';
  await reachEnd();
  expect(await screen.findByText('Not now')).toBeOnTheScreen();
  expect(shown()).toEqual([...'abc']);
  refusal = '';
  await user.press(screen.getByText('Retry'));
  expect(await screen.findByText('f')).toBeOnTheScreen();
  expect(screen.queryByText('Retry')).toBeNull();
});

test('a row that moved between two pages shows once', async () => {
  await open(Many);
  expect(await screen.findByText('c')).toBeOnTheScreen();
  // Everything moves down by one, so page 1 is now "cde" and brings "c" a second time.
  names.unshift('x');
  await reachEnd();
  expect(await screen.findByText('e')).toBeOnTheScreen();
  expect(shown()).toEqual([...'abcde']);
});

test('a row that has changed and moved up shows as it is now', async () => {
  await open(Many);
  for (const next of ['c', 'f']) {
    expect(await screen.findByText(next)).toBeOnTheScreen();
    await reachEnd();
  }
  expect(await screen.findByText('g')).toBeOnTheScreen();
  // Only page 0 is read again and gives "Gab"; the others stay "def" and "g". The old "g" has the
  // same key as "G" and is dropped, and "c" has slid on to page 1, whose kept copy does not have
  // it.
  names = [...'Gabcdef'];
  await comeBack();
  expect(shown()).toEqual([...'Gabdef']);
});

// `comeBack` is wrapped because this table is built before `open` has given it a value.
test.each([
  ['during a reload', [() => comeBack(), reachEnd]],
  ['just before a change of the rows', [reachEnd, () => act(async () => change())]],
])('the end that is reached %s still brings the next page', async (_, steps) => {
  await open(Many);
  expect(await screen.findByText('c')).toBeOnTheScreen();
  let answer = () => {};
  // Holds the next call until `answer` is called, and then gives the rows of page 0 whichever page
  // was asked for. So "f" can only come from a further call.
  ask.mockImplementationOnce(async () => {
    await new Promise<void>((done) => {
      answer = done;
    });
    return { rows: [...'abc'], isLast: false };
  });
  for (const step of steps) await step();
  await act(async () => answer());
  expect(await screen.findByText('f')).toBeOnTheScreen();
});

test('who comes back far down has only what is on show read again, and the rest on the way up', async () => {
  await open(Many);
  for (const next of ['c', 'f', 'g']) {
    expect(await screen.findByText(next)).toBeOnTheScreen();
    await reachEnd();
  }
  const see = (...rows: string[]) =>
    fireEvent(screen.getByTestId('people'), 'viewableItemsChanged', {
      viewableItems: rows.map((item) => ({ item })),
    });
  // Lets reads under way settle, then compares the pages asked for since the last check, in order.
  // Without arguments it states that nothing was read.
  const askedFor = async (...pages: number[]) => {
    await act(async () => {});
    expect(ask.mock.calls.flat()).toEqual(pages);
    ask.mockClear();
  };
  await see('g');
  ask.mockClear();
  // Two are gone, so that the others have moved up.
  names = [...'cdefg'];
  // The pages are now "cde", "fg" and an empty one. Page 2 is read at once because "g" was in
  // view; the other two wait until their old rows come into view.
  await comeBack();
  await askedFor(2);
  await see('d', 'e');
  await askedFor(1);
  await see('a', 'b');
  await askedFor(0);
  // These rows lie on pages 0 and 1, which have both been read since the return, so nothing is
  // asked for.
  await see('e', 'f');
  await askedFor();
  expect(shown()).toEqual([...'cdefg']);
});

test('an empty list says so, a failed first page offers a retry', async () => {
  // No rows are fewer than three, so the empty page 0 is also the last one once it is no longer
  // refused.
  names = [];
  refusal = 'Not now';
  await open(Many);
  expect(await screen.findByText('Not now')).toBeOnTheScreen();
  refusal = '';
  await user.press(screen.getByText('Retry'));
  expect(await screen.findByText('Nobody yet')).toBeOnTheScreen();
});
