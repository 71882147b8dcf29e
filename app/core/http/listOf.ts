/**
 * A list as `api.ts` hands it on: one that the server leaves out or sends as null is empty, and what is
 * null in it or lacks the key drops out, so that one odd record does not cost the user the screen.
 */
export function listOf<Item>(
  list: readonly (Item | null)[] | null | undefined,
  key?: keyof Item,
): Item[] {
  if (!Array.isArray(list)) return [];
  return list.filter((item) => item != null && (key === undefined || item[key] != null));
}
