/**
 * The records of a list, as they may arrive: a list that is missing is empty, and what is no record or
 * lacks its key drops out, so that one odd record does not cost the user the screen.
 */
export function recordsOf<T extends object>(
  list: readonly (T | null)[] | null | undefined,
  key?: keyof T,
): T[] {
  if (!Array.isArray(list)) return [];
  return list.filter(
    (record) =>
      typeof record === 'object' && record !== null && (key === undefined || record[key] != null),
  );
}
