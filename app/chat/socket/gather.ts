/** A rest in which a burst collects, short enough to pass for "at once". */
const REST_MS = 50;

/**
 * Runs jobs in their order. One that comes alone runs at once; those of a burst run together, so that
 * hundreds of messages redraw the screen a few times instead of hundreds of times.
 */
export function gather(onError: (error: unknown) => void) {
  let jobs: (() => void)[] = [];
  let isResting = false;
  const run = () => {
    const due = jobs;
    jobs = [];
    isResting = due.length > 0;
    if (!isResting) return;
    setTimeout(run, REST_MS);
    for (const job of due) {
      try {
        job();
      } catch (error) {
        // What one event lacks must not cost the others.
        onError(error);
      }
    }
  };
  return (job: () => void) => {
    jobs.push(job);
    if (!isResting) run();
  };
}
