/*
 * Runs the calls of the experts' API against a faked `fetch`, so the real handling of status and
 * body is tested. Each test sets one answer and checks what the caller gets: a value, an empty
 * result or an error with its words.
 */
import {
  createClientTimeslots,
  createPreferences,
  fetchClientTimeslots,
  fetchExperts,
  fetchPreferences,
} from './api';

const server = jest.fn();
// The reset drops the answer set by the test before.
beforeEach(() => {
  server.mockReset();
  global.fetch = server;
});
/**
 * Builds a new `Response` for each call, because a body can be read just once and some tests call
 * several times on one answer.
 */
const answer = (body: unknown, status = 200) =>
  server.mockImplementation(async () => new Response(JSON.stringify(body), { status }));

// The wish for preferences counts before the status, hence the same offer for 404 and 500.
test.each([
  [404, { pref_required: true }, 'preferences needed'],
  [500, { pref_required: true }, 'preferences needed'],
  [404, { message: 'Nobody' }, 'none'],
  [200, { service: { role: 'Therapist' } }, expect.objectContaining({ providers: [] })],
])('an answer %i with %j means %j', async (status, body, offer) => {
  answer(body, status);
  expect(await fetchExperts(1)).toEqual(offer);
});

// Without `pref_required`, a status from 500 on throws, where a 404 would mean 'none'.
test('a server in trouble does not say that there are no experts', async () => {
  answer({ message: 'Back soon' }, 503);
  await expect(fetchExperts(1)).rejects.toThrow('Back soon');
});

test('odd records of experts drop out, and single texts are lists of one', async () => {
  answer({ providers: [null, 'x', { id: 7, ratings: '4.5', degree: 'PhD', languages: null }] });
  expect(await fetchExperts(1)).toMatchObject({
    providers: [{ id: 7, ratings: 4.5, degree: ['PhD'], languages: [], specialization: [] }],
  });
});

test('an answer that was saved without a value is no preference, and gaps in a list drop out', async () => {
  const sleep = { value: 1, name: 'Sleep' };
  answer({
    preference: [{ name: 'Gender' }, null, { name: 'Specialization', value: [null, sleep] }],
  });
  expect(await fetchPreferences(1)).toMatchObject({
    preference: [{ name: 'Gender' }, { name: 'Specialization', value: [sleep] }],
  });
});

test('what the server has none of is no failure, all else is one, with its own words', async () => {
  answer({ message: 'Not found' }, 404);
  expect(await fetchPreferences(1)).toBeNull();
  expect(await createPreferences(1, {})).toBeNull();
  expect(await fetchClientTimeslots(1)).toEqual([]);
  // A body without a message leaves the words to the call: its own `failure` where it has one,
  // else the general text.
  answer(null, 500);
  await expect(fetchPreferences(1)).rejects.toThrow('Something went wrong');
  await expect(fetchClientTimeslots(1)).rejects.toThrow('Failed to fetch timeslots');
  const slots = { slots: [], days: [], timezone: 'UTC', preference_id: 1 };
  await expect(createClientTimeslots(slots)).rejects.toThrow('Failed to update timeslots');
});
