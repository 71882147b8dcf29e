/*
 * Runs `saverOf` against a small server in memory, whose next change can be made to fail before or
 * after it takes effect. The tests look at what `records` holds in the end, since the saver gets
 * the same error either way and has to find out for itself what arrived. After a failure
 * everything that asks the server fails too, until the test sets `isOffline` back; only then can
 * the saver look for its record.
 */
import type { PickedFile } from '../../../core/files/filePickers';
import { ConnectivityError } from '../../../core/http/errors';
import {
  addFiles,
  answered,
  answersOf,
  type FieldValues,
  formOf,
  removeNewFile,
  removeStoredFile,
  type TemplateFormState,
} from './form';
import { type RecordStore, saverOf } from './saver';

const text = { id: 1, type: 'TextField' };
const mood = { id: 2, type: 'TextField' };
const letters = { id: 3, type: 'FileUpload' };
const picked = (name: string): PickedFile => ({
  name,
  type: 'text/plain',
  uri: `blob:${name}`,
  blob: new Blob([name]),
});

/**
 * 'lost' makes the change and loses the answer, 'cut' loses the request itself. Both throw the
 * same error.
 */
type Fate = 'answered' | 'lost' | 'cut';
/** What becomes of the next change. */
let fate: Fate;
let isOffline: boolean;
/**
 * The record with the id 1 lies at index 0. New ones go to the end, so the newest has the highest
 * id, as `RecordStore` demands.
 */
let records: FieldValues[];

/** As the server does: the listed files stay, the new ones join them. Phones encode their names. */
function stored(form: TemplateFormState): FieldValues {
  const answers = answersOf(form).map((answer) => {
    // Each storing gives a file a new `downloadUrl`. The saver tells stored files apart by it, so
    // two of the same name must not share one.
    const added = (form.uploadedFiles[answer.id] ?? []).map(({ name, type, blob }, index) => ({
      name: encodeURIComponent(name),
      type,
      size: blob.size,
      downloadUrl: `s3://${name}/${records.length}/${index}/${Math.random()}`,
    }));
    // Only answers with `fileInfo` take files. `answersOf` gives an empty one to a field that has
    // nothing but new files, so those are not dropped here.
    return [
      answer.id,
      answer.fileInfo ? { ...answer, fileInfo: [...answer.fileInfo, ...added] } : answer,
    ];
  });
  return Object.fromEntries(answers);
}

async function travel(change: () => void) {
  if (fate !== 'cut') change();
  const isAnswered = fate === 'answered';
  isOffline ||= !isAnswered;
  // One mishap for each time a test sets it: the next change goes through again.
  fate = 'answered';
  if (!isAnswered) throw new ConnectivityError('Unable to reach services');
}
const online = async <Answer>(answer: Answer) => {
  if (isOffline) throw new ConnectivityError('Unable to reach services');
  return answer;
};
const store: RecordStore = {
  keyOf: (id) => [id],
  ids: () => online(store.shown()),
  // Does not go through `online`, because `saverOf` asks for it at once, when it is made, and
  // cannot wait.
  shown: () => records.map((_, index) => index + 1),
  read: async (id) => online(records[id - 1] as FieldValues),
  create: (form) => travel(() => records.push(stored(form))),
  update: (id, form) =>
    travel(() => {
      records[id - 1] = stored(form);
    }),
};

beforeEach(() => {
  fate = 'answered';
  isOffline = false;
  records = [{ 1: { ...text, value: 'of another day' } }];
});

/**
 * Turns a failed save into its message, so that the test can go on after it. A save that works
 * gives undefined.
 */
const told = (saving: Promise<void>) => saving.catch(({ message }: Error) => message);
const names = (record?: FieldValues) => record?.[letters.id]?.fileInfo?.map(({ name }) => name);

