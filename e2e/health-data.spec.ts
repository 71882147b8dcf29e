/*
 * Syncs health data from a simulated phone to the dev server, once on Android with a change of the
 * tracker app and once on an iPhone that first refuses access. The stories steer the phone through
 * `window.phone.health` inside the page, and the first compares the phone's records with the
 * samples that the server kept.
 */
import type { Page } from '@playwright/test';
import { healthSyncs } from '../dev-server/features/healthData.ts';
import { button, expect, openScreen, test } from './story.ts';

const MAYA = 'maya@example.com';
/**
 * The exact match matters for the status: "Status:" alone is found before the sync, and "Status:
 * syncing" after it.
 */
const says = (page: Page, text: string) =>
  expect(page.getByText(text, { exact: true })).toBeVisible();
/**
 * Counts back from today across the ends of months, so `day(3)` on the 10th gives the 7th. The
 * result is the date in UTC, which is why the page that uses it runs in that time zone.
 */
const day = (ago: number) => {
  const date = new Date();
  date.setDate(date.getDate() - ago);
  return date.toISOString().slice(0, 10);
};

async function choose(page: Page, field: string, date: string) {
  await page.getByRole('button', { name: field }).click();
  await page.getByLabel('Date', { exact: true }).fill(date);
  await button(page, 'OK').click();
}

test('an Android phone syncs the data of one app, each record once, in place of another app’s', async ({
  server,
  openApp,
}) => {
  const page = await openApp({ as: MAYA, timezoneId: 'UTC' });
  await openScreen(page, 'ManagePermissions');
  await button(page, 'Active Calories Burned').click();
  await page.getByRole('radio', { name: 'Pulseband Companion' }).click();
  await button(page, 'Start Sync').click();
  await expect(page.getByText('synced from Stridely isn’t compatible')).toBeVisible();
  await button(page, 'Confirm').click();
  await says(page, 'Tracker app: Pulseband Companion');

  await page.evaluate(() => {
    // Small pages make the phone hand out its records in several pieces, so a sync that stopped
    // after the first would fall short of the count below.
    window.phone.health.pageSize = 50;
  });
  await button(page, 'Resync').click();
  await choose(page, 'To', day(1));
  await choose(page, 'From', day(3));
  // The data arrive, but the phone does not hear of it.
  server.faults.lose('POST /health-data/active_calories');
  await button(page, 'Sync data').click();
  await says(page, 'Something went wrong');
  // Sends again what the server already has. The size compared below would be too large if a
  // record were kept twice.
  await button(page, 'Sync data').click();
  await expect(button(page, 'Sync data')).toBeHidden();

  // With them came what the server has never had: some weeks.
  const { samples } = healthSyncs(server.world).get('1 active_calories') ?? {};
  const sources = new Set([...(samples?.values() ?? [])].map(({ source }) => source));
  // This function runs inside the page and cannot see the variables around it, so the first moment
  // that counts, thirty days back, is handed over as an argument.
  const count = await page.evaluate(
    (first) => {
      const isMeant = ({ kind, origin, start }: (typeof window.phone.health.records)[number]) =>
        kind === 'activeEnergy' && origin === 'example.pulseband.watch' && start >= first;
      return window.phone.health.records.filter(isMeant).length;
    },
    Date.parse(day(30)),
  );
  expect([samples?.size, ...sources]).toEqual([count, 'example.pulseband.watch']);

  await button(page, 'Stop Syncing').click();
  await says(page, 'Choose a Tracker App');
});

test('who gives an iPhone’s app access is led to the sync, and from there back', async ({
  server,
  openApp,
}) => {
  const page = await openApp({ as: MAYA, system: 'ios' });
  await openScreen(page, 'ManagePermissions');
  // Opened on top of the permissions screen, so that Back at the end has somewhere to return to.
  await openScreen(page, 'HealthAccess', { data_type: 'steps', health_sync_status: 'not-syncing' });
  await page.evaluate(() => {
    window.phone.health.refuses = true;
  });
  await button(page, 'Grant Access').click();
  await says(page, 'Required access not provided');
  await page.evaluate(() => {
    window.phone.health.refuses = false;
  });
  await button(page, 'Grant Access').click();
  await says(page, 'Status:');
  server.faults.fail('/health-data/start-sync', 503, { message: 'Please come back later' }, 1);
  await button(page, 'Start Sync').click();
  await says(page, 'Please come back later');
  await button(page, 'Start Sync').click();
  await says(page, 'Status: syncing');
  await button(page, 'Back').click();
  await says(page, 'Health Permissions');
});
