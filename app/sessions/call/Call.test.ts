/*
 * Checks that a `Call` gives back whatever it takes of the phone, however it ends, and keeps it
 * through disturbances. A fake engine records its state in `mockEngines`, and tests play the
 * engine's part by sending events through `tell`. `taken` counts what is held at a moment; the
 * first table expects nothing at the end, the second a call in full swing. Time is faked, so
 * waiting is done with `pass`.
 */
import type { CallEngine, EngineEvent, Link } from '../../core/platform/calls/callEngine';
import { phone } from '../../core/platform/phone.web';
import { endSession } from '../../core/session/endSession';
import { Call } from './Call';

/** What the engine of one call has of the phone. */
interface Engine {
  /**
   * The callback that `Call` hands to its engine; a test calls it to report an event.
   */
  tell: (event: EngineEvent) => void;
  isAlive: boolean;
  isFilming: boolean;
  isHeard: boolean;
  token: string;
}
/**
 * Jest lifts `jest.mock` above the imports and lets its factory refer to outer variables only if
 * their names begin with `mock`.
 */
const mockEngines: Engine[] = [];
let mockPermission: Promise<boolean>;
let mockFault: string | undefined;

jest.mock('../../core/platform/calls/callEngine', () => ({
  askForCameraAndMicrophone: () => mockPermission,
  createCallEngine(tell: Engine['tell']): CallEngine {
    const own = { tell, isAlive: true, isFilming: false, isHeard: false, token: '' };
    mockEngines.push(own);
    // Changes the recorded object in place, so that a test holding it sees the new state.
    const set = (next: Partial<Engine>) => void Object.assign(own, next);
    return {
      initialize() {
        // Thrown only on initializing, when the engine has already been recorded as alive: a
        // failed start must release it, too.
        if (mockFault) throw new Error(mockFault);
      },
      open: () => set({ isFilming: true, isHeard: true }),
      join: (token) => set({ token }),
      setAudio: (isHeard) => set({ isHeard }),
      setVideo: (isFilming) => set({ isFilming }),
      film: (isFilming) => set({ isFilming }),
      showOthers() {},
      switchCamera() {},
      isOnSpeaker: () => true,
      renewToken: (token) => set({ token }),
      // Turns off microphone and camera, but the engine stays alive until `release`. It sends no
      // 'left' either; a test does that itself, or withholds it.
      leave: () => set({ isFilming: false, isHeard: false }),
      release: () => set({ isAlive: false }),
    };
  },
}));

const connection = { channelId: 'u-1', localUid: 1 };
const joined = { type: 'joined', connection, elapsed: 9 } as const;
const left = { type: 'left', connection, stats: {} } as const;
const link = (one: Link) => ({ type: 'link', link: one, state: 0, reason: 0 }) as const;
const other = { type: 'userJoined', uid: 2, elapsed: 9 } as const;

const newCall = (uuid = 'u-1') =>
  new Call({ uuid, uid: 1, token: 'first' }, { audio: true, video: true });
/**
 * The newest engine. Whoever needs an earlier one has to keep it before the next is created.
 */
const engine = () => mockEngines.at(-1) as Engine;
/**
 * Even with 0 it lets pending promises run on, which is what most steps need.
 */
const pass = (ms = 0) => jest.advanceTimersByTimeAsync(ms);

async function enter(call: Call) {
  // Not awaited, because entering may hang on a permission that a test has yet to give.
  void call.enter();
  await pass();
}
async function join(call: Call) {
  await enter(call);
  engine().tell(joined);
  engine().tell(other);
}

/**
 * Read anew at each request, so a test can replace it in the middle of a call.
 */
let answer: () => Response;
beforeEach(() => {
  jest.useFakeTimers();
  // Empties the same array, to which the mocked module holds on.
  mockEngines.splice(0);
  mockPermission = Promise.resolve(true);
  mockFault = undefined;
  Object.assign(phone, { calls: [], acceptsCalls: true, alerts: [] });
  answer = () => Response.json({ status: true, data: { token: 'fresh' } });
  global.fetch = jest.fn(async () => answer());
});

