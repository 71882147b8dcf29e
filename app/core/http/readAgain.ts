import type { QueryKey } from '@tanstack/react-query';
import { orNothing } from '../flow/within';
import { queryClient } from './queryClient';

/**
 * Brings what the server has just stored to the screens. An answer that is on its way may not hold it
 * yet, and is not waited for.
 */
export async function readAgain(...keys: QueryKey[]): Promise<void> {
  await Promise.all(keys.map((queryKey) => queryClient.cancelQueries({ queryKey })));
  await Promise.all(keys.map((queryKey) => queryClient.invalidateQueries({ queryKey })));
}

/**
 * The same for a press that waits until its list shows the change. On a bad connection nobody waits long
 * for that: the change is made.
 */
export const readSoon = (...keys: QueryKey[]): Promise<void> => orNothing(4000, readAgain(...keys));
