/*
 * Runs the draft functions against a small server made of a fetch stub and the array diary. Each
 * test sets fate to choose how requests end, writes drafts, saves them, and then compares both
 * sides: what diary holds and what journalDrafts still keeps. Drafts and query cache live outside
 * the tests, so they are emptied around each one.
 */
import { utcDate } from '../../core/dates/dates';
import { queryClient } from '../../core/http/queryClient';
import type { JournalEntry } from './api';
import {
  begunPage,
  journalDrafts,
  settleStored,
  storeChanges,
  storeNew,
  write,
  writeOn,
} from './drafts';

/**
 * 'refused' answers 400 to what has a body, while reading still works. 'cut' fails before anything
 * is stored, 'lost' only after it was stored.
 */
type Fate = 'answered' | 'refused' | 'cut' | 'lost';
let diary: JournalEntry[];
/** What becomes of what is sent. After a lost or cut request the connection is gone. */
let fate: Fate;

beforeEach(() => {
  diary = [];
  fate = 'answered';
  // Drafts outlive a test, and a page left over would be found by begunPage in the next one.
  for (const name of journalDrafts.names()) journalDrafts.change(name, null);
  global.fetch = jest.fn(async (address, request) => {
    if (fate === 'cut') throw new TypeError('Network request failed');
    // '/journal/1' gives 1. '/journal' gives NaN, which counts as false below and so stands for
    // the whole list.
    const id = Number(String(address).split('/').at(-1));
    const found = diary.find((entry) => entry.id === id);
    // Some servers also say so of a diary without entries.
    const isMissing = id ? !found : !request?.body && diary.length === 0;
    // Comes before the look at the body, so changing a deleted entry is answered with 404 as well.
    if (isMissing) return Response.json({ message: 'Not found' }, { status: 404 });
    if (!request?.body) return Response.json(found ?? diary);
    if (fate === 'refused') return Response.json({ message: 'Not today' }, { status: 400 });
    const texts = JSON.parse(String(request.body));
    // Servers write the same moment in their own way.
    const date = texts.date?.replace('Z', '+00:00');
    if (id) diary = diary.map((entry) => (entry.id === id ? { ...entry, ...texts } : entry));
    else diary.push({ id: 100 + diary.length, ...texts, date });
    if (fate !== 'lost') return Response.json({});
    // Set after the entry was stored: from here on reading fails too, until a test sets another
    // fate.
    fate = 'cut';
    throw new TypeError('Network request failed');
  });
});

afterEach(() => queryClient.clear());

const texts = { title: 'Rain', content: 'Slept badly.' };
/**
 * Has the form begunPage gives to new names: 'new' and a time in milliseconds. Without that
 * beginning it would be taken for the id of a stored entry.
 */
const PAGE = 'new1767600000000';
const stored = () => diary.map(({ title, content }) => ({ title, content }));
/**
 * Gives the message of a failed save, or undefined, so that a test can go on after a failure.
 */
const save = (entry = texts) => storeNew(PAGE, entry).catch(({ message }: Error) => message);

test.each<[Fate, string]>([
  ['refused', 'Not today'],
  ['cut', 'Unable to reach services'],
  ['lost', 'Unable to reach services'],
])('an entry whose saving was %s stays on its page, and is stored once', async (mishap, told) => {
  write(PAGE, texts);
  fate = mishap;
  expect(await save()).toBe(told);
  expect(journalDrafts.of(PAGE)).toMatchObject(texts);

  fate = 'answered';
  write(PAGE, { content: 'Slept badly. Walked anyway.' });
  const whole = { ...texts, content: 'Slept badly. Walked anyway.' };
  // After 'lost' the entry is in diary already: it is found by the date in sentAs, though written
  // with +00:00 instead of Z, and its content is replaced. After the other two it is created only
  // now.
  await save(whole);
  expect(stored()).toEqual([whole]);
  expect(journalDrafts.of(PAGE)).toBeNull();
});

test('what is typed while an entry is saved goes into the same entry', async () => {
  write(PAGE, texts);
  // Not awaited on purpose. storeNew has noted sentAs in the draft before it first waits, so the
  // next write keeps that date and the second save finds the same entry.
  const saving = save();
  write(PAGE, { content: 'Slept badly. Walked' });
  await saving;
  expect(journalDrafts.of(PAGE)).toMatchObject({ content: 'Slept badly. Walked' });
  await save({ ...texts, content: 'Slept badly. Walked' });
  expect(stored()).toEqual([{ ...texts, content: 'Slept badly. Walked' }]);
});