/** What is still taken of the phone. */
const taken = () => ({
  engines: mockEngines.filter(({ isAlive }) => isAlive).length,
  microphones: mockEngines.filter(({ isHeard }) => isHeard).length,
  cameras: mockEngines.filter(({ isFilming }) => isFilming).length,
  calls: phone.calls.length,
  isKeptAwake: phone.isKeptAwake,
});
const NOTHING = { engines: 0, microphones: 0, cameras: 0, calls: 0, isKeptAwake: false };

type Steps = (call: Call) => Promise<unknown>;

test.each<[string, Steps, Call['state']['stage'] | 'over']>([
  [
    'hanging up, twice',
    async (call) => {
      await join(call);
      call.hangUp();
      call.hangUp();
      // The engine must outlive hanging up until it tells that it has left, while microphone and
      // camera go off at once.
      expect(taken()).toMatchObject({ engines: 1, microphones: 0, cameras: 0 });
      engine().tell(left);
    },
    'over',
  ],
  [
    'hanging up on an engine that never tells that it has left',
    async (call) => {
      await join(call);
      call.hangUp();
      // No 'left' is sent, so the call has to let go by itself within these three seconds.
      await pass(3000);
    },
    'over',
  ],
  [
    'hanging up before the channel was reached',
    async (call) => {
      await enter(call);
      call.hangUp();
    },
    'over',
  ],
  [
    'going during the question for the camera',
    async (call) => {
      // The promise's executor runs at once, so `allow` is the real resolver by the time it is
      // called below.
      let allow = (_: boolean) => {};
      mockPermission = new Promise((resolve) => {
        allow = resolve;
      });
      await enter(call);
      call.leave();
      allow(true);
    },
    'preparing',
  ],
  [
    'going while the phone still thinks about the call',
    async (call) => {
      phone.acceptsCalls = false;
      await enter(call);
      call.leave();
      await pass();
      // The phone's consent comes after the user has gone and must not leave a call behind.
      phone.acceptCall();
    },
    'preparing',
  ],
  [
    'refusing camera and microphone',
    async (call) => {
      mockPermission = Promise.resolve(false);
      await enter(call);
    },
    'open',
  ],
  [
    'the phone’s own call screen',
    async (call) => {
      await join(call);
      phone.endCall();
      engine().tell(left);
      // The phone reports the end a second time, after the call is over; that must change nothing.
      phone.endCall();
    },
    'over',
  ],
  [
    'an engine that does not start',
    async (call) => {
      mockFault = 'No camera';
      await enter(call);
      expect(call.state.error?.message).toBe('No camera');
    },
    'failed',
  ],
  [
    'a connection that fails, and tells of success afterwards',
    async (call) => {
      await enter(call);
      engine().tell(link('failed'));
      // Late news of success must not revive a call that has failed.
      engine().tell(joined);
      engine().tell(link('connected'));
    },
    'failed',
  ],
  [
    'a ban',
    async (call) => {
      await join(call);
      engine().tell(link('banned'));
      engine().tell(left);
      // A ban leaves the stage 'open' and shows as an obstacle, unlike a failed connection.
      expect(call.state).toMatchObject({ obstacle: 'banned', others: [], stay: undefined });
    },
    'open',
  ],
  [
    'the engine leaving by itself',
    async (call) => {
      await join(call);
      // The same event as after hanging up, but nobody asked for it, so the call counts as failed
      // and not as over.
      engine().tell(left);
    },
    'failed',
  ],
  [
    'signing out',
    async (call) => {
      await join(call);
      void endSession();
      await pass();
      engine().tell(left);
    },
    'open',
  ],
])('nothing of the phone is taken any more after %s', async (_, steps, stage) => {
  const call = newCall();
  await steps(call);
  await pass();
  expect(taken()).toEqual(NOTHING);
  // `isOver` goes before the stage, so a row that names a stage also proves that the call is not
  // over.
  expect(call.state.isOver ? 'over' : call.state.stage).toBe(stage);
});

