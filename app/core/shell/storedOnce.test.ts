// Two phones of one user on bad networks. Answers get lost, come late or refuse; people try again, think
// of something else or sign out in between, and both phones may add the same. Each seed is another day:
// DAYS=10000 plays more of them, and DAY=17 that one alone.
import { Day, Phone, pause, toItsEnd, type Wish } from '../../../jest/badNetwork';

const { DAYS = 60, DAY } = process.env;
/**
 * The environment gives strings: `DAY=17` becomes [17] and wins over `DAYS`; with neither, the
 * seeds are 0 to 59.
 */
const seeds = DAY ? [Number(DAY)] : Array.from({ length: Number(DAYS) }, (_, seed) => seed);

jest.useFakeTimers();
// A minute and 200 ms for each seed: 60 seeds get 72 seconds, 10,000 get 2,060.
jest.setTimeout(60_000 + seeds.length * 200);
const phones = ['org.zevanor.quelmo.app', 'org.zevanor.therapy'].map(
  (edition) => new Phone(edition),
);

/** What went wrong, by seed. */
async function faultsOf(play: (day: Day) => Promise<void>) {
  const faults: [number, string[]][] = [];
  for (const seed of seeds) {
    // Each begins at the same hour, or a seed would not come again.
    jest.setSystemTime(Date.UTC(2027, 0, 4, 10));
    const day = new Day(seed);
    await play(day);
    if (day.faults.length > 0) faults.push([seed, [...new Set(day.faults)]]);
  }
  return faults;
}

test('a form that is saved until it works is one record, with what was written last', async () => {
  const field = { id: 1, type: 'TextField' };
  const formOf = (value: string) => ({
    fieldValues: { 1: { ...field, value } },
    uploadedFiles: {},
  });

  const write = async (phone: Phone, day: Day) => {
    await phone.begin(day, 1);
    // Ids rise here, as the forms' do.
    const at = (id: number) => day.stored[id - 1] as Wish;
    const textIn = (form: { fieldValues: Record<string, { value?: unknown }> }) =>
      String(form.fieldValues[1]?.value);
    // Where nobody may look, nothing can be known.
    const look = <Answer>(work: () => Answer) =>
      phone.ask(work).catch(() => Promise.reject(new phone.app.ConnectivityError()));
    const shown = () => day.stored.map((_, place) => place + 1);
    const store: Parameters<typeof phone.app.saverOf>[0] = {
      keyOf: (id) => [id],
      ids: () => look(shown),
      shown,
      read: (id) => look(() => formOf(at(id).text).fieldValues as never),
      create: (form) => phone.ask((owner) => day.add(owner, { text: textIn(form), note: 0 }), true),
      update: (id, form) => phone.ask(() => Object.assign(at(id), { text: textIn(form) }), true),
    };
    for (let note = 0; note < 4; note += 1) {
      // Marks the record of one form, as '1/3' for the second phone's fourth. The text only grows
      // behind it, so `startsWith` below finds whatever this form stored.
      const title = `${phones.indexOf(phone)}/${note}`;
      // One saver for all presses of a form: it has to know again what a press whose answer was
      // lost has already stored.
      const save = phone.app.saverOf(store);
      let [text, isSaved] = [title, false];
      for (let press = 0; press < 12 && !isSaved; press += 1) {
        phone.isRefused = false;
        isSaved = await save(formOf(text) as never).then(
          () => true,
          () => false,
        );
        if (isSaved && phone.isRefused) day.faults.push('refused, and told as done');
        // After a failure the user may write on, '0/2' becoming '0/2+'. The earlier text may have
        // arrived all the same, and the next press must then change that record, not add another.
        if (!isSaved && day.dice.chance(0.3)) text += '+';
        await pause(1000 + day.dice.below(5000));
        phone.isOffline = day.dice.chance(0.2);
      }
      const records = day.stored.filter((one) => one.text.startsWith(title));
      // More than one record is wrong even when no press succeeded; the text is compared only if
      // the form was told as saved.
      if (records.length > 1) day.faults.push('twice');
      if (isSaved && records[0]?.text !== text) day.faults.push('told as stored');
    }
  };
  expect(await faultsOf((day) => toItsEnd(...phones.map((phone) => write(phone, day))))).toEqual(
    [],
  );
});

test('two forms over one record take nothing from each other, whenever they are saved', async () => {
  const [phone] = phones as [Phone];
  const play = async (day: Day) => {
    await phone.begin(day, 1);
    const record = { name: '', nick: '' };
    const write = async (field: keyof typeof record) => {
      for (let note = 0; note < 4; note += 1) {
        let [text, isSaved] = [`${note}`, false];
        for (let press = 0; press < 12 && !isSaved; press += 1) {
          if (day.dice.chance(0.3)) text += '+';
          const sent = text;
          // The whole record is written back, so a form that merged into an old reading would undo
          // the other's field. `read` gives a copy, as an answer from a server would be, and
          // cannot follow changes made later.
          isSaved = await phone.app
            .saveOver(
              { key: ['record'], read: () => phone.ask(() => ({ ...record })) },
              (newest) => ({ ...newest, [field]: sent }),
              (whole) => phone.ask(() => void Object.assign(record, whole), true),
            )
            .then(
              () => true,
              () => false,
            );
          await pause(1000 + day.dice.below(5000));
          // Looked at after the pause, in which the other form may have saved over it.
          if (isSaved && record[field] !== text) day.faults.push(`${record[field]} for ${text}`);
          phone.isOffline = day.dice.chance(0.2);
        }
      }
    };
    await toItsEnd(write('name'), write('nick'));
  };
  expect(await faultsOf(play)).toEqual([]);
});

