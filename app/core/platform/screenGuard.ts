import { screenCapture } from './screenCapture';

const COVER = '#000000';

// What was done last, not what the platform reports.
let on = false;

/** Prepares the guard that hides the app from screenshots and the app switcher. */
export async function setupScreenGuard(turnOn = true): Promise<void> {
  await screenCapture.configure({ keepMs: 1000 });
  if (turnOn) await enableScreenGuard();
}

export async function enableScreenGuard(): Promise<void> {
  await screenCapture.block(COVER);
  on = true;
}

export async function disableScreenGuard(): Promise<void> {
  await screenCapture.allow();
  on = false;
}

export const isScreenGuardEnabled = () => on;
