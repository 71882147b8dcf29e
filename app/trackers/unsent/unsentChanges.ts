import type { Day } from '../../core/dates/day';
import { emitter } from '../../core/flow/emitter';
import { oneAtATime } from '../../core/flow/oneAtATime';
import { mayHaveArrived } from '../../core/http/errors';
import { appState } from '../../core/platform/appState';
import { keptWords } from '../../core/session/keptWords';
import { bookedAt, type Instant } from '../days';
import {
  type Add,
  arrival,
  type HeldDay,
  isWaiting,
  type Reading,
  timeOf,
  together,
} from './heldDay';

// Optimistic updates for what the user changes by quick taps: glasses of water, a weight. Each change shows
// at once, belongs to the day on which it was made, and is kept here and on the phone's disk until the
// server has it, whatever becomes of the screen.

interface Options {
  /** Names them on the phone's disk. */
  name: string;
  add: Add;
  send: (day: Day, change: number, at: Instant) => Promise<unknown>;
  read: (day: Day) => Promise<Reading>;
  /** The server has a change. */
  onSent: () => unknown;
  /** It could not be sent. Told once for what the user has changed, not for every further try. */
  onFailure: (error: unknown) => unknown;
  /** An answer got lost while another phone changed the figure: it may be wrong. */
  onUnclear: () => unknown;
}

export type UnsentChanges = ReturnType<typeof unsentChanges>;

/** A change leaves when the user has tapped no more for this long. */
const QUIET_MS = 1000;
/** So many of what was entered here are kept: the newest entry on the server is one of the last. */
const KEPT_TIMES = 20;
/** So long after a failure, or the end of the app, what was sent may still reach the server. */
const LATE_MS = 5000;