test.each<Fate>(['lost', 'cut'])(
  'a new note that was %s is stored once, with what was typed since',
  async (mishap) => {
    let form = answered(formOf(), text, { value: 'Slept' });
    form = addFiles(form, letters, [picked('a'), picked('b')]);
    const save = saverOf(store);
    fate = mishap;
    expect(await told(save(form))).toBe('Unable to reach services');
    isOffline = false;
    form = answered(form, text, { value: 'Slept well' });
    form = removeNewFile(form, letters, form.uploadedFiles[letters.id]?.[0] as PickedFile);
    // After 'lost' the saver finds record 2 by the form it first sent, not by this one. There "a"
    // has arrived but is no longer picked, so it goes, "b" stays without being sent again, and "c"
    // is added. After 'cut' no such record is found, and a new one is made with "b" and "c".
    await save(addFiles(form, letters, [picked('c')]));
    expect(records).toHaveLength(2);
    expect(records[1]?.[text.id]?.value).toBe('Slept well');
    expect(names(records[1])).toEqual(['b', 'c']);
  },
);

test.each([
  ['a text', answered(formOf(), text, { value: 'Here' })],
  ['nothing but a file', addFiles(formOf(), letters, [picked('a')])],
])('neither an equal note nor one from elsewhere is taken for one with %s', async (_, form) => {
  records = [stored(form)];
  // Made after the equal note is there: the saver takes 1 as the newest id from before, and looks
  // only at higher ones. The note from elsewhere gets the id 2 and is looked at, but its words
  // differ.
  const save = saverOf(store);
  fate = 'cut';
  await told(save(form));
  isOffline = false;
  const elsewhere = { 1: { ...text, value: 'Elsewhere' } };
  records.push(elsewhere);
  await save(form);
  expect(records).toHaveLength(3);
  expect(records[1]).toBe(elsewhere);
});

test('an update replaces what was changed here, and nothing that was changed elsewhere', async () => {
  const file = (name: string) => ({ name, type: '', size: 1, downloadUrl: `s3://${name}` });
  const fields = {
    1: { ...text, value: 'a' },
    2: { ...mood, value: 'b' },
    3: { ...letters, fileInfo: [file('x'), file('y')] },
  };
  const opened = formOf(fields);
  records = [
    {
      ...fields,
      2: { ...mood, value: 'newer' },
      3: { ...letters, fileInfo: [file('x'), file('y'), file('z')] },
    },
  ];
  // The file has to be the object from `fields`, as `removeStoredFile` compares objects. The
  // server's "x" is another object, which the saver matches by its `downloadUrl`.
  const form = removeStoredFile(
    answered(opened, text, { value: 'A' }),
    letters,
    fields[3].fileInfo[0] as never,
  );
  await saverOf(store, opened, 1)(form);
  // The text was changed here and wins. The mood is still the object that was opened, so the
  // server's newer one stays. "z" was not there at the opening, so its absence from the form does
  // not count as a removal.
  expect([records[0]?.[1]?.value, records[0]?.[2]?.value, names(records[0])]).toEqual([
    'A',
    'newer',
    ['y', 'z'],
  ]);
});

test('of two openings that are saved at once neither takes back what the other one has changed', async () => {
  const opened = formOf({ 1: { ...text, value: 'a' }, 2: { ...mood, value: 'b' } });
  records = [opened.fieldValues];
  // An update writes the whole record, so this holds only if one save reads it after the other has
  // written. Both give `saveOver` the same key, by which it can tell that they concern one record.
  await Promise.all([
    saverOf(store, opened, 1)(answered(opened, text, { value: 'A' })),
    saverOf(store, opened, 1)(answered(opened, mood, { value: 'B' })),
  ]);
  expect([records[0]?.[1]?.value, records[0]?.[2]?.value]).toEqual(['A', 'B']);
});

test('a file whose arrival was not answered is not attached twice', async () => {
  const opened = formOf({ 1: { ...text, value: 'a' } });
  const save = saverOf(store, opened, 1);
  const form = addFiles(opened, letters, [picked('Sleep diary')]);
  fate = 'lost';
  await told(save(form));
  isOffline = false;
  // The form still has the file as picked. The saver knows that it was sent, and finds one of the
  // same size and, once `fileName` has evened out the encoding, of the same name: it is kept and
  // not sent again.
  await save(form);
  expect(names(records[0])).toEqual(['Sleep%20diary']);
});
