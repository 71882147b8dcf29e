/*
 * Plays histories of taps, uploads and broken connections against `unsentChanges` with a fake
 * server. A history is a row of words, each of which runs one of the `steps`; `setUp` keeps the
 * server's figures, the uploads that have left and the taps made, so that the three can be
 * compared. After each step the day must show all its taps, wherever they are on their way. The
 * last tests end the session instead and look at what still leaves.
 */
import { addDays, type Day, today } from '../../core/dates/day';
import { ConnectivityError, ServerError } from '../../core/http/errors';
import { phone } from '../../core/platform/phone.web';
import { storage } from '../../core/platform/storage';
import { clearTraces, endSession, SESSION_EXPIRED } from '../../core/session/endSession';
import { authActions, store } from '../../core/store';
import { type UnsentChanges, unsentChanges } from './unsentChanges';

beforeEach(async () => {
  jest.useFakeTimers();
  await storage.clear();
});

const START = 60;
/**
 * Lets promises and timers that are already due run, without moving the clock on.
 */
const settled = () => jest.advanceTimersByTimeAsync(0);

/** A server whose uploads wait until the history says what becomes of them. */
function setUp(isWeight: boolean) {
  // The same rule serves the changes under test and the fake server, so both agree on what an
  // upload does to a figure.
  const add = (before: number, change: number) => (isWeight ? change : before + change);
  const figures = new Map<Day, number>();
  const figureOf = (day: Day) => figures.get(day) ?? START;
  const sent: { day: Day; change: number; end: (error?: Error) => void }[] = [];
  let isOffline = false;
  const told = jest.fn();
  let runs = 0;
  // The default is read at the call, so each start keeps its own number while `restarted` raises
  // `runs`.
  const start = (run = runs) =>
    unsentChanges({
      name: 'test',
      add,
      send: (day, change) =>
        new Promise<void>((resolve, reject) => {
          sent.push({ day, change, end: (error) => (error ? reject(error) : resolve()) });
        }),
      async read(day) {
        // An app that was closed does nothing more.
        if (run !== runs) await new Promise(() => {});
        if (isOffline) throw new ConnectivityError('Unable to reach services');
        // No `newest` is told, so `arrival` has only the figure to go by. If 2 glasses left at 60,
        // reading 62 means that they are in, and 60 that they are not.
        return { figure: figureOf(day) };
      },
      onSent: () => {},
      onFailure: told,
      onUnclear: told,
    });
  let changes: UnsentChanges = start();
  let day: Day = today();
  const taps = new Map<Day, number>();
  const answered = () => {
    const upload = sent.at(-1);
    if (!upload) throw new Error('Nothing was sent');
    return upload;
  };
  // Books the latest upload without answering it, so that each step can decide what the app hears.
  // Inside `setUp` the name hides the imported `store`.
  const store = () => {
    const upload = answered();
    figures.set(upload.day, add(figureOf(upload.day), upload.change));
    return upload;
  };
  const tap = (step: number) => {
    taps.set(day, (taps.get(day) ?? 0) + step);
    // A weight is passed on as the new total and glasses as the step: a first tap is 61 for the
    // one and 1 for the other. `taps` counts steps for both.
    changes.change(day, isWeight ? (changes.shown(day) ?? 0) + step : step);
  };

  const steps: Record<string, () => unknown> = {
    '+': () => tap(1),
    '-': () => tap(-1),
    second: () => jest.advanceTimersByTimeAsync(1000),
    while: () => jest.advanceTimersByTimeAsync(5000),
    stored: () => store().end(),
    refused: () => answered().end(new ServerError('No', 400)),
    // Only the answer is lost.
    lost: () => store().end(new ConnectivityError('Unable to reach services')),
    // The connection has broken, and the request arrives all the same.
    late: () => store(),
    cut: () => answered().end(new ConnectivityError('Unable to reach services')),
    offline: () => {
      isOffline = true;
    },
    online: () => {
      isOffline = false;
    },
    // What the screen does when it closes or shows another day.
    left: () => changes.flush(),
    tomorrow: () => {
      // Not awaited, since the upload may stay open until a later step answers it. From here on,
      // taps and checks are about the new day.
      void changes.flush();
      day = addDays(day, 1);
      changes.reading(day)({ figure: figureOf(day) });
    },
    // The screen reads the day, as it does whenever the user comes back.
    read: () => changes.reading(day)({ figure: figureOf(day) }),
    away: () => {
      phone.background();
      phone.foreground();
    },
    restarted: () => {
      runs += 1;
      changes = start();
      void changes.flush();
    },
  };
  return {
    changes: () => changes,
    sent,
    told,
    async run(history: string) {
      changes.reading(day)({ figure: START });
      for (const step of history.split(' ')) {
        void steps[step]?.();
        await settled();
        // Holds for both kinds, because a weight also moves by one with each tap.
        const expected = START + (taps.get(day) ?? 0);
        expect({ step, shown: changes.shown(day, START) }).toEqual({ step, shown: expected });
      }
    },
    // Asks the server's figures, not the shown ones: a tap that was lost or booked twice would
    // make a day differ from 60 plus its taps.
    isComplete: () => [...taps].every(([on, count]) => figureOf(on) === START + count),
  };
}

