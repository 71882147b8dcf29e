/**
 * A mutex for a task: runs it whenever it is asked for, never twice side by side. Asked for while it
 * runs, it runs once more afterwards. The task learns whether that is so; the promise ends with the last
 * run.
 */
export function oneAtATime(task: (isDueAgain: () => boolean) => Promise<void>) {
  let running: Promise<void> | undefined;
  let isDue = false;
  const run = async () => {
    try {
      while (isDue) {
        isDue = false;
        await task(() => isDue);
      }
    } finally {
      // At once: what is asked for a moment later would else wait for a run that looks no more.
      running = undefined;
    }
  };
  return (): Promise<void> => {
    isDue = true;
    running ??= run();
    return running;
  };
}
