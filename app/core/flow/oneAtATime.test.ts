/*
 * Asks a second time after zero to nine microtasks, so that some request falls just as the first
 * run ends, and expects exactly one more run.
 */
import { oneAtATime } from './oneAtATime';

test('what is asked for while a run ends is done, whatever the moment', async () => {
  let runs = 0;
  const run = oneAtATime(async () => {
    runs += 1;
  });
  for (let ticks = 0; ticks < 10; ticks += 1) {
    void run();
    for (let tick = 0; tick < ticks; tick += 1) await null;
    const before = runs;
    void run();
    await new Promise(setImmediate);
    expect(runs).toBe(before + 1);
  }
});
