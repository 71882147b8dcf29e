import { useState } from 'react';
import { carriedOver, type ListChanges } from '../core/http/saveOver';

/**
 * A list that the user puts things into and takes others out of, while it may change elsewhere. What was
 * put back counts as well: an earlier save may have arrived without an answer.
 */
export function useListChanges<Item>(
  stored: readonly Item[],
  earlier: ListChanges<Item> = new Map(),
) {
  const [changes, setChanges] = useState(earlier);
  return {
    chosen: carriedOver(changes, stored),
    changes,
    toggle: (item: Item) =>
      setChanges((now) => new Map(now).set(item, !carriedOver(now, stored).includes(item))),
    /** After they were saved. */
    forget: () => setChanges(new Map()),
  };
}
