import { runInThisContext } from 'node:vm';

// Jest gives tests a copy of the process's variables; the engine only looks at the real ones.
const env = runInThisContext('process').env;
const home = env.TZ;

/** Moves the tests that follow to another part of the world, until their file ends. */
export function moveTo(name: string): void {
  env.TZ = name;
}

afterAll(() => {
  if (home === undefined) delete env.TZ;
  else env.TZ = home;
});
