import { useState } from 'react';
import type { Pathway } from '../records';

const idsOf = (pathways: Pathway[]) => pathways.map(({ id }) => id);

/**
 * The pathways that are ticked: the saved ones, with what the user has changed since they arrived. A
 * saved choice that has changed meanwhile takes its place. While none has arrived there is nothing to
 * tick, since saving replaces all that was chosen before.
 */
export function useChoice(saved: Pathway[] | undefined) {
  const [changed, setChanged] = useState<{ saved: Pathway[]; ids: number[] }>();
  const current = (last: typeof changed) =>
    saved && (last?.saved === saved ? last.ids : idsOf(saved));
  const toggle = (id: number) =>
    setChanged((last) => {
      const ids = current(last);
      if (!saved || !ids) return last;
      const without = ids.filter((other) => other !== id);
      return { saved, ids: without.length < ids.length ? without : [...ids, id] };
    });
  return { ids: current(changed), toggle };
}
