/*
 * Checks with fake timers that the carousel advances by itself, wraps round to the first item, and
 * restarts its wait after a swipe. The current page is read from the label of the dots.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { Carousel } from './Carousel';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const items = ['a', 'b', 'c'].map((name) => <Text key={name}>{name}</Text>);
const wait = (ms: number) => act(async () => jest.advanceTimersByTime(ms));

test('moves on after its delay, round to the first; a swipe starts the wait again', async () => {
  await render(<Carousel items={items} delay="2000" />);
  const area = screen.getByText('a').parent?.parent?.parent;
  if (!area) throw new Error('no scroll area');
  // The pager needs a width before an offset can tell a page: at 300 wide, an offset of 160 is
  // past the half and counts as the second.
  await fireEvent(area, 'layout', { nativeEvent: { layout: { width: 300, height: 100 } } });
  await wait(1500);
  await fireEvent(area, 'scrollBeginDrag');
  await fireEvent.scroll(area, { nativeEvent: { contentOffset: { x: 160, y: 0 } } });
  expect(screen.getByLabelText('2 of 3')).toBeTruthy();
  await wait(1900);
  // 1500 ms had run before the swipe, so a wait that was not restarted would have ended by now.
  expect(screen.getByLabelText('2 of 3')).toBeTruthy();
  await wait(100);
  expect(screen.getByLabelText('3 of 3')).toBeTruthy();
  // On the way there the area still tells of the page that it leaves.
  await fireEvent.scroll(area, { nativeEvent: { contentOffset: { x: 320, y: 0 } } });
  expect(screen.getByLabelText('3 of 3')).toBeTruthy();
  await wait(2000);
  expect(screen.getByLabelText('1 of 3')).toBeTruthy();
});
