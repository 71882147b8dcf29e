import { defineConfig } from '@playwright/test';

export default defineConfig({
  testDir: 'e2e',
  fullyParallel: true,
  forbidOnly: Boolean(process.env.CI),
  retries: 0,
  // More phones at once finish no earlier, but each takes so long that a story can run out of time.
  workers: Number(process.env.WORKERS) || '50%',
  reporter: 'list',
  // Patience for a busy machine: what never comes fails all the same, and shows how the phone looked.
  timeout: 120_000,
  expect: { timeout: 20_000 },
  use: {
    actionTimeout: 30_000,
    screenshot: 'only-on-failure',
    viewport: { width: 390, height: 844 },
    hasTouch: true,
    deviceScaleFactor: 2,
    // A press on what still rises, slides or unfolds may miss its button.
    contextOptions: { reducedMotion: 'reduce' },
    locale: 'en-US',
    timezoneId: 'Europe/Berlin',
    // A record of every step costs more than the app itself: ask for it with TRACE=1.
    trace: process.env.TRACE ? 'on' : 'off',
    launchOptions: {
      executablePath: process.env.CHROMIUM,
      slowMo: Number(process.env.HAND) || undefined,
      // A camera and a microphone whose use is allowed: a browser without windows cannot ask.
      args: ['--use-fake-device-for-media-stream=fps=5', '--use-fake-ui-for-media-stream'],
    },
  },
});
