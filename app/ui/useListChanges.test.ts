import { act, renderHook } from '@testing-library/react-native';
import { carriedOver } from '../core/http/saveOver';
import { useListChanges } from './useListChanges';

test('a list follows what changes elsewhere, with what was ticked here on top', async () => {
  const { result, rerender } = await renderHook((stored: number[]) => useListChanges(stored), {
    initialProps: [1, 2],
  });
  const toggle = (id: number) => act(() => result.current.toggle(id));
  await toggle(3);
  await toggle(1);
  await rerender([1, 2, 4]);
  expect(result.current.chosen).toEqual([2, 4, 3]);

  // A save may have stored it without an answer, so it has to be taken out again.
  await toggle(3);
  expect(carriedOver(result.current.changes, [2, 3, 4])).toEqual([2, 4]);
});
