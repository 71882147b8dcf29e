/*
 * Checks which addresses the requests ask for and how odd answers are read. Where a request is
 * made, the global fetch is replaced first, so nothing reaches a server.
 */
import {
  fetchClientServiceActivities,
  fetchCompletedPathwayUserActivity,
  fetchProviderServiceActivities,
  fetchServiceActivities,
} from './api';
import { activity } from './records';

/**
 * Takes the address from the latest call of the mocked fetch and cuts off the host, so the
 * expected values hold for any configured server.
 */
const asked = () => {
  const { pathname, search } = new URL(String(jest.mocked(fetch).mock.lastCall?.[0]));
  return pathname + search;
};

type Ask = [address: string, ask: () => Promise<unknown>];
const asks: Ask[] = [
  ['/pathway/activity?langCode=en', () => fetchServiceActivities(0, false, 'en')],
  [
    '/pathway/activity?serviceId=4&allActivity=true&langCode=en',
    () => fetchServiceActivities(4, true, 'en'),
  ],
  ['/pathway/activity-completed?page=2&langCode=en', () => fetchCompletedPathwayUserActivity(2)],
  // Here the server wants to be told that no service is meant.
  ['/pathway/provider/activities?serviceId=0', () => fetchProviderServiceActivities()],
  [
    '/pathway/provider/client/57/activity?serviceId=3&allActivity=true&client_id=57',
    () => fetchClientServiceActivities(3, true, 57),
  ],
];

test.each(asks)('%s', async (address, ask) => {
  // One answer serves the whole table: it has `user_activity` for the lists of activities and
  // `data` for the completed page.
  global.fetch = jest.fn(async () =>
    Response.json({ user_activity: [], data: { activities: [] } }),
  );
  await ask();
  expect(asked()).toBe(address);
});

test('an odd entry does not take the others along', async () => {
  const walk = { id: 1, activity: { name: 'Walk' } };
  // The null and the entry without an activity are dropped; only the walk is left.
  global.fetch = jest.fn(async () => Response.json({ user_activity: [null, { id: 2 }, walk] }));
  expect(await fetchServiceActivities(0, false, 'en')).toMatchObject([walk]);
});

test('an activity opens by itself only where the server says true, and in no other way', () => {
  const opens = [true, 'true', 1, undefined].map((auto_open) => activity({ auto_open }).auto_open);
  expect(opens).toEqual([true, false, false, false]);
});
