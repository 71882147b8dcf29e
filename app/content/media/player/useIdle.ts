import { useEffect, useState } from 'react';

/** A video is left alone with its picture sooner than a sound. */
const IDLE_MS: Record<string, number | undefined> = { audio: 10_000, video: 5000 };

/** Whether the player has been left alone for a while as it plays. It stays so until it is touched. */
export function useIdle(mediaType: string | undefined, isPaused: boolean) {
  const [isIdle, setIdle] = useState(false);
  const [touches, setTouches] = useState(0);
  const wait = isPaused ? undefined : IDLE_MS[mediaType ?? ''];
  // biome-ignore lint/correctness/useExhaustiveDependencies: each touch begins the wait anew
  useEffect(() => {
    if (wait === undefined) return;
    const timer = setTimeout(() => setIdle(true), wait);
    return () => clearTimeout(timer);
  }, [wait, touches]);
  const interact = () => {
    setIdle(false);
    setTouches((count) => count + 1);
  };
  return { isIdle, interact };
}
