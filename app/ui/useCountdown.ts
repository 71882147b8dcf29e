import { useCallback, useEffect, useState } from 'react';

/**
 * The seconds left of so many, and a way to begin anew. They pass in the background, too, where timers
 * stand still.
 */
export function useCountdown(seconds = 0): [left: number, restart: (seconds: number) => void] {
  const [end, setEnd] = useState(() => Date.now() + seconds * 1000);
  const [left, setLeft] = useState(seconds);
  const isOver = left === 0;
  useEffect(() => {
    if (isOver) return;
    const count = () => setLeft(Math.max(0, Math.round((end - Date.now()) / 1000)));
    const timer = setInterval(count, 1000);
    return () => clearInterval(timer);
  }, [end, isOver]);
  const restart = useCallback((next: number) => {
    setEnd(Date.now() + next * 1000);
    setLeft(next);
  }, []);
  return [left, restart];
}
