/*
 * Checks that the window of dates moves on at midnight only while it is the latest one, and that a
 * window chosen in one zone is dropped in another. The clock is faked, so a test crosses midnight
 * by advancing it.
 */
import { act, renderHook } from '@testing-library/react-native';
import { MINUTE } from '../../core/dates/dates';
import { handleBack, windowLabel } from './periods';
import { useDates } from './useDates';

// In October Berlin is two hours ahead of UTC, so this is 23:59 on the 15th there, and two minutes
// later it is the 16th.
beforeEach(() => jest.useFakeTimers({ now: new Date('2024-10-15T21:59Z') }));
afterEach(() => jest.useRealTimers());

const berlin = 'Europe/Berlin';
const show = (zone = berlin) =>
  renderHook((shown: string) => useDates('week', shown), { initialProps: zone });

test('at midnight the latest week moves on, and an older one stays', async () => {
  const { result } = await show();
  const label = () => windowLabel(result.current.dates, 'week', berlin);
  expect(label()).toBe('9th Oct - 15th Oct');
  await act(() => jest.advanceTimersByTime(2 * MINUTE));
  expect(label()).toBe('10th Oct - 16th Oct');

  await act(() => result.current.setDates(handleBack(result.current.dates, 'week', berlin)));
  jest.setSystemTime(new Date('2024-10-16T21:59Z'));
  await act(() => jest.advanceTimersByTime(2 * MINUTE));
  expect(label()).toBe('3rd Oct - 9th Oct');
});

test('another zone starts from its own present', async () => {
  const { result, rerender } = await show();
  await act(() => result.current.setDates(handleBack(result.current.dates, 'week', berlin)));
  // In Tokyo it is already 06:59 on the 16th, so its latest week ends a day later than Berlin's.
  await rerender('Asia/Tokyo');
  expect(windowLabel(result.current.dates, 'week', 'Asia/Tokyo')).toBe('10th Oct - 16th Oct');
});
