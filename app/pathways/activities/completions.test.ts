/*
 * Runs `completeActivity` against the app's real query client with `fetch` replaced. Each test
 * puts lists into the cache, completes an activity and looks at what the cache holds afterwards.
 */
import { queryClient } from '../../core/http/queryClient';
import { pathwayKeys } from '../api';
import { type UserActivity, userActivity } from '../records';
import { pathwayTexts } from '../texts';
import { completeActivity, isUnderWay } from './completions';

// What it tells the user stays a while.
jest.useFakeTimers();
// The client is shared by both tests and is emptied only at the end; the second test overwrites
// the one key that it uses.
afterAll(() => queryClient.clear());

const walk = userActivity({ id: 7, activity: { name: 'Walk' } });

test('an activity that stands in several lists is sent once, and all of them show it', async () => {
  const lists = [
    pathwayKeys.activities(1, 'en'),
    pathwayKeys.activities(0, 'en', true),
    pathwayKeys.providerActivities(),
  ];
  for (const key of lists) queryClient.setQueryData(key, [walk, { ...walk, id: 8 }]);
  // No list is on show, so that none is read again.
  global.fetch = jest.fn(async () => Response.json({}));

  // Not awaited: the id is marked before the first `await` inside, so the second call finds it and
  // returns at once, although it asks for a skip.
  const first = completeActivity({ userActivityId: 7 }, pathwayTexts.english);
  const second = completeActivity({ userActivityId: 7, skip: true }, pathwayTexts.english);
  expect(isUnderWay(7)).toBe(true);
  await Promise.all([first, second]);

  expect(isUnderWay(7)).toBe(false);
  expect(fetch).toHaveBeenCalledTimes(1);
  for (const key of lists) {
    // Entry 8 stays false, which shows that only the entry with the matching id is changed.
    const states = queryClient.getQueryData<UserActivity[]>(key)?.map(({ completed }) => completed);
    expect(states).toEqual([true, false]);
  }
});

test('without an answer nobody is told that it is done, and the lists are read again', async () => {
  const key = pathwayKeys.activities(1, 'en');
  queryClient.setQueryData(key, [walk]);
  global.fetch = jest.fn().mockRejectedValue(new TypeError('Network request failed'));
  await completeActivity({ userActivityId: 7 }, pathwayTexts.english);
  // The list is marked as done only after the request succeeds, so a rejected one leaves `walk` as
  // it was.
  expect(queryClient.getQueryState(key)).toMatchObject({ data: [walk], isInvalidated: true });
});
