/*
 * Checks the account of listening that createPlayback keeps, against a fake player and a fake
 * clock. Each history is a line of steps and seconds; the steps act on the playback as the user
 * would, or on the player as the system would. The windows told are written down as seconds since
 * the clock's start and compared as text. The clock must be faked before a player is made, since
 * the player's ticking runs on it.
 */
import type { MediaPlayer } from '../../../core/platform/mediaPlayer';
import { createPlayback } from './playback';

type Listener = (event: object) => void;

/** A player of ten minutes. The systems tell of the end in a different order. */
function aPlayer(system: 'ios' | 'android' | 'browser') {
  const listeners = new Map<string, Listener>();
  // Listeners are called at once, within the step that causes the event. After they are removed
  // the ticking goes on, but reaches nobody.
  const emit = (name: string, event = {}) => listeners.get(name)?.(event);
  const player = {
    playing: false,
    status: 'readyToPlay',
    duration: 600,
    currentTime: 0,
    playbackRate: 1,
    play: () => set(true),
    pause: () => set(false),
    addListener: (name: string, listener: Listener) => {
      listeners.set(name, listener);
      return { remove: () => listeners.delete(name) };
    },
  };
  function set(isPlaying: boolean) {
    // Only a real change is told, so pausing a player that is still already causes no event.
    if (player.playing === isPlaying) return;
    player.playing = isPlaying;
    emit('playingChange', { isPlaying });
  }
  const change = (status: string) => {
    player.status = status;
    emit('statusChange', { status });
  };
  // It ticks while paused, too. The position does not advance by itself: it changes only when the
  // playback seeks.
  setInterval(() => emit('timeUpdate', { currentTime: player.currentTime }), 1000);
  return {
    player: player as unknown as MediaPlayer,
    /** A call, an alarm, the lock screen. */
    silence: () => set(false),
    wake: () => set(true),
    stall() {
      change('loading');
      set(false);
    },
    goOn() {
      change('readyToPlay');
      set(true);
    },
    // A browser says that it has paused before it tells of the end, Android turns idle first, and
    // iOS does neither. The last call changes nothing where the playback has already stopped the
    // player.
    finish() {
      if (system === 'browser') set(false);
      if (system === 'android') change('idle');
      emit('playToEnd');
      set(false);
    },
    fail() {
      change('error');
      set(false);
    },
  };
}

beforeEach(() => jest.useFakeTimers({ now: 0 }));

function setUp(system: Parameters<typeof aPlayer>[0] = 'android') {
  const phone = aPlayer(system);
  const windows: string[] = [];
  const told = { ends: 0, failures: 0 };
  const playback = createPlayback(phone.player, {
    onListened: (start, end) => {
      windows.push(`${Math.round(+start / 1000)}-${Math.round(+end / 1000)}`);
    },
    onEnd: () => {
      told.ends += 1;
    },
    onFailure: () => {
      told.failures += 1;
    },
  });
  // Watching starts before the first step, because without listeners no event would reach the
  // playback. What it returns serves as the step "leave".
  const leave = playback.watch();
  const steps: Record<string, () => void> = {
    play: playback.play,
    pause: playback.pause,
    stop: playback.stop,
    leave,
    'to the end': () => playback.seek(600),
    'the phone sleeps for a night': () => jest.setSystemTime(Date.now() + 8 * 3_600_000),
    silence: phone.silence,
    wake: phone.wake,
    stall: phone.stall,
    'go on': phone.goOn,
    finish: phone.finish,
    fail: phone.fail,
  };
  return {
    player: phone.player,
    playback,
    told,
    /** Steps, and the seconds between them. */
    run(history: string): string {
      // A number lets that many seconds pass, anything else is looked up by its exact name. A name
      // that is not in the table does nothing.
      for (const step of history.split(', ')) {
        if (Number(step)) jest.advanceTimersByTime(Number(step) * 1000);
        else steps[step]?.();
      }
      // The windows pile up over several runs of one set-up, so a second run returns those of the
      // first as well.
      return windows.join(' ');
    },
  };
}

// In the call at 59.8 the beat at 60 closes 0-60 and opens a new window. The pause is taken over
// only at 60.3, dated 59.8, which lies before that window, so nothing more is told. After the
// night the last sign was at 20, so the first window ends there, and the next begins with the beat
// at 28821.
test.each([
  ['a minute at a time', 'play, 150, pause, 70', '0-60 60-120 120-150'],
  ['stopped', 'play, 20, stop, 70, stop, leave', '0-20'],
  ['left as it plays', 'play, 20, leave, 70', '0-20'],
  ['a call that comes in', 'play, 20, silence, 90, leave', '0-20'],
  ['a call as a minute ends', 'play, 59.8, silence, 90, leave', '0-60'],
  ['the lock screen starts it again', 'play, 20, silence, 10, wake, 20, pause', '0-20 30-50'],
  ['a slow network is waited for', 'play, 20, stall, 10, go on, 10, pause', '0-40'],
  ['it breaks off', 'play, 20, fail, 70, leave', '0-20'],
  [
    'a phone that puts the app to sleep',
    'play, 20, the phone sleeps for a night, 5, pause',
    '0-20 28821-28825',
  ],
  ['the end is reached with a finger while it pauses', 'to the end, finish, 5, leave', ''],
])('time that is listened to is told once: %s', (_, history, windows) => {
  expect(setUp().run(history)).toBe(windows);
});

test.each(['ios', 'android', 'browser'] as const)('the end on %s', (system) => {
  const { run, playback, told } = setUp(system);
  expect(run('play, 30, finish, 5')).toBe('0-30');
  expect(playback.state()).toMatchObject({ isPaused: true, progress: 0 });
  // The first end left five silent seconds, from 30 to 35, which belong to no window.
  expect(run('play, 10, finish, 5, leave')).toBe('0-30 35-45');
  expect(told).toEqual({ ends: 2, failures: 0 });
});

test('a speed that was chosen in a pause counts, too, when the lock screen starts it again', () => {
  const { run, playback, player } = setUp();
  run('play, 5, pause, 5');
  playback.changeSpeed();
  // The player keeps its old speed in the pause, since setting it could start the sound. The new
  // one is applied once the restart has lasted half a second.
  expect(player.playbackRate).toBe(1);
  run('wake, 2');
  expect(player.playbackRate).toBe(1.5);
});

test('a player that broke off says so, and waits for a new one', () => {
  const { run, playback, told } = setUp();
  run('play, 5, fail, play, 5');
  expect(playback.state()).toMatchObject({ isPaused: true, isBroken: true });
  // The second play is refused, so there is nothing that could fail again.
  expect(told.failures).toBe(1);
});