/** Counts glasses by quick taps, on a phone whose app the system may end at any moment. */
async function tap(phone: Phone, day: Day, told: () => void): Promise<number> {
  const { dice } = day;
  await phone.begin(day, 1);
  const { storage, unsentChanges } = phone.app;
  const today = new Date().toISOString().slice(0, 10) as never;
  const read = () => phone.ask((owner) => glassesOf(day, owner));
  const start = (name: string) => {
    // Shared by the calls of one run; once it is over their promises stay open, so nothing is told
    // of success or failure.
    const life = { isOver: false };
    const live = async <Answer>(work: () => Promise<Answer>): Promise<Answer> => {
      const answer = life.isOver ? undefined : await work();
      // An app that has ended does nothing more, and learns nothing.
      return life.isOver ? new Promise(() => {}) : (answer as Answer);
    };
    const glasses = unsentChanges({
      name,
      add: (before, change) => before + change,
      // An entry keeps the change in `note` and its time in `text`, which `glassesOf` adds up and
      // sorts.
      send: (_, note, at) =>
        live(() => phone.ask((owner) => day.add(owner, { text: at, note }), true)),
      read: () => live(read),
      onSent: () => {},
      onFailure: () => {},
      onUnclear: () => life.isOver || told(),
    });
    void glasses.follow(today);
    void glasses.flush();
    return { glasses, life, name };
  };
  // Nobody taps on two phones in the very same millisecond, by which their entries are told apart.
  await pause(dice.below(1000));
  // The name is part of the key under which the taps are written, and a fresh number keeps one
  // day's from another's.
  let run = start(`glasses-${dice.below(1e9)}`);
  const look = async () => {
    // Called before the question goes out; what it returns takes the answer, so taps in between
    // fall inside the span it covers.
    const tell = run.glasses.reading(today);
    await read().then(tell, () => {});
  };
  let sum = 0;
  for (let count = 0; count < 10; count += 1) {
    if (dice.chance(0.3)) void look();
    const change = dice.of([1, 1, 1, -1]);
    run.glasses.change(today, change);
    sum += change;
    // The first throw picks the bound, the second the pause below it: bursts of taps mix with
    // waits of up to 20 seconds.
    await pause(dice.below(dice.of([500, 4000, 20_000])));
    if (dice.chance(0.05)) {
      run.life.isOver = true;
      // The new run starts from a copy under a longer name, so that what the old one still writes
      // cannot reach it.
      const next = `${run.name}+`;
      await storage.set(
        `written/trackers/${next}`,
        await storage.get(`written/trackers/${run.name}`),
      );
      run = start(next);
    }
    phone.isOffline = dice.chance(0.2);
  }
  await pause(100_000);
  day.isCalm = true;
  phone.isOffline = false;
  for (let round = 0; round < 4; round += 1) {
    void run.glasses.flush();
    // An answer may still be a minute late.
    await pause(20_000);
  }
  await look();
  if (run.glasses.shown(today) !== glassesOf(day, 1).figure) day.faults.push('shown');
  return sum;
}

function glassesOf(day: Day, owner: number) {
  const entries = day.stored.filter((one) => one.owner === owner);
  const newest = entries
    .map(({ text }) => text)
    .sort()
    .at(-1);
  // Notes 1, 1 and -1 give a figure of 1; without entries it is 0 and `newest` is undefined.
  return { figure: entries.reduce((all, { note }) => all + note, 0), newest };
}

test.each([
  ['on one phone add up, and nobody is asked to check them', phones.slice(0, 1)],
  ['on both phones add up, or their user is told to check them', phones],
])('quick taps %s', async (_, used) => {
  const play = async (day: Day) => {
    let isTold = false;
    const sums: number[] = [];
    const told = () => {
      isTold = true;
    };
    await toItsEnd(...used.map(async (phone) => sums.push(await tap(phone, day, told))));
    const sum = sums.reduce((all, one) => all + one, 0);
    const { figure } = glassesOf(day, 1);
    // One phone knows all its own taps, so a request to check them is a fault in itself. With two,
    // sums of 6 and 4 have to give 10, unless the user was told.
    if (isTold && used.length === 1) day.faults.push('asked for nothing');
    if (figure !== sum && !isTold) day.faults.push(`${figure} for ${sum}`);
  };
  expect(await faultsOf(play)).toEqual([]);
});
