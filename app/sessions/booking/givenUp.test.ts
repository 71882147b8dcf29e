/*
 * Checks, through the hook that screens use, which given-up appointment is shown as others are
 * settled.
 */
import { act, renderHook } from '@testing-library/react-native';
import type { Appointment } from '../records';
import { giveUp, settle, useGivenUp } from './givenUp';

const appointment = (id: number, providerId: number): Appointment => ({
  id,
  status: 'accepted',
  time: '2027-01-04T10:00:00.000Z',
  service_id: 1,
  Provider: { id: providerId, name: 'Dr. Singh', img: '' },
});

test('a new time stands for one alone of those that were given up, and with the same expert', async () => {
  const { result } = await renderHook(() => useGivenUp());
  // Each one is put in front, so the list reads 3, 2, 1.
  await act(async () => [appointment(1, 11), appointment(2, 11), appointment(3, 12)].map(giveUp));
  // Takes out 2, the first with expert 11; 3 stays in front.
  await act(async () => settle({ serviceID: 1, providerID: 11 }));
  expect(result.current?.id).toBe(3);
  await act(async () => settle({ serviceID: 1, providerID: 12 }));
  expect(result.current?.id).toBe(1);
});
