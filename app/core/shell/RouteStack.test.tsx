/*
 * Checks where a navigator starts, what becomes of the parameters it starts with, and how it
 * behaves when a screen throws. The first test runs useStart alone on a held target, while the
 * other two draw a RouteStack in a container and move through it by the shared navigationRef, as
 * the app does. Reports of failures go to a mock, so they can be asserted.
 */
import { NavigationContainer } from '@react-navigation/native';
import { act, render, renderHook, screen, userEvent } from '@testing-library/react-native';
import { Text } from 'react-native';
import { sendEvent } from '../diagnostics/sendEvent';
import { navigate, navigationRef, openOrHold } from '../navigation/navigationRef';
import { text } from '../navigation/params';
import type { Route } from '../navigation/route';
import { useParams } from '../navigation/useParams';
import { RouteStack, useStart } from './RouteStack';

jest.mock('../diagnostics/sendEvent', () => ({ sendEvent: jest.fn() }));

// The three rows are a complete target, one whose required uuid is undefined, and a name that the
// two routes below don't include. For the last two, fromOutside yields nothing and useStart falls
// back to the first route.
test.each([
  [{ route: 'JoinSession', params: { uuid: 'u-1' } }, 'JoinSession'],
  [{ route: 'JoinSession', params: { uuid: undefined } }, 'Home'],
  [{ route: 'Notification' }, 'Home'],
])('an app that %j has opened starts on %s', async (target, name) => {
  // Must come before the hook is rendered: useStart reads the held route once, in its state
  // initialiser, and ignores what is held later.
  openOrHold(target);
  const blank = () => Text;
  const routes: Route[] = [
    { name: 'Home', screen: blank },
    { name: 'JoinSession', params: { uuid: text }, screen: blank },
  ];
  const { result } = await renderHook(() => useStart(routes));
  expect(result.current.name).toBe(name);
});

const Assessment = () => {
  const { assessment_name, corp_activity_id } = useParams<'Assessment'>();
  return <Text>{`${assessment_name} for ${corp_activity_id ?? 'oneself'}`}</Text>;
};

// Covers the clearing of initialParams in RouteStack. The navigator merges a screen's initial
// parameters into those of a later visit, so 12 would come back with the second one.
test('what a link has named holds for its own visit, and for no later one', async () => {
  const routes: Route[] = [
    { name: 'Home', screen: () => () => <Text>At home</Text> },
    { name: 'Assessment', screen: () => Assessment },
  ];
  const params = { assessment_name: 'stress', corp_activity_id: 12 };
  await render(
    <NavigationContainer ref={navigationRef}>
      <RouteStack routes={routes} start={{ name: 'Assessment', params, isHeld: true }} />
    </NavigationContainer>,
  );
  expect(screen.getByText('stress for 12')).toBeTruthy();
  await act(() => navigate('Home'));
  // Leaves corp_activity_id out on purpose. Were the first parameters still in force, the text
  // would read "sleep for 12".
  await act(() => navigate('Assessment', { assessment_name: 'sleep' }));
  expect(await screen.findByText('sleep for oneself')).toBeTruthy();
});

test('a screen that fails leaves the others alone, and can be left or tried again', async () => {
  // React logs an error that a boundary catches, which would clutter the output of a passing test.
  jest.spyOn(console, 'error').mockImplementation(() => {});
  // Switches the Orders screen between failing and working. While it is null, join is skipped and
  // the ?? calls fail, which throws during drawing; with ['One plan'] the same screen shows that
  // text.
  let orders: string[] | null = null;
  const routes: Route[] = [
    { name: 'Home', screen: () => () => <Text>At home</Text> },
    { name: 'Orders', as: 'popup', screen: () => () => <Text>{orders?.join() ?? fail()}</Text> },
  ];
  const fail = () => {
    throw new Error('An order without services');
  };
  await render(
    <NavigationContainer ref={navigationRef}>
      <RouteStack routes={routes} start={{ name: 'Home', isHeld: false }} />
    </NavigationContainer>,
  );
  const openOrders = async () => {
    // Not wrapped in act, so the wait for "Retry" on the next line is what lets the failed screen
    // settle.
    navigate('Orders');
    await screen.findByText('Retry');
  };
  await openOrders();
  expect(sendEvent).toHaveBeenCalledWith('UNHANDLED', expect.any(Error));
  await userEvent.press(screen.getByLabelText('Back'));
  expect(screen.queryByText('Retry')).toBeNull();
  expect(screen.getByText('At home')).toBeTruthy();

  await openOrders();
  // Changed between the failure and the press, because Retry draws the same children again and
  // would otherwise fail once more.
  orders = ['One plan'];
  await userEvent.press(screen.getByText('Retry'));
  expect(screen.getByText('One plan')).toBeTruthy();
});
