import { utcDate } from '../../core/dates/dates';
import { queryClient } from '../../core/http/queryClient';
import type { JournalEntry } from './api';
import { journalDrafts, NEW, settleStored, storeChanges, storeNew, write } from './drafts';

type Fate = 'answered' | 'refused' | 'cut' | 'lost';
let diary: JournalEntry[];
/** What becomes of what is sent. After a lost or cut request the connection is gone. */
let fate: Fate;

beforeEach(() => {
  diary = [];
  fate = 'answered';
  for (const name of journalDrafts.names()) journalDrafts.change(name, null);
  global.fetch = jest.fn(async (address, request) => {
    if (fate === 'cut') throw new TypeError('Network request failed');
    const id = Number(String(address).split('/').at(-1));
    const found = diary.find((entry) => entry.id === id);
    if (id && !found) return Response.json({ message: 'Not found' }, { status: 404 });
    if (!request?.body) return Response.json(found ?? diary);
    if (fate === 'refused') return Response.json({ message: 'Not today' }, { status: 400 });
    const texts = JSON.parse(String(request.body));
    // Servers write the same moment in their own way.
    const date = texts.date?.replace('Z', '+00:00');
    if (id) diary = diary.map((entry) => (entry.id === id ? { ...entry, ...texts } : entry));
    else diary.push({ id: diary.length + 1, ...texts, date });
    if (fate !== 'lost') return Response.json({});
    fate = 'cut';
    throw new TypeError('Network request failed');
  });
});

afterEach(() => queryClient.clear());

const texts = { title: 'Rain', content: 'Slept badly.' };
const stored = () => diary.map(({ title, content }) => ({ title, content }));
const save = (entry = texts) => storeNew(entry).catch(({ message }: Error) => message);

test.each<[Fate, string]>([
  ['refused', 'Not today'],
  ['cut', 'Unable to reach services'],
  ['lost', 'Unable to reach services'],
])('an entry whose saving was %s stays on its page, and is stored once', async (mishap, told) => {
  write(texts);
  fate = mishap;
  expect(await save()).toBe(told);
  expect(journalDrafts.of(NEW)).toMatchObject(texts);

  fate = 'answered';
  write({ content: 'Slept badly. Walked anyway.' });
  const whole = { ...texts, content: 'Slept badly. Walked anyway.' };
  await save(whole);
  expect(stored()).toEqual([whole]);
  expect(journalDrafts.of(NEW)).toBeNull();
});

test('what is typed while an entry is saved goes into the same entry', async () => {
  write(texts);
  const saving = save();
  write({ content: 'Slept badly. Walked' });
  await saving;
  expect(journalDrafts.of(NEW)).toMatchObject({ content: 'Slept badly. Walked' });
  await save({ ...texts, content: 'Slept badly. Walked' });
  expect(stored()).toEqual([{ ...texts, content: 'Slept badly. Walked' }]);
});

test('an entry that turns up in the list is no draft any more, unless there is more to it', async () => {
  fate = 'lost';
  write(texts);
  await save();
  write({ content: 'Slept badly. And then' });
  settleStored(diary, Date.now());
  expect(journalDrafts.of(NEW)).toMatchObject({ content: 'Slept badly. And then' });
  write({ content: texts.content });
  settleStored(diary, Date.now());
  expect(journalDrafts.of(NEW)).toBeNull();
});

const entry = { id: 1, date: utcDate('2026-01-05T08:00:00').toISOString(), ...texts };
const storeTitle = (title: string) =>
  storeChanges({ id: 1, ...texts, title }).catch(({ message }: Error) => message);

test('only what was changed of a stored entry is kept, and replaces what is there', async () => {
  diary = [entry];
  write({ title: 'Rain ' }, entry);
  expect(journalDrafts.of(1)).toEqual({ title: 'Rain ' });
  write({ title: 'Rain', content: texts.content }, entry);
  expect(journalDrafts.of(1)).toBeNull();

  write({ title: 'Rain, still' }, entry);
  fate = 'cut';
  expect(await storeTitle('Rain, still')).toBe('Unable to reach services');
  expect(journalDrafts.of(1)).toMatchObject({ title: 'Rain, still' });
  fate = 'answered';
  // Written on another phone since the page was opened.
  diary = [{ ...entry, content: 'Slept badly. Three hours of writing.' }];
  await storeTitle('Rain, still');
  expect(stored()).toEqual([
    { title: 'Rain, still', content: 'Slept badly. Three hours of writing.' },
  ]);
  expect(journalDrafts.of(1)).toBeNull();
});

test('a title that is put back after a lost answer is put back on the server', async () => {
  diary = [entry];
  write({ title: 'Snow' }, entry);
  fate = 'lost';
  await storeTitle('Snow');
  write({ title: 'Rain' }, entry);
  // The list still shows what it read before.
  settleStored([entry], Date.now() - 1000);
  fate = 'answered';
  await storeTitle('Rain');
  expect(stored()).toEqual([texts]);
  expect(journalDrafts.of(1)).toBeNull();
});

test('what was changed of an entry that was deleted elsewhere becomes a new one', async () => {
  diary = [entry];
  await storeTitle('Rain');
  write({ content: 'Slept badly. And then' }, entry);
  diary = [];
  expect(await storeTitle('Rain')).toBe('Not found');
  settleStored(diary, Date.now());
  expect(journalDrafts.of(NEW)).toEqual({ title: 'Rain', content: 'Slept badly. And then' });
  expect(journalDrafts.of(1)).toBeNull();
});
