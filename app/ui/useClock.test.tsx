/*
 * Tests that what `useClock` shows turns with the wall clock, and that components are not drawn in
 * between. Time is faked and starts shortly before midnight, and `phone` sends the app to the
 * background and back.
 */
import { act, render, renderHook, screen } from '@testing-library/react-native';
import { memo } from 'react';
import { moveTo } from '../../jest/timeZone';
import { formatDate } from '../core/dates/dates';
import { today } from '../core/dates/day';
import { phone } from '../core/platform/phone.web';
import { AppFrame } from './AppFrame';
import { DefaultText } from './text';
import { useClock, useLocalTimes } from './useClock';

const drawn = jest.fn();
function Day() {
  drawn();
  return <DefaultText>{useClock(today)}</DefaultText>;
}

beforeEach(async () => {
  jest.useFakeTimers({ now: new Date(2024, 2, 9, 23, 58, 10) });
  await render(<Day />);
  // Forgets the first drawing, so that only later ones count.
  drawn.mockClear();
});
afterEach(() => jest.useRealTimers());

const pass = (ms: number) => act(() => jest.advanceTimersByTime(ms));

// Midnight is 110 000 ms away, and the tick comes one millisecond after it: 109 999 + 2 = 110 001.
test('a day ends at midnight, and until then nothing is drawn anew', async () => {
  await pass(109_999);
  expect(drawn).not.toHaveBeenCalled();
  await pass(2);
  expect(screen.getByText('2024-03-10')).toBeTruthy();
});

test('the whole minutes that are left turn with the clock, not at its next tick', async () => {
  const noon = new Date(2024, 2, 10, 12).getTime();
  const { result } = await renderHook(() =>
    useClock(() => Math.trunc((noon - Date.now()) / 60_000)),
  );
  const left = result.current;
  // The time left is 50 seconds more than whole minutes. After 50 000 ms the count is still the
  // same; one more millisecond lowers it.
  await pass(50_001);
  expect(result.current).toBe(left - 1);
});

test('the clock sleeps in the background and is right on return', async () => {
  phone.background();
  await pass(60 * 60_000);
  expect(drawn).not.toHaveBeenCalled();
  await act(() => phone.foreground());
  expect(screen.getByText('2024-03-10')).toBeTruthy();
  // Coming back must also start the timer again, or this next midnight would pass unseen.
  await pass(24 * 60 * 60_000);
  expect(screen.getByText('2024-03-11')).toBeTruthy();
});

/**
 * Without props, this `memo` is drawn anew only through the context that `useLocalTimes` reads.
 */
const Noon = memo(() => {
  useLocalTimes();
  return <DefaultText>{formatDate('2024-03-09T12:00Z', 'HH:mm')}</DefaultText>;
});

test('who comes back in another time zone reads its hours, in rows that have not changed, too', async () => {
  moveTo('Europe/Berlin');
  await render(
    <AppFrame>
      <Noon />
    </AppFrame>,
  );
  expect(screen.getByText('13:00')).toBeTruthy();
  phone.background();
  moveTo('Asia/Tokyo');
  await act(() => phone.foreground());
  expect(screen.getByText('21:00')).toBeTruthy();
});