test.each<[string, Steps]>([
  ['a new token', async () => engine().tell({ type: 'tokenExpiring' })],
  [
    'a token that cannot be had',
    async () => {
      // The renewal now meets a 500: the user gets one alert, and the call goes on with the token
      // it has.
      answer = () => new Response(null, { status: 500 });
      engine().tell({ type: 'tokenExpiring' });
      await pass();
      expect(phone.alerts).toHaveLength(1);
    },
  ],
  [
    'the background',
    async () => {
      phone.background();
      // In the background the others still hear the user but no longer see them. The common check
      // at the end wants the camera back.
      expect(taken()).toMatchObject({ microphones: 1, cameras: 0 });
      phone.foreground();
    },
  ],
  [
    'another call',
    async (call) => {
      phone.holdCall();
      expect(call.state.isHeld).toBe(true);
      expect(taken()).toMatchObject({ microphones: 0 });
      call.resume();
    },
  ],
  [
    'being muted in the phone’s own call screen',
    async () => {
      phone.muteCall();
      expect(taken()).toMatchObject({ microphones: 0 });
      phone.muteCall(false);
    },
  ],
  [
    'a break of the connection',
    async () => {
      engine().tell(link('reconnecting'));
      engine().tell(link('connected'));
    },
  ],
])('the call outlives %s', async (_, steps) => {
  const call = newCall();
  await join(call);
  await steps(call);
  // Longer than the three seconds that hanging up may take, so that a delayed ending would show.
  await pass(5000);
  expect(taken()).toEqual({ engines: 1, microphones: 1, cameras: 1, calls: 1, isKeptAwake: true });
  expect(call.state).toMatchObject({ stage: 'open', isHeld: false, others: [{ uid: 2 }] });
  // Ends the call, because `beforeEach` does not reset `phone.isKeptAwake`.
  call.hangUp();
  engine().tell(left);
  await pass();
});

test('a second call waits until the first has let go, and is not touched by what comes late', async () => {
  const [first, second] = [newCall(), newCall('u-2')];
  await join(first);
  // Kept now, since `engine()` will mean the second call's engine later on.
  const [old] = mockEngines;
  await enter(second);
  // Who changes their mind has to wait, too.
  second.leave();
  await enter(second);
  // Entering, leaving and entering again has created no engine while the first is still alive.
  expect(mockEngines).toHaveLength(1);
  old?.tell(left);
  await pass();
  engine().tell(joined);
  // From here on the first call's engine and the call itself speak up late; the second must keep
  // all it has.
  old?.tell(left);
  old?.tell(link('failed'));
  first.leave();
  await pass(5000);
  expect(taken()).toEqual({ engines: 1, microphones: 1, cameras: 1, calls: 1, isKeptAwake: true });
  expect(phone.calls).toMatchObject([{ id: 'u-2' }]);
  // Its screen comes to light again when the second one closes.
  await enter(first);
  expect(phone.calls).toMatchObject([{ id: 'u-2' }]);
  second.hangUp();
  engine().tell(left);
  await pass();
  expect(taken()).toEqual(NOTHING);
});

test('who joins again after the phone has forgotten the first time stays in', async () => {
  // The phone does not take the first call, which is hung up in that state. Clearing `calls` then
  // makes the phone forget it.
  phone.acceptsCalls = false;
  const first = newCall();
  await enter(first);
  first.hangUp();
  Object.assign(phone, { calls: [], acceptsCalls: true });
  const second = newCall();
  await join(second);
  // Gives anything left over from the first call time to strike the second, which has the same
  // uuid.
  await pass(5000);
  expect(taken()).toEqual({ engines: 1, microphones: 1, cameras: 1, calls: 1, isKeptAwake: true });
  second.hangUp();
  engine().tell(left);
  await pass();
  expect(taken()).toEqual(NOTHING);
});

test('who comes back to the call joins with a fresh token, as quiet and unseen as before', async () => {
  const call = newCall();
  await join(call);
  expect(engine().token).toBe('first');
  call.toggleAudio();
  call.toggleVideo();
  call.leave();
  engine().tell(left);
  await join(call);
  expect(mockEngines).toHaveLength(2);
  // 'fresh' comes from the faked request, so the token was fetched again and not reused. Sound and
  // picture stay off, although `open` turns both on in the fake engine.
  expect(engine()).toMatchObject({ token: 'fresh', isHeard: false, isFilming: false });
  call.hangUp();
  engine().tell(left);
  await pass();
  // After hanging up, unlike after leaving, entering again takes nothing of the phone.
  await enter(call);
  expect(taken()).toEqual(NOTHING);
});
