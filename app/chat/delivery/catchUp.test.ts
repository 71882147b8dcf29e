/*
 * Checks from which moment missed messages are asked for after a lost connection, and when the
 * chats are loaded as a whole. The tests note gaps, switch the socket's connected flag by hand and
 * then read the start times back from the mocked requests. Catching up is stopped before and after
 * each test, so a repeat that is still due does not reach into the next one.
 */
import { authActions, type ChatMessage, chatActions, store } from '../../core/store';
import { socket } from '../socket/socket';
import { catchUp, stopCatchingUp } from './catchUp';
import { missEverything, rememberGap, serverTime } from './gap';

/** What was taken back meanwhile may be two hours older. */
const MARGIN_MS = 121 * 60_000;
/**
 * Minutes past 59 roll over into hours: 400 gives 16:40 of the same day.
 */
const at = (minute: number) => new Date(Date.UTC(2026, 0, 5, 10, minute));

/** Since when each request asked for messages. */
const asked = () =>
  jest.mocked(fetch).mock.calls.map(([, init]) => {
    const { last_disconnect } = JSON.parse(String(init?.body));
    // Adds back the margin that a request subtracts, so a test can compare with the gap as it was
    // noted. A request without a start time stays without one.
    return last_disconnect && new Date(Date.parse(last_disconnect) + MARGIN_MS);
  });
/**
 * Made anew for each request, since the body of a Response can be read once.
 */
const answer = () => Response.json({ messages: [] });

beforeEach(() => {
  stopCatchingUp();
  socket.connected = true;
  store.dispatch(authActions.login('token', { id: 1 }));
  global.fetch = jest.fn(async () => answer());
});
afterEach(stopCatchingUp);

it('asks from the earliest gap on until the server has answered', async () => {
  // The first request fails, so its gap from minute 5 has to be put back. The later gap at minute
  // 7 must not replace it, and the second request starts at 5 again.
  jest.mocked(fetch).mockImplementationOnce(async () => Response.json({}, { status: 500 }));
  rememberGap(at(5));
  rememberGap(at(9));
  await catchUp();
  rememberGap(at(7));
  await catchUp();
  expect(asked()).toEqual([at(5), at(5)]);
});

it('an answer closes only the gap that it was asked for', async () => {
  let answerNow: (response: Response) => void = () => {};
  jest.mocked(fetch).mockImplementationOnce(() => new Promise((resolve) => (answerNow = resolve)));
  rememberGap(at(5));
  const first = catchUp();
  // Lets the first request take its gap and get under way. Noted any sooner, minute 8 would merge
  // into the gap from minute 5.
  await jest.requireActual('node:timers/promises').setTimeout(0);
  rememberGap(at(8));
  // Asked for meanwhile, it follows when the first one is done.
  const second = catchUp();
  answerNow(answer());
  await Promise.all([first, second]);
  expect(asked()).toEqual([at(5), at(8)]);
});

it('who asks without a connection asks again for what came after the answer', async () => {
  const newest = { id: 5, created_at: at(3).toISOString() } as ChatMessage;
  store.dispatch(chatActions.setChatRoomsMessages([{ room_id: 7, messages: [newest] }]));
  // The connection is missing when the first call starts and there before its answer arrives. What
  // counts is the start, so a new gap is noted and the second call asks from the newest message
  // held, minute 3.
  socket.connected = false;
  rememberGap(at(1));
  const first = catchUp();
  socket.connected = true;
  await Promise.all([first, catchUp()]);
  expect(asked()).toEqual([at(1), at(3)]);
});

it('the chats are loaded again only when a connection tells what comes after them', async () => {
  const loads = async () => {
    await catchUp();
    // The chats are loaded from a timer that is set as catching up ends, so the count has to wait
    // a moment longer.
    await jest.requireActual('node:timers/promises').setTimeout(5);
    return jest.mocked(fetch).mock.calls.filter(([url]) => String(url).endsWith('/chat/user'));
  };
  missEverything(at(5).getTime());
  socket.connected = false;
  expect(await loads()).toHaveLength(0);
  socket.connected = true;
  expect(await loads()).toHaveLength(1);
});

it('a phone whose clock is ahead asks from the newest message on', async () => {
  const newest = { id: 5, created_at: at(3).toISOString() } as ChatMessage;
  // A message still waiting to be sent carries the phone's own time. It must not pass for the
  // newest one, or the request would start hours too late.
  const pending = { id: -1, created_at: at(400).toISOString() } as ChatMessage;
  store.dispatch(chatActions.setChatRoomsMessages([{ room_id: 7, messages: [pending, newest] }]));
  rememberGap(serverTime(at(300).getTime()));
  await catchUp();
  expect(asked()).toEqual([at(3)]);
});
