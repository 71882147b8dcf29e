import { replaceEqualDeep } from '@tanstack/react-query';

/** A record that was loaded again; the very same one where nothing in it has changed. */
export const keepRecord = <T>(held: T | undefined, loaded: T): T => replaceEqualDeep(held, loaded);

/** A list that was loaded again. Records that have not changed stay the same, so that their rows are not drawn again. */
export function keepEqual<K extends string, T extends { [P in K]: number | string }>(
  held: T[],
  loaded: T[],
  key: K,
): T[] {
  const known = new Map(held.map((record) => [Number(record[key]), record]));
  const list = loaded.map((record) => keepRecord(known.get(Number(record[key])), record));
  const isSame = list.length === held.length && list.every((record, i) => record === held[i]);
  return isSame ? held : list;
}