export function unsentChanges({ name, add, send, read, onSent, onFailure, onUnclear }: Options) {
  const changes = emitter();
  let days = new Map<Day, HeldDay>();
  /** The times of what was entered here and is not in doubt. */
  const ours = new Set<number>();
  /** Whether an upload of a day is under way, and how many have been. */
  const uploads = new Map<Day, { isRunning: boolean; count: number }>();
  const uploadsOf = (day: Day) => uploads.get(day) ?? { isRunning: false, count: 0 };
  let isKept = false;
  let timer: ReturnType<typeof setTimeout> | undefined;
  let stopWatching: (() => void) | undefined;
  /** The user has changed something since the last message. */
  let isToBeTold = false;

  const heldOf = (day: Day): HeldDay => {
    const held = days.get(day) ?? {};
    days.set(day, held);
    return held;
  };
  const waiting = () => [...days].filter(([, held]) => isWaiting(held));

  const kept = keptWords<{ days: [Day, HeldDay][]; ours?: number[] }>(`trackers/${name}`, {
    content() {
      const unsent = waiting();
      return { hasWords: unsent.length > 0, days: unsent, ours: [...ours].slice(-KEPT_TIMES) };
    },
    /** What an earlier run of the app could not send. */
    onRead(earlier) {
      const entries = earlier?.days ?? [];
      isKept = entries.length > 0;
      for (const time of earlier?.ours ?? []) ours.add(time);
      for (const [day, before] of entries) {
        const since = days.get(day) ?? {};
        const held = { ...before, unsent: together(add, before.unsent, since.unsent) };
        days.set(day, held);
        if (since.figure !== undefined) settle(held, { ...since, figure: since.figure });
      }
      changed();
    },
    forget() {
      clearTimeout(timer);
      days = new Map();
      ours.clear();
      isKept = false;
      stopWatching?.();
      stopWatching = undefined;
    },
  });

  function changed() {
    changes.tell();
    const isWaited = waiting().length > 0;
    if (isWaited || isKept) void kept.save();
    isKept = isWaited;
    if (isWaited) {
      // The system may end an app that is put away; who comes back may have a connection again.
      stopWatching ??= appState.onChange(() => void flush());
    } else {
      stopWatching?.();
      stopWatching = undefined;
    }
  }

  /** Takes over what the server tells, and says whether what has left is in it. */
  function settle(held: HeldDay, reading: Reading, asked = Date.now()): boolean {
    const { isIn, isSure } = arrival(held, reading, add, ours);
    if (!isIn) {
      // An answer can be as slow as it was early. And the clock may have been set back meanwhile.
      if (Math.abs(asked - (held.left ?? 0)) < LATE_MS) {
        flushIn(LATE_MS);
        return false;
      }
      held.unsent = together(add, held.sending, held.unsent);
    }
    if (!isSure) onUnclear();
    if (isIn) ours.add(timeOf(held.at));
    held.sending = undefined;
    held.figure = reading.figure;
    held.newest = reading.newest;
    changed();
    return isIn;
  }

  async function deliver(day: Day, held: HeldDay): Promise<void> {
    const asked = Date.now();
    if (held.figure === undefined || held.sending !== undefined) {
      settle(held, await read(day), asked);
    }
    const { figure = 0, sending, unsent } = held;
    if (unsent === undefined || sending !== undefined) return;
    held.unsent = undefined;
    // The user has taken it back.
    if (add(figure, unsent) === figure) return changed();
    held.sending = unsent;
    held.at = bookedAt(day);
    held.left = Date.now();
    changed();
    const count = uploadsOf(day).count + 1;
    uploads.set(day, { isRunning: true, count });
    try {
      await send(day, unsent, held.at);
      held.sending = undefined;
      // What is entered for an earlier day is not the newest.
      const newest = timeOf(held.newest) > timeOf(held.at) ? held.newest : held.at;
      settle(held, { figure: add(figure, unsent), newest });
    } catch (error) {
      const failed = Date.now();
      held.left = mayHaveArrived(error) ? failed : 0;
      const known = held.left ? await read(day).catch(() => undefined) : { ...held, figure };
      if (known === undefined || !settle(held, known, failed)) throw error;
    } finally {
      uploads.set(day, { isRunning: false, count });
    }
    onSent();
  }

  function flushIn(ms: number) {
    clearTimeout(timer);
    timer = setTimeout(() => void flush(), ms);
  }

  /** Sends all that waits, day by day and never twice side by side. */
  const flush = oneAtATime(async () => {
    await kept.restore();
    for (const [day, held] of waiting()) {
      // Ends with the session: the next user has not tapped.
      if (days.get(day) !== held) return;
      try {
        await deliver(day, held);
      } catch (error) {
        if (days.get(day) === held && isToBeTold) onFailure(error);
        isToBeTold = false;
        // What is refused holds up no other day; without a connection none gets through.
        if (mayHaveArrived(error)) return;
      }
    }
  });

  return {
    subscribe: changes.on,
    flush,
    /** A day's figure with all changes; nothing while the server's is not known, unless another stands in. */
    shown(day: Day, otherwise?: number): number | undefined {
      const { figure = otherwise, sending, unsent } = days.get(day) ?? {};
      return figure === undefined
        ? undefined
        : together(add, together(add, figure, sending), unsent);
    },
    change(day: Day, change: number): void {
      const held = heldOf(day);
      held.unsent = together(add, held.unsent, change);
      isToBeTold = true;
      changed();
      flushIn(QUIET_MS);
    },
    /** Tells the server by an entry that changes nothing that a day is followed. */
    async follow(day: Day): Promise<void> {
      await kept.restore();
      // An entry in doubt is known by being the newest.
      if (waiting().length > 0) return;
      const at = bookedAt(day);
      ours.add(timeOf(at));
      send(day, 0, at).catch(() => {});
    },
    /**
     * For whoever reads a day from the server: call it before, and what it gives with the figure. One
     * that was read while an upload was under way may or may not hold it, and is left out.
     */
    reading(day: Day): (reading: Reading) => void {
      const before = uploadsOf(day);
      const asked = Date.now();
      return (reading) => {
        const isClear = !before.isRunning && before.count === uploadsOf(day).count;
        if (isClear) settle(heldOf(day), reading, asked);
      };
    },
  };
}
