import { useCallback, useRef, useState } from 'react';

/** Runs the same work for several ids at once, and for each of them once until it has ended. */
export function useEachOnce() {
  // Two presses may come before anything is drawn anew.
  const ids = useRef(new Set<number>());
  const [running, setRunning] = useState<readonly number[]>([]);

  const run = useCallback(async (id: number, work: () => Promise<unknown>) => {
    if (ids.current.has(id)) return;
    const mark = () => setRunning([...ids.current]);
    ids.current.add(id);
    mark();
    try {
      await work();
    } finally {
      ids.current.delete(id);
      mark();
    }
  }, []);
  return { running, run };
}
