import type { Day } from '../../core/dates/day';
import { mayHaveArrived } from '../../core/http/errors';
import { appState } from '../../core/platform/appState';
import { oneAtATime } from '../../core/platform/oneAtATime';
import { signal } from '../../core/platform/signal';
import { keptWords } from '../../core/session/keptWords';
import { bookedAt, type Instant } from '../days';

// What the user changes by quick taps: glasses of water, a weight. Each change shows at once, belongs to
// the day on which it was made, and is kept here and on the phone's disk until the server has it,
// whatever becomes of the screen. Of each day we hold
//
//   figure    What the server has, as far as we know.
//   sending   What has left. Without an answer nobody knows whether it arrived: then the day is read
//             again before anything else leaves, and its new figure tells.
//   unsent    What was changed since.
//
// and show the three taken together.

/** A day's figure as the server tells it, and the moment of the newest entry of all days. */
export interface Reading {
  figure: number;
  newest?: string;
}

interface Held extends Partial<Reading> {
  sending?: number;
  /** The moment under which it is booked. */
  at?: Instant;
  /** When it left or, if it has failed, when it did. */
  left?: number;
  unsent?: number;
}

interface Ways {
  /** Names them on the phone's disk. */
  name: string;
  /** What a change makes of a figure, or of an earlier change: glasses add up, a weight replaces. */
  add: (before: number, change: number) => number;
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
/** So long after a failure, or the end of the app, what was sent may still reach the server. */
const LATE_MS = 5000;

const momentOf = (text = '') => Date.parse(text) || 0;

const isWaiting = ({ sending, unsent }: Held) => sending !== undefined || unsent !== undefined;

export function unsentChanges({ name, add, send, read, onSent, onFailure, onUnclear }: Ways) {
  const changes = signal();
  let days = new Map<Day, Held>();
  /** How many uploads of a day have begun or ended. */
  const uploads = new Map<Day, number>();
  let isKept = false;
  let timer: ReturnType<typeof setTimeout> | undefined;
  let stopWatching: (() => void) | undefined;
  /** The user has changed something since the last message. */
  let isToBeTold = false;

  const together = (before: number | undefined, change: number | undefined) =>
    before === undefined || change === undefined ? (change ?? before) : add(before, change);

  const heldOf = (day: Day): Held => {
    const held = days.get(day) ?? {};
    days.set(day, held);
    return held;
  };
  const waiting = () => [...days].filter(([, held]) => isWaiting(held));

  const kept = keptWords<{ days: [Day, Held][] }>(`trackers/${name}`, {
    content: () => ({ days: waiting() }),
    /** What an earlier run of the app could not send. */
    onRead(earlier) {
      const entries = earlier?.days ?? [];
      isKept = entries.length > 0;
      for (const [day, before] of entries) {
        const since = days.get(day) ?? {};
        const held = { ...before, unsent: together(before.unsent, since.unsent) };
        days.set(day, held);
        if (since.figure !== undefined) settle(held, { ...since, figure: since.figure });
      }
      changed();
    },
    forget() {
      clearTimeout(timer);
      days = new Map();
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

  /**
   * Takes over what the server tells, and says whether what has left is in it. That is certain when the
   * newest entry is our own, or none has come since; otherwise the figure alone tells, which another
   * phone may have changed by as much.
   */
  function settle(held: Held, { figure, newest }: Reading, asked = Date.now()): boolean {
    const { sending, left = 0 } = held;
    const [own, before, last] = [held.at, held.newest, newest].map(momentOf) as [
      number,
      number,
      number,
    ];
    const fits = figure === together(held.figure, sending);
    const isOwn = last === own && own > before;
    // Entries of earlier days are never the newest, and a server may tell no moment.
    const isOld = last === before && own > before && last > 0;
    const isIn = sending === undefined || isOwn || (fits && !isOld);
    const isSure = isOwn || isOld || (last === before && (fits || figure === held.figure));
    if (!isIn) {
      // An answer can be as slow as it was early. And the clock may have been set back meanwhile.
      if (Math.abs(asked - left) < LATE_MS) {
        flushIn(LATE_MS);
        return false;
      }
      held.unsent = together(sending, held.unsent);
    }
    if (sending !== undefined && !isSure) onUnclear();
    held.sending = undefined;
    Object.assign(held, { figure, newest });
    changed();
    return isIn;
  }

  async function deliver(day: Day, held: Held): Promise<void> {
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
    const count = () => uploads.set(day, (uploads.get(day) ?? 0) + 1);
    count();
    try {
      await send(day, unsent, held.at);
      settle(held, { figure: add(figure, unsent), newest: held.at });
    } catch (error) {
      const failed = Date.now();
      held.left = mayHaveArrived(error) ? failed : 0;
      const known = held.left ? await read(day).catch(() => undefined) : { ...held, figure };
      if (known === undefined || !settle(held, known, failed)) throw error;
    } finally {
      count();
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
      // Whoever has signed out meanwhile has nothing here any more, and the next user has not tapped.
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
      return figure === undefined ? undefined : together(together(figure, sending), unsent);
    },
    change(day: Day, change: number): void {
      const held = heldOf(day);
      held.unsent = together(held.unsent, change);
      isToBeTold = true;
      changed();
      flushIn(QUIET_MS);
    },
    /**
     * For whoever reads a day from the server: call it before, and what it gives with the figure. One
     * that was read while an upload was under way may or may not hold it, and is left out.
     */
    reading(day: Day): (reading: Reading) => void {
      const before = uploads.get(day) ?? 0;
      const asked = Date.now();
      return (reading) => {
        const isClear = before % 2 === 0 && before === (uploads.get(day) ?? 0);
        if (isClear) settle(heldOf(day), reading, asked);
      };
    },
  };
}
