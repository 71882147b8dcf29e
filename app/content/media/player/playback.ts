import { MINUTE } from '../../../core/dates/dates';
import { emitter } from '../../../core/flow/emitter';
import type { MediaPlayer } from '../../../core/platform/mediaPlayer';

/** What the controls show. Times are in seconds. */
export interface PlaybackState {
  isPaused: boolean;
  progress: number;
  /** 0 until it is known. */
  duration: number;
  isBuffering: boolean;
  speed: number;
  /** It has played at least once. */
  hasBegun: boolean;
  /** The player is dead after an error: only a new one, with a fresh address, plays on. */
  isBroken: boolean;
}

interface Options {
  /** Tells from when to when it was listened to, each moment once. */
  onListened: (start: Date, end: Date) => void;
  /** Played to its end. */
  onEnd: () => void;
  /** It broke off while it played. */
  onFailure: () => void;
}

export type Playback = ReturnType<typeof createPlayback>;

export const SPEEDS = [0.5, 1, 1.5, 2];

/** Buffering, seeking and the end tell for a moment that nothing plays. */
const PASSING_MS = 500;

/**
 * Steers a player, follows what else steers it (calls, alarms, the lock screen), and keeps account of
 * the time that somebody listens. It is told in windows of a minute; whatever ends the playing ends the
 * open window, too.
 */
export function createPlayback(
  player: MediaPlayer,
  { onListened, onEnd, onFailure }: Options,
  before: Partial<PlaybackState> = {},
) {
  const changes = emitter();
  let state: PlaybackState = {
    isPaused: true,
    progress: 0,
    duration: 0,
    isBuffering: false,
    speed: 1,
    hasBegun: false,
    isBroken: false,
    ...before,
  };
  const set = (change: Partial<PlaybackState>) => {
    const names = Object.keys(change) as (keyof PlaybackState)[];
    // A paused player goes on saying where it is.
    if (names.every((name) => state[name] === change[name])) return;
    state = { ...state, ...change };
    changes.tell();
  };

  /** When the open window began. */
  let start: number | undefined;
  /** When the player was last heard of. */
  let sign = 0;
  /** What the player last said of itself, unless we have steered it since. */
  let said: { isPlaying: boolean; at: number } | undefined;

  function begin(at = Date.now()) {
    start = at;
    sign = at;
    set({ isPaused: false, hasBegun: true });
  }
  function tell(now = Date.now()) {
    if (start === undefined) return;
    // Some phones put a whole app to sleep, and its sound with it: nobody has listened since.
    const end = now - sign > MINUTE ? sign : now;
    // A pause that is noticed late may lie in the window before.
    if (end > start) onListened(new Date(start), new Date(end));
    start = undefined;
  }
  function end(at?: number) {
    tell(at);
    set({ isPaused: true });
  }

  /** Takes over what others did to the player. */
  function follow() {
    if (!said || Date.now() - said.at < PASSING_MS) return;
    const { isPlaying, at } = said;
    if (isPlaying && state.isPaused && player.playing) {
      // It may have been chosen in the pause.
      player.playbackRate = state.speed;
      begin(at);
    }
    const isStill = !player.playing && player.status === 'readyToPlay';
    if (!isPlaying && !state.isPaused && isStill) end(at);
  }

  /** Every second, also in the background, where Android's timers stand still. */
  function beat(progress: number) {
    // A broken player would say that it is at the start.
    if (state.isBroken) return;
    const now = Date.now();
    if (start !== undefined && now - start >= MINUTE) {
      tell(now);
      start = now;
    }
    sign = now;
    set({ progress });
    follow();
  }

  const seek = (to: number) => {
    const progress = Math.max(0, Math.min(to, state.duration || 0));
    player.currentTime = progress;
    // It shows at once, and does not jump back until the player has followed.
    set({ progress });
  };
  const pause = () => {
    said = undefined;
    player.pause();
    end();
  };
  /** Once more from the start, when the user wants it. */
  const stop = () => {
    pause();
    seek(0);
  };

  return {
    subscribe: changes.on,
    state: () => state,
    play() {
      if (!state.isPaused || state.isBroken) return;
      said = undefined;
      if (state.duration > 0 && state.progress >= state.duration) seek(0);
      // On iPhones the speed alone would start a paused player.
      player.playbackRate = state.speed;
      player.play();
      begin();
    },
    pause,
    stop,
    seek,
    changeSpeed() {
      const speed = SPEEDS[(SPEEDS.indexOf(state.speed) + 1) % SPEEDS.length] ?? 1;
      if (!state.isPaused) player.playbackRate = speed;
      set({ speed });
    },
    /** Listens to the player until the function that it gives is called, which ends the playing. */
    watch() {
      let timer: ReturnType<typeof setTimeout> | undefined;
      // Where the player before this one broke off.
      if (state.progress > 0) player.currentTime = state.progress;
      const listeners = [
        player.addListener('timeUpdate', ({ currentTime }) => beat(currentTime)),
        player.addListener('playingChange', ({ isPlaying }) => {
          said = { isPlaying, at: Date.now() };
          clearTimeout(timer);
          timer = setTimeout(follow, PASSING_MS);
        }),
        player.addListener('statusChange', ({ status }) => {
          const { duration } = player;
          const isBroken = status === 'error';
          const wasPlaying = !state.isPaused;
          if (isBroken) end();
          set({
            isBuffering: status === 'loading',
            // iPhones may mend it by themselves.
            isBroken: isBroken || (state.isBroken && status !== 'readyToPlay'),
            ...(duration > 0 && Number.isFinite(duration) && { duration }),
          });
          if (isBroken && wasPlaying) onFailure();
        }),
        player.addListener('playToEnd', () => {
          // Moving to the end of a paused medium does not count as playing it.
          if (state.isPaused) return;
          stop();
          onEnd();
        }),
      ];
      return () => {
        clearTimeout(timer);
        for (const listener of listeners) listener.remove();
        tell();
      };
    },
  };
}
