import { QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { createElement, type PropsWithChildren } from 'react';
import { queryClient } from '../../core/http/queryClient';
import type { Appointment } from '../records';
import { useAppointmentChange } from '../useAppointmentChange';
import { forget, giveUp, settle, useGivenUpIn } from './givenUp';

const now = Date.now();
const inDays = (days: number) => new Date(now + days * 86_400_000).toISOString();
const appointment = (id: number, about: Partial<Appointment> = {}): Appointment => ({
  id,
  status: 'accepted',
  time: inDays(id),
  service_id: 1,
  Provider: { id: 11, name: 'Dr. Singh', img: '' },
  ...about,
});
const old = appointment(1);
const gone = { ...old, status: 'cancelled' } as const;
/** With somebody else, and known to be gone: it is told of whenever nothing else is. */
const other = appointment(2, { service_id: 4 });

afterEach(() => {
  forget(old.id);
  forget(other.id);
  queryClient.clear();
});

test.each<[string, isCertain: boolean, rows: Appointment[] | undefined, isTold: boolean]>([
  ['the server has said so, and the list cannot be read', true, undefined, true],
  ['nobody knows, and the list cannot be read', false, undefined, false],
  ['nobody knows, and the list still has it', false, [old], false],
  ['nobody knows, and the list has it no more', false, [appointment(5, { service_id: 4 })], true],
  ['the other side has suggested a new time', true, [gone, appointment(3)], false],
])('%s', async (_, isCertain, rows, isTold) => {
  giveUp(other, true);
  giveUp(old, isCertain);
  const { result } = await renderHook(() => useGivenUpIn(rows, { serviceId: 0 }));
  await waitFor(() => expect(result.current?.id).toBe(isTold ? 1 : 2));
});

test('a new time stands for one of two that were given up', async () => {
  giveUp(old, true);
  giveUp(appointment(2), true);
  const rows = [appointment(3)];
  const { result, rerender } = await renderHook(
    ({ read }: { read?: Appointment[] }) => useGivenUpIn(read, { serviceId: 0 }),
    { initialProps: {} },
  );
  await waitFor(() => expect(result.current?.id).toBe(2));
  settle({ serviceID: 1, providerID: 11, date: appointment(3).time, ref_id: 2 });
  await waitFor(() => expect(result.current?.id).toBe(1));
  await rerender({ read: rows });
  expect(result.current?.id).toBe(1);
});

test('who cancels it after all, on whichever screen, is not asked for another time', async () => {
  global.fetch = jest.fn(async () => Response.json({}));
  giveUp(other, true);
  giveUp(old);
  const wrapper = ({ children }: PropsWithChildren) =>
    createElement(QueryClientProvider, { client: queryClient }, children);
  const { result } = await renderHook(
    () => ({ told: useGivenUpIn([gone], { serviceId: 0 }), ...useAppointmentChange(old.id) }),
    { wrapper },
  );
  await waitFor(() => expect(result.current.told?.id).toBe(1));
  await act(async () => result.current.change('cancel'));
  await waitFor(() => expect(result.current.told?.id).toBe(2));
});
