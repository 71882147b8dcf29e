/*
 * Tests the bar inside a real navigation container, with the app's own store and query client.
 * They cover which tab is marked, where a tap leads, and how labels and the unread count are put
 * together. Each test renders through one helper, which waits for the queries before anything is
 * checked.
 */
import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { notifyManager, QueryClientProvider } from '@tanstack/react-query';
import { render, screen, userEvent, waitFor } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { PlainStack as Stack } from '../../jest/plainStack';
import { queryClient } from '../core/http/queryClient';
import { translationDb } from '../core/i18n/translationDb';
import { appActions, chatActions, store } from '../core/store';
import { BottomNav, type BottomNavProps, type Tab } from './BottomNav';
import { useMediaBottomNav } from './useMediaBottomNav';

const Icon = () => null;
/**
 * Has a token, so a translation can replace its name. The chat tab below has none and keeps its
 * English name.
 */
const home: Tab = { name: 'Home', langToken: 'home', screen: 'Home', Icon };
const chat: Tab = { name: 'Therapist', screen: 'Chat', Icon };

/**
 * Lets a test read the current route from outside the rendered tree.
 */
const navigation = createNavigationContainerRef<Record<string, object | undefined>>();

/**
 * The bar stands beside the navigator and not in a screen, so it stays in place when the route
 * changes. The three screens draw nothing, so every text found belongs to the bar.
 */
async function renderBar(bar: ReactNode) {
  await render(
    <QueryClientProvider client={queryClient}>
      <Provider store={store}>
        <NavigationContainer ref={navigation}>
          <Stack.Navigator>
            <Stack.Screen name="Home">{() => null}</Stack.Screen>
            <Stack.Screen name="Chat">{() => null}</Stack.Screen>
            <Stack.Screen name="MediaCategory">{() => null}</Stack.Screen>
          </Stack.Navigator>
          {bar}
        </NavigationContainer>
      </Provider>
    </QueryClientProvider>,
  );
  // The labels come through queries; checking earlier could find them without their translation.
  await waitFor(() => expect(queryClient.isFetching()).toBe(0));
}
/**
 * Reads the accessibility labels, which would include an unread count.
 */
const activeTabs = () =>
  screen.queryAllByRole('tab', { selected: true }).map((tab) => tab.props.accessibilityLabel);

// Once the cache is idle, the bar has its texts.
notifyManager.setScheduler((tell) => tell());
// Empties only the query cache; what a test puts into the store is not undone here.
afterEach(() => queryClient.clear());

/**
 * Calls the hook inside the providers, which the table of cases below could not do.
 */
function MediaBar(props: Omit<BottomNavProps, 'tabs'>) {
  return <BottomNav {...props} tabs={useMediaBottomNav()} />;
}

// Tabs are marked by route and parameters together. Missing parameters equal an empty object, but
// the text '10' differs from the number 10.
test.each([
  [
    'a home without parameters',
    <BottomNav key="" tabs={[home]} active="Home" activeParams={{}} />,
    ['Home'],
  ],
  ['no tab', <BottomNav key="" tabs={[home]} active="YogaHome" />, []],
  [
    'one of two tabs that share a route',
    <MediaBar key="" active="MediaCategory" activeParams={{ categoryId: 10 }} />,
    ['Sleep'],
  ],
  [
    'no tab for a text in place of a number',
    <MediaBar key="" active="MediaCategory" activeParams={{ categoryId: '10' }} />,
    [],
  ],
])('the bar marks %s', async (_, bar, expected) => {
  await renderBar(bar);
  expect(activeTabs()).toEqual(expected);
});

test('a tap opens the route of its tab, and goes back to one that is open', async () => {
  await renderBar(<MediaBar active="Home" />);
  await userEvent.press(screen.getByText('Sleep'));
  expect(navigation.getCurrentRoute()).toMatchObject({
    name: 'MediaCategory',
    params: { categoryId: 10 },
  });
  // Home lies under the open category, so the tap must remove that one: a single route remains,
  // not three.
  await userEvent.press(screen.getByText('Home'));
  expect(navigation.getRootState()?.routes).toHaveLength(1);
});

test('labels follow the language, and unread messages show on the tab that opens the chat', async () => {
  // The translation and the language are set before rendering, so the bar's first read finds them.
  await translationDb.insert([{ id: 1, token: 'home', value: 'घर', language: 'hi' }]);
  store.dispatch(appActions.setlanguage({ prefix: 'hi', display: 'हिन्दी' }));
  // Two unread messages in the first room and no list in the second add up to 2 + 0 = 2.
  store.dispatch(chatActions.setRooms([{ id: 1, unread: [4, 5] }, { id: 2 }] as never));
  await renderBar(<BottomNav tabs={[home, chat]} />);
  expect(screen.getByText('घर')).toBeTruthy();
  expect(screen.getByRole('tab', { name: 'Therapist, 2 unread' })).toBeTruthy();
});
