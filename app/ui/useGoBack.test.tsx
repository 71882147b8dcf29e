/*
 * Mounts a real navigation container over a given stack, calls the hooks' functions from inside
 * one of its screens, and compares the route names that are left. The screen hands its functions
 * out through one shared object, so a test has to open the stack before it calls them. Calls are
 * made in pairs where a doubled answer or tap could take a second screen along.
 */
import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { act, render } from '@testing-library/react-native';
import { useEffect } from 'react';
import { PlainStack as Stack } from '../../jest/plainStack';
import { backKey } from '../core/platform/backKey';
import { useGoBack, useLeave } from './useGoBack';

const asked = {} as { leave: ReturnType<typeof useLeave>; goBack: () => void };
function Asked() {
  const [leave, goBack] = [useLeave(), useGoBack()];
  useEffect(() => {
    // Without a dependency list this runs after every render, so the tests call the functions of
    // the latest one.
    Object.assign(asked, { leave, goBack });
  });
  return null;
}

const ref = createNavigationContainerRef<Record<string, undefined>>();
/** Shows these screens, the last one on top. Gives what tells their names. */
async function open(...names: string[]) {
  // Without an index the last route is in front. Home is declared first, which makes it
  // `routeNames[0]`, the screen that takes the place of an only one.
  await render(
    <NavigationContainer ref={ref} initialState={{ routes: names.map((name) => ({ name })) }}>
      <Stack.Navigator>
        <Stack.Screen name="Home">{() => null}</Stack.Screen>
        <Stack.Screen name="Chat">{() => null}</Stack.Screen>
        <Stack.Screen name="Asked" component={Asked} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  return () => ref.getRootState()?.routes.map(({ name }) => name);
}
afterEach(() => jest.restoreAllMocks());

test.each([
  [['Home', 'Chat', 'Asked'], undefined, ['Home', 'Chat']],
  [['Home', 'Asked'], 'Chat', ['Home', 'Chat']],
  // A link has opened the app there.
  [['Asked'], undefined, ['Home']],
] as const)('two answers on top of %j, each leaving for %s', async (names, next, left) => {
  const shown = await open(...names);
  await act(() => {
    // The first call moves at once. The second finds the screen no longer in front and waits for a
    // focus that never comes, so Chat stays in the first row.
    for (const _ of ['one', 'two']) next ? asked.leave(next) : asked.leave();
  });
  expect(shown()).toEqual(left);
});

test.each([
  [undefined, ['Home']],
  ['Chat', ['Home', 'Chat']],
] as const)(
  'a screen that lies beneath another leaves for %s when its user is back',
  async (next, left) => {
    const shown = await open('Home', 'Asked', 'Chat');
    await act(() => {
      // Neither call may move yet. The second takes away the listener of the first, so one move is
      // left for the return.
      for (const _ of ['one', 'two']) next ? asked.leave(next) : asked.leave();
    });
    expect(shown()).toEqual(['Home', 'Asked', 'Chat']);
    await act(() => ref.goBack());
    expect(shown()).toEqual(left);
  },
);

test.each([
  ['an iPhone, which cannot end an app', false, ['Home']],
  ['other phones', true, ['Asked']],
])('the way back from the only screen, on %s', async (_, canExit, left) => {
  jest.replaceProperty(backKey, 'canExit', canExit);
  // Does nothing in place of ending the app, so the stack stays as it was and the call can be
  // counted.
  const exitApp = jest.spyOn(backKey, 'exitApp').mockImplementation(() => {});
  const shown = await open('Asked');
  await act(() => asked.goBack());
  expect(shown()).toEqual(left);
  expect(exitApp).toHaveBeenCalledTimes(canExit ? 1 : 0);
});

test('two quick taps go back once', async () => {
  const shown = await open('Home', 'Asked', 'Asked');
  const goBack = () => act(() => asked.goBack());
  await goBack();
  await goBack();
  expect(shown()).toEqual(['Home', 'Asked']);
  // More than the 300 ms in which a second tap is dropped, so this one counts as a new wish.
  jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 1000);
  await goBack();
  expect(shown()).toEqual(['Home']);
});
