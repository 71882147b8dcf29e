/*
 * Checks the challenge requests against a replaced fetch: which address and form go out, and how
 * odd answers are read. Each test first calls server() with the answer it wants, then runs the
 * request, and only then looks at what was noted. The real call, path and record code runs in
 * between, so these tests cover that as well.
 */
import {
  createChallengeHandler,
  getChallenge,
  getChallengeCreateParams,
  getChallengeInvite,
  getChallengeMemberLeaderboard,
  getChallengeTeamLeaderBoard,
  getOverview,
  getUserChallenge,
  getUserChallengeList,
} from './api';

/** Answers everything with this, and notes what is asked. */
function server(answer: unknown, status = 200) {
  // The Response is made inside the function because a body can be read only once; a second
  // request needs a fresh one.
  const asked = jest.fn(async (_url: unknown, _init?: RequestInit) =>
    Response.json(answer, { status }),
  );
  global.fetch = asked as typeof fetch;
  // These are functions because nothing has been asked yet when server() returns. The address and
  // the form are those of the first request; the address loses its scheme and host, the form
  // becomes a list of pairs.
  return {
    paths: () => asked.mock.calls.map(([url]) => new URL(String(url)).pathname),
    address: () => String(asked.mock.calls[0]?.[0]).replace(/^https?:\/\/[^/]+/, ''),
    form: () => [...((asked.mock.calls[0]?.[1]?.body as FormData) ?? [])],
  };
}

test.each([
  [() => getUserChallengeList(1, 10, 'current'), '/user/challenge?page=1&size=10&period=current'],
  [() => getChallengeMemberLeaderboard(7, 1, 15), '/challenge/7/member/leaderboard?page=1&size=15'],
  [
    () => getChallengeMemberLeaderboard('7', 2, 15, 'Ana M'),
    '/challenge/7/member/leaderboard?page=2&size=15&query=Ana+M',
  ],
])('only what is given is asked for', async (ask, address) => {
  // The boards come wrapped in an object, the list of challenges as a bare array. Only the end is
  // compared, since the server's base address may bring a path of its own.
  const { address: asked } = server(address.includes('leaderboard') ? { leaderboard: [] } : []);
  await ask();
  expect(asked().endsWith(address)).toBe(true);
});

test('what is off, empty or 0 has no part in the form of a new challenge', async () => {
  const { form } = server({ challengeID: 3 });
  await createChallengeHandler({
    name: 'Walk',
    desc: '',
    mode_id: 1,
    tracker_id: 2,
    target: 5000,
    start: '2024-08-01T00:00:00.000Z',
    end: '2024-08-08T00:00:00.000Z',
    is_private: true,
    allow_manual_entry: false,
    max_member_count: 0,
  });
  // The pairs are compared in order, too: formOf appends in the order of the given fields and
  // turns numbers and true into text.
  expect(form()).toEqual([
    ['name', 'Walk'],
    ['mode_id', '1'],
    ['tracker_id', '2'],
    ['target', '5000'],
    ['start', '2024-08-01T00:00:00.000Z'],
    ['end', '2024-08-08T00:00:00.000Z'],
    ['is_private', 'true'],
  ]);
});

test('numbers that come as text count, times without a zone are in UTC, and gaps cost nothing', async () => {
  server({ id: '5', target: '90', start: '2024-08-01T06:00:00', tracker: null });
  expect(await getUserChallenge(5)).toMatchObject({
    id: 5,
    target: 90,
    start: '2024-08-01T06:00:00.000Z',
    end: '',
    tracker: { name: '', unit: '' },
    isAdmin: false,
  });
  // A target of 0 would be reached each day.
  server({ id: 5 });
  expect(await getUserChallenge(5)).not.toHaveProperty('target');
});

// With a size of 2, two rows came and one was dropped as unreadable. Whether a page is the last
// depends on the rows that came, not on the one that is left; otherwise the list would end here.
test('a full page of which one row is odd is not the last', async () => {
  const team = { id: 1, name: 'Stairs', img: null, value: '12' };
  server({ leaderboard: [team, null], userTeamId: '1' });
  expect(await getChallengeTeamLeaderBoard(7, 1, 2)).toEqual({
    rows: [{ id: 1, name: 'Stairs', img: '', value: 12 }],
    isLast: false,
    userTeamId: 1,
    isUserAdmin: false,
  });
});

// In an address "." and ".." are resolved away and an empty token leaves no segment, so the
// request would reach another path. The refusal comes before any request, hence the empty list of
// paths.
test.each(['', '.', '..'])('the invitation "%s" asks for nothing', async (token) => {
  const { paths } = server({});
  await expect(getChallengeInvite(token)).rejects.toThrow('Challenge Not found');
  expect(paths()).toEqual([]);
});

test.each([
  [() => getChallenge(7), null],
  [() => getChallengeInvite('T'), { challenge: null }],
  [getOverview, null],
  [getChallengeCreateParams, { challenge_modes: [], trackers: [], max_challenge_days: 60 }],
])('an answer about nothing is a failure', async (ask, answer) => {
  server(answer);
  await expect(ask()).rejects.toThrow('Something went wrong');
});
