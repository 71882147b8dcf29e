/** A rest in which a burst collects, short enough to pass for "at once". */
const REST_MS = 50;

/**
 * Hands events on in their order. One that comes alone goes at once; those of a burst go together, so
 * that hundreds of messages redraw the screen a few times instead of hundreds of times.
 */
export function gather<Event>(handle: (events: Event[]) => void) {
  let events: Event[] = [];
  let isResting = false;
  const run = () => {
    const due = events;
    events = [];
    isResting = due.length > 0;
    if (!isResting) return;
    setTimeout(run, REST_MS);
    handle(due);
  };
  return (event: Event) => {
    events.push(event);
    if (!isResting) run();
  };
}
