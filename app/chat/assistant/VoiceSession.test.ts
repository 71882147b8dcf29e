/*
 * Runs VoiceSession against a fake microphone, connection and server, with the clock under the
 * test's control. The tests close, reopen or stall a session at its various waits, then check the
 * status, how often the microphone was released and which requests went out in which order.
 */
import { voice } from '../../core/platform/voice';
import { VoiceSession } from './VoiceSession';

/**
 * The fake stream has a single track, so the number of calls tells how many times a microphone was
 * released.
 */
const stop = jest.fn();
const microphone = { getTracks: () => [{ stop }] } as unknown as MediaStream;

/**
 * Gathering is complete from the beginning, so a session goes straight on to its offer unless a
 * test changes that.
 */
class Connection extends EventTarget {
  iceGatheringState = 'complete';
  iceConnectionState = 'new';
  localDescription = { sdp: 'here I am' };
  addTrack = jest.fn();
  createOffer = async () => ({});
  setLocalDescription = async () => {};
  setRemoteDescription = async () => {};
  close = jest.fn();
  /**
   * The state is set before the event goes out, because the session reads it from the connection
   * and not from the event.
   */
  turn(state: string) {
    this.iceConnectionState = state;
    this.dispatchEvent(new Event('iceconnectionstatechange'));
  }
}
/**
 * The connection made last; after a second start it is the new one.
 */
let connection: Connection;
let sent: string[];
/** Answers an offer. */
let answer: () => void;

beforeEach(() => {
  jest.useFakeTimers();
  stop.mockClear();
  sent = [];
  jest.spyOn(voice, 'openMicrophone').mockResolvedValue(microphone);
  jest.spyOn(voice, 'createConnection').mockImplementation(() => {
    connection = new Connection();
    return connection as unknown as RTCPeerConnection;
  });
  jest.spyOn(voice, 'end').mockImplementation(() => {});
  global.fetch = jest.fn((url, init) => {
    // Keeps the method and the last part of the path, such as "POST offer" or "DELETE session".
    sent.push(`${init?.method} ${String(url).split('/').at(-1)}`);
    const response = Response.json({ type: 'answer', sdp: 'and I here' });
    // Hanging up is answered at once, while an offer hangs until the test calls answer.
    if (init?.method === 'DELETE') return Promise.resolve(response);
    return new Promise((resolve) => {
      answer = () => resolve(response);
    });
  });
});
afterEach(() => jest.useRealTimers());

/**
 * Lets waiting promises run on without moving the clock, so no time limit passes.
 */
const settle = () => jest.advanceTimersByTimeAsync(0);

test('who closes before the microphone is there is not listened to', async () => {
  let allow: (stream: MediaStream) => void = () => {};
  jest.spyOn(voice, 'openMicrophone').mockReturnValue(
    new Promise((resolve) => {
      allow = resolve;
    }),
  );
  const session = new VoiceSession(61);
  void session.startSession();
  await settle();
  await session.endSession();
  // The session is over by now and never held this stream, so the start itself has to release it.
  allow(microphone);
  await settle();
  expect([session.status(), stop.mock.calls.length, sent]).toEqual(['closed', 1, []]);
});

test('who closes while the ways to the server are looked for makes no offer', async () => {
  const session = new VoiceSession(61);
  jest.spyOn(voice, 'createConnection').mockImplementation(() => {
    connection = new Connection();
    connection.iceGatheringState = 'gathering';
    return connection as unknown as RTCPeerConnection;
  });
  void session.startSession();
  await settle();
  expect(session.isListening()).toBe(true);
  void session.endSession();
  // Gathering never completes here; its limit of three seconds lets the start go on, find itself
  // ended and send nothing.
  await jest.advanceTimersByTimeAsync(3000);
  expect([session.status(), stop.mock.calls.length, sent]).toEqual(['closed', 1, []]);
  expect(connection.close).toHaveBeenCalled();
});

test('who closes and opens again speaks only after the server has hung up', async () => {
  const session = new VoiceSession(61);
  void session.startSession();
  await settle();
  void session.endSession();
  void session.startSession();
  await settle();
  // The first offer is still on its way: hung up now, it would open a session that nobody ends.
  expect([session.status(), sent]).toEqual(['connecting', ['POST offer']]);
  // This one answer frees the old session's hang-up, and that in turn lets the second start make
  // its offer.
  answer();
  await settle();
  expect(sent).toEqual(['POST offer', 'DELETE session', 'POST offer']);
  answer();
  await settle();
  connection.turn('connected');
  expect(session.status()).toBe('connected');
  connection.turn('failed');
  await settle();
  // Two releases, one for each start.
  expect([session.status(), sent.at(-1), stop.mock.calls.length]).toEqual([
    'error',
    'DELETE session',
    2,
  ]);
});

test('a way that leads nowhere fails after half a minute', async () => {
  const session = new VoiceSession(61);
  void session.startSession();
  await settle();
  answer();
  // The 30 seconds count from the server's answer, so one second is left after this.
  await jest.advanceTimersByTimeAsync(29_000);
  expect(session.status()).toBe('connecting');
  await jest.advanceTimersByTimeAsync(1000);
  expect([session.status(), sent.at(-1)]).toEqual(['error', 'DELETE session']);
});
