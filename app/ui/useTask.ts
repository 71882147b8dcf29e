import { useRef, useState } from 'react';
import { messageOf } from '../core/http/errors';
import { followSession } from '../core/store';
import { showFailure } from './snackbar';

/**
 * For several steps in a row, where one request is a `useChange`. A press while they run does nothing,
 * so that nothing is sent twice, and a failure tells its message and changes nothing. `doing` says
 * what runs, for the overlay.
 */
export function useTask(failure?: string) {
  const isRunning = useRef(false);
  const [doing, setDoing] = useState<string>();

  async function run(text: string, work: (say: (text: string) => void) => Promise<void>) {
    if (isRunning.current) return;
    isRunning.current = true;
    setDoing(text);
    const goesOn = followSession();
    try {
      await work(setDoing);
    } catch (error) {
      // After the end of the session, its reason stands there.
      if (goesOn()) showFailure(messageOf(error, failure));
    } finally {
      isRunning.current = false;
      setDoing(undefined);
    }
  }
  return { run: (...task: Parameters<typeof run>) => void run(...task), doing };
}
