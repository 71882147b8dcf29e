/** A list as `api.ts` hands it on: one that the server leaves out or sends as null is empty. */
export const listOf = <Item>(list: readonly Item[] | null | undefined): Item[] =>
  Array.isArray(list) ? list : [];