/**
 * `uploads` counts all that left, repeats included. `failures` counts the calls of `onFailure` and
 * `onUnclear` together, as both are the same mock.
 */
type History = [string, string, uploads: number, failures?: number];
/**
 * In the one with the lost answer, two glasses leave together and the server goes to 62 although
 * the app hears of an error. The third tap must then leave alone: sending all three again would
 * end at 65 rather than 63.
 */
const histories: History[] = [
  ['quick taps leave together', '+ + + second stored second', 1],
  ['what is taken back never leaves', '+ - second second', 0],
  [
    'taps during a slow upload leave after it',
    '+ + second + second second stored stored second',
    2,
  ],
  ['a refusal keeps the change for the next tap', '+ second refused second + second stored', 2, 1],
  ['a lost answer is not sent again', '+ + second lost second + second stored', 2],
  [
    'nor after a time without connection',
    '+ second offline lost second online + second stored',
    2,
    1,
  ],
  [
    'what did not arrive leaves when the user is back',
    '+ second offline cut while online away stored',
    2,
    1,
  ],
  ['what may still arrive is not sent again at once', '+ second cut away late while', 1, 1],
  ['after a while it is', '+ second cut while stored', 2, 1],
  ['leaving does not wait', '+ left stored', 1],
  ['a day keeps its taps', '+ + tomorrow stored + second stored second', 2],
  [
    'an answer read meanwhile does not set it back',
    '+ second read + read stored read second stored read',
    2,
  ],
  [
    'a closed app goes on where it was',
    '+ second offline cut + restarted while online away stored',
    2,
    1,
  ],
  [
    'also when only the answer was missing',
    '+ second offline lost restarted online away second',
    1,
    1,
  ],
];

describe.each([
  ['glasses', false],
  ['a weight', true],
])('%s', (_, isWeight) => {
  test.each(histories)('%s', async (_name, history, uploads, failures = 0) => {
    const world = setUp(isWeight);
    await world.run(history);
    expect(world.isComplete()).toBe(true);
    expect(world.sent).toHaveLength(uploads);
    expect(world.told).toHaveBeenCalledTimes(failures);
  });
});

test('what the server refuses of one day does not hold up another', async () => {
  const { run, sent } = setUp(true);
  await run('+ second refused tomorrow refused + second refused');
  // Nothing was stored, so the new day also starts from 60 and its own tap makes 61. The first
  // day's change, refused twice, is still waiting then.
  expect(sent.at(-1)).toMatchObject({ day: addDays(today(), 1), change: START + 1 });
});

test('the next user of the phone gets nothing of it', async () => {
  const { changes, run, sent } = setUp(false);
  await run('+ +');
  // Awaited only after the clock has moved: under fake timers, a wait inside it would not end by
  // itself.
  const ended = endSession();
  await jest.advanceTimersByTimeAsync(10_000);
  await ended;
  expect(changes().shown(today())).toBeUndefined();
  expect(sent).toEqual([]);
});

test.each([
  ['the same user', 1, [{ day: today(), change: 2 }]],
  ['another one', 2, []],
])('when the server ends the session, they wait: %s signs in', async (_, id, uploads) => {
  store.dispatch(authActions.login('first', { id: 1 }));
  const { changes, run, sent } = setUp(false);
  await run('+ +');
  const ended = endSession(SESSION_EXPIRED);
  await jest.advanceTimersByTimeAsync(10_000);
  await ended;
  // Gets the id of whoever signs in next. The taps were made by user 1, so they may leave for 1
  // and must be gone for 2.
  await clearTraces(id);
  void changes().flush();
  await settled();
  expect(sent).toMatchObject(uploads);
});

test('what waits behind an upload is not sent for the next user', async () => {
  const { run, sent } = setUp(false);
  await run('+ second refused tomorrow refused + second');
  // Counted while the second day's upload is still open and the first day's refused tap waits. The
  // answer to that upload comes after the session has ended and must not set the waiting tap off.
  const uploads = sent.length;
  const ended = endSession();
  await jest.advanceTimersByTimeAsync(10_000);
  await ended;
  sent.at(-1)?.end(new ServerError('Your session has expired', 401));
  await settled();
  expect(sent).toHaveLength(uploads);
});
