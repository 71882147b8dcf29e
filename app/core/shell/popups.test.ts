/*
 * Plays popup queues against a mocked navigation whose whole state is a list of screen names.
 * `mockGo` replaces the list and then tells the state listeners, as a move of the user does, and
 * the mocked `open` goes through it too. Fake timers carry each step past the pause that comes
 * before a popup.
 */
import { emitter } from '../flow/emitter';
import { openInTurn } from './popups';

const mockState = emitter();
let mockScreens = ['Home'];
const mockGo = (screens: string[]) => {
  mockScreens = screens;
  mockState.tell();
};
jest.mock('../navigation/navigationRef', () => ({
  // A missing screen leaves the list untouched: the top stays the same, and the queue goes on to
  // the next popup at once.
  open: ({ screen }: { screen: string }) =>
    screen !== 'ComingSoon' && mockGo([...mockScreens, screen]),
  navigationRef: {
    isReady: () => true,
    getRootState: () => ({ routes: mockScreens.map((name) => ({ name, key: name })) }),
    addListener: (_: string, listener: () => void) => mockState.on(listener),
  },
}));

test('a popup waits until the one before has closed and the user is back where it was', () => {
  jest.useFakeTimers();
  const wait = () => jest.advanceTimersByTime(5000);
  openInTurn([
    { screen: 'CorporateInvitePopUp' },
    // The edition lacks it.
    { screen: 'ComingSoon' },
    { screen: 'RateUs' },
    { screen: 'ShareApp' },
  ]);
  wait();
  expect(mockScreens).toEqual(['Home', 'CorporateInvitePopUp']);
  // The invitation is taken up; nobody is disturbed there.
  mockGo(['Home', 'Plans']);
  wait();
  expect(mockScreens).toEqual(['Home', 'Plans']);
  mockGo(['Home']);
  wait();
  expect(mockScreens).toEqual(['Home', 'RateUs']);
  // Another start shows its own.
  openInTurn([]);
  // `ShareApp` was still waiting; the new, empty queue has replaced it, so the way home opens
  // nothing.
  mockGo(['Home']);
  wait();
  expect(mockScreens).toEqual(['Home']);
});

test.each([
  ['the featured activity that greets the user is closed', 'AutoOpenActivityScreen'],
  ['a video session is over', 'InAppSession'],
  ['the user has joined one, or does not want to', 'JoinSession'],
])('popups wait until %s', (_, screen) => {
  jest.useFakeTimers();
  mockGo(['Home', screen]);
  openInTurn([{ screen: 'CorporateInvitePopUp' }, { screen: 'RateUs' }]);
  jest.advanceTimersByTime(5000);
  expect(mockScreens).toEqual(['Home', screen]);
  for (const popup of ['CorporateInvitePopUp', 'RateUs']) {
    mockGo(['Home']);
    jest.advanceTimersByTime(5000);
    expect(mockScreens).toEqual(['Home', popup]);
  }
});
