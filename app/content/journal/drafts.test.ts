import { utcDate } from '../../core/dates/dates';
import type { JournalEntry } from './api';
import { journalDrafts, NEW, settleStored, storeChanges, storeNew, write } from './drafts';

type Fate = 'answered' | 'refused' | 'cut' | 'lost';
let diary: JournalEntry[];
/** What becomes of what is sent. After a lost or cut request the connection is gone. */
let fate: Fate;

beforeEach(() => {
  diary = [];
  fate = 'answered';
  journalDrafts.change(NEW, null);
  global.fetch = jest.fn(async (address, request) => {
    if (fate === 'cut') throw new TypeError('Network request failed');
    if (!request?.body) return Response.json(diary);
    if (fate === 'refused') return Response.json({ message: 'Not today' }, { status: 400 });
    const texts = JSON.parse(String(request.body));
    const id = Number(String(address).split('/').at(-1));
    // Servers write the same moment in their own way.
    const date = texts.date?.replace('Z', '+00:00');
    if (id) diary = diary.map((entry) => (entry.id === id ? { ...entry, ...texts } : entry));
    else diary.push({ id: diary.length + 1, ...texts, date });
    if (fate !== 'lost') return Response.json({});
    fate = 'cut';
    throw new TypeError('Network request failed');
  });
});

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
  settleStored(diary);
  expect(journalDrafts.of(NEW)).toMatchObject({ content: 'Slept badly. And then' });
  write({ content: texts.content });
  settleStored(diary);
  expect(journalDrafts.of(NEW)).toBeNull();
});

test('changes of a stored entry are kept by field until the server has them', async () => {
  const entry = { id: 1, date: utcDate('2026-01-05T08:00:00').toISOString(), ...texts };
  diary = [entry];
  write({ title: 'Rain ' }, entry);
  expect(journalDrafts.of(1)).toEqual({ title: 'Rain ' });
  write({ title: 'Rain' }, entry);
  expect(journalDrafts.of(1)).toBeNull();

  write({ title: 'Rain, still' }, entry);
  fate = 'cut';
  const changed = { ...texts, title: 'Rain, still' };
  await expect(storeChanges({ id: 1, ...changed })).rejects.toThrow('Unable to reach services');
  expect(journalDrafts.of(1)).toEqual({ title: 'Rain, still' });
  fate = 'answered';
  await storeChanges({ id: 1, ...changed });
  expect(stored()).toEqual([changed]);
  expect(journalDrafts.of(1)).toBeNull();
});