test('an entry that turns up in the list is no draft any more, unless there is more to it', async () => {
  fate = 'lost';
  write(PAGE, texts);
  await save();
  write(PAGE, { content: 'Slept badly. And then' });
  settleStored(diary);
  expect(journalDrafts.of(PAGE)).toMatchObject({ content: 'Slept badly. And then' });
  // Back to exactly what was stored, so nothing of the draft is left over and it can go.
  write(PAGE, { content: texts.content });
  settleStored(diary);
  expect(journalDrafts.of(PAGE)).toBeNull();
});

test('while a page waits to be saved, another one is begun; one that was left is gone on with', async () => {
  fate = 'cut';
  write(PAGE, texts);
  expect(begunPage()).toBe(PAGE);
  await save();
  // The failed save has left sentAs on PAGE, which counts as finished, so a new name is made.
  const next = begunPage();
  expect(next).not.toBe(PAGE);
  write(next, { content: 'And then' });
  expect(begunPage()).toBe(next);
});

const entry = { id: 1, date: utcDate('2026-01-05T08:00:00').toISOString(), ...texts };
const storeTitle = (title: string) =>
  storeChanges(1, { ...texts, title }).catch(({ message }: Error) => message);

test('only what was changed of a stored entry is kept, and replaces what is there', async () => {
  diary = [entry];
  // A blank at the end is a change while typing, since writeOn compares texts untrimmed.
  writeOn(entry, { title: 'Rain ' });
  expect(journalDrafts.of(1)).toMatchObject({ title: 'Rain ' });
  writeOn(entry, { title: 'Rain', content: texts.content });
  expect(journalDrafts.of(1)).toBeNull();

  writeOn(entry, { title: 'Rain, still' });
  fate = 'cut';
  expect(await storeTitle('Rain, still')).toBe('Unable to reach services');
  expect(journalDrafts.of(1)).toMatchObject({ title: 'Rain, still' });
  fate = 'answered';
  // Written on another phone since the page was opened.
  diary = [{ ...entry, content: 'Slept badly. Three hours of writing.' }];
  // Only the title is in the draft, so only the title is compared and sent. The longer content
  // stays, although the texts passed in hold the old one.
  expect(await storeTitle('Rain, still')).toBeUndefined();
  expect(stored()).toEqual([
    { title: 'Rain, still', content: 'Slept badly. Three hours of writing.' },
  ]);
  expect(journalDrafts.of(1)).toBeNull();
});

test('a title that is put back after a lost answer is put back on the server', async () => {
  diary = [entry];
  writeOn(entry, { title: 'Snow' });
  fate = 'lost';
  await storeTitle('Snow');
  // Equal to the text the user began with, yet kept as a change, because 'Snow' was sent and may
  // be stored by now.
  writeOn(entry, { title: 'Rain' });
  fate = 'answered';
  expect(await storeTitle('Rain')).toBeUndefined();
  expect(stored()).toEqual([texts]);
  expect(journalDrafts.of(1)).toBeNull();
});

const longer = 'Slept badly. Three hours of writing.';
// The last column is what the server holds once the other phone is done.
test.each<['changed' | 'deleted', Fate, JournalEntry[]]>([
  ['changed', 'answered', [{ ...entry, content: longer }]],
  ['changed', 'lost', [{ ...entry, content: longer }]],
  ['deleted', 'answered', []],
  ['deleted', 'lost', []],
])(
  'what is written in an entry that was %s elsewhere becomes one of its own, %s',
  async (...how) => {
    const [elsewhere, mishap, left] = how;
    diary = [entry];
    const own = { ...texts, content: 'Slept badly. And then' };
    writeOn(entry, own);
    // The stub pushes into diary, so a copy keeps the array of the table, which is read again
    // below, as it was.
    diary = [...left];
    fate = mishap;
    const first = await storeChanges(1, own).catch(() => 'lost');
    expect(first).toBe(mishap === 'lost' ? 'lost' : elsewhere);
    fate = 'answered';
    // The second try meets the same obstacle, then finds the entry of the first by its date and
    // adds no other.
    if (mishap === 'lost') expect(await storeChanges(1, own)).toBe(elsewhere);
    expect(stored()).toEqual([...left.map(({ title, content }) => ({ title, content })), own]);
    expect(journalDrafts.names()).toEqual([]);
  },
);

test('what was changed of an entry that is gone from the list becomes a new page', () => {
  write(PAGE, { title: 'Another' });
  writeOn(entry, { content: 'Slept badly. And then' });
  // Entry 1 is missing from the empty list, so its draft moves to the page 'new1'. The untouched
  // title comes from the draft's from.
  settleStored([]);
  const pages = journalDrafts.names().map((name) => journalDrafts.of(name));
  expect(pages).toEqual([
    { title: 'Another' },
    { title: 'Rain', content: 'Slept badly. And then' },
  ]);
});
