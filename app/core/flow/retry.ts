/** Exponential backoff: runs a task again after a pause, which doubles with every failure in a row. */
export function retry(task: () => unknown, first: number, longest: number) {
  let pause = first;
  let timer: ReturnType<typeof setTimeout> | undefined;
  return {
    /** Gives the pause that begins now. */
    later(): number {
      const wait = pause;
      clearTimeout(timer);
      timer = setTimeout(task, wait);
      pause = Math.min(wait * 2, longest);
      return wait;
    },
    /** It has succeeded, or nobody wants it any more. */
    stop(): void {
      clearTimeout(timer);
      pause = first;
    },
  };
}
