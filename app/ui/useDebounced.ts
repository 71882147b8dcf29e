import { useEffect, useState } from 'react';

/** A value once it has stayed the same for so long, so that not every letter is asked of the server. */
export function useDebounced<T extends string>(value: T, ms = 500): T {
  const [settled, setSettled] = useState(value);
  useEffect(() => {
    const timer = setTimeout(() => setSettled(value), ms);
    return () => clearTimeout(timer);
  }, [value, ms]);
  return settled;
}
