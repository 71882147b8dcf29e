/*
 * Checks that a press reaches only the facility whose kind it is, and only once, though the phone
 * tells of it twice. The mock keeps the last response and a single listener, which press serves in
 * turn.
 */
import { isPush, pressesOn } from './presses';

const mockExpo = { last: null as object | null, tell: (_response: object) => {} };
jest.mock('expo-notifications', () => ({
  getLastNotificationResponse: () => mockExpo.last,
  addNotificationResponseReceivedListener(listener: typeof mockExpo.tell) {
    mockExpo.tell = listener;
    return { remove: () => {} };
  },
}));

/** As Android tells of a press: to who listens, and to who asks what opened the app. */
function press(id: string, trigger: object | null) {
  const request = { identifier: id, trigger, content: { data: { id } } };
  mockExpo.last = { notification: { date: 0, request } };
  mockExpo.tell(mockExpo.last);
}

test('a press is told once, to the facility that the notification belongs to', () => {
  const heard: string[] = [];
  const pushes = pressesOn(isPush);
  const own = pressesOn((notification) => !isPush(notification));
  pushes.listen(({ id }) => heard.push(`push ${id}`));

  // The push listener hears "a" first, so its opening gives null; the other facility does not want
  // pushes.
  press('a', { type: 'push' });
  expect([pushes.opening(), own.opening()]).toEqual([null, null]);
  // Nobody listens for the app's own here, so "b" is still new when opening asks.
  press('b', null);
  expect([pushes.opening(), own.opening()]).toEqual([null, { id: 'b' }]);
  expect(heard).toEqual(['push a']);
});
