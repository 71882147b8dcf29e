/*
 * Runs the hook through a user's visit: nothing loaded, a saved choice arriving, two toggles, then
 * a switch to another service.
 */
import { act, renderHook } from '@testing-library/react-native';
import type { Pathway } from '../records';
import { useChoice } from './useChoice';

const pathways = (...ids: number[]): Pathway[] => ids.map((id) => ({ id, name: `Pathway ${id}` }));

test('a choice begins with what is saved, and there is none until that has arrived', async () => {
  type Saved = { saved?: Pathway[] };
  const { result, rerender } = await renderHook(({ saved }: Saved) => useChoice(saved), {
    initialProps: {} as Saved,
  });
  const toggle = (id: number) => act(() => result.current.toggle(id));
  // This early tick must be dropped. If it were kept, saving could replace the whole choice with 3
  // alone.
  await toggle(3);
  expect(result.current.ids).toBeUndefined();

  const saved = pathways(1, 2);
  await rerender({ saved });
  expect(result.current.ids).toEqual([1, 2]);
  // 3 is not among 1 and 2 and is appended; 1 is there and is taken out, which leaves 2 and 3.
  await toggle(3);
  await toggle(1);
  expect(result.current.ids).toEqual([2, 3]);

  // Another service: nothing of the one before may be saved there.
  await rerender({});
  expect(result.current.ids).toBeUndefined();
  await rerender({ saved: pathways(8) });
  expect(result.current.ids).toEqual([8]);
});
