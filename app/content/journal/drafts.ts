import { arrive } from '../../core/http/arrive';
import { changeCached } from '../../core/http/changeCached';
import { keptDrafts } from '../../core/session/keptDrafts';
import {
  createJournal,
  type EntryTexts,
  entryKey,
  fetchJournal,
  fetchJournalAll,
  type JournalEntry,
  journalQuery,
  momentOf,
  updateJournal,
} from './api';

/** Of a new entry its texts, of a stored one what the user has changed. */
interface Draft extends Partial<EntryTexts> {
  /** The date with which a new entry has left. Without an answer it may be stored. */
  sentAs?: string;
}

export const journalDrafts = keptDrafts<Draft>('journal');
/** The draft that belongs to no entry yet. The others go by the entry's id. */
export const NEW = 'new';

/** As the server stores them; nothing where one of the two is lacking. */
export function readTexts({ title, content }: EntryTexts): EntryTexts | undefined {
  const texts = { title: title.trim(), content: content.trim() };
  return texts.title && texts.content ? texts : undefined;
}

/** What the user types on the page of a new entry or, with the entry, on that of a stored one. */
export function write(change: Partial<EntryTexts>, entry?: JournalEntry): void {
  const name = entry?.id ?? NEW;
  const stored = { title: '', content: '', ...entry };
  const draft = { ...journalDrafts.of(name), ...change };
  const { title = stored.title, content = stored.content } = draft;
  const isAsItWas = title === stored.title && content === stored.content;
  journalDrafts.change(name, isAsItWas ? null : draft);
}

/** Whether storing these texts leaves nothing of the draft behind. */
const isAllOf = (texts: EntryTexts, { title = texts.title, content = texts.content }: Draft) =>
  title.trim() === texts.title && content.trim() === texts.content;

/** Takes the draft away, unless the user has gone on writing. */
function settle(name: string | number, stored: EntryTexts) {
  const draft = journalDrafts.of(name);
  if (draft && isAllOf(stored, draft)) journalDrafts.change(name, null);
}

/** Two entries of one person never have the same date: it is exact to the millisecond. */
const sentAs = (date: string | undefined, entries: JournalEntry[]) =>
  date ? entries.find((entry) => momentOf(entry.date) === momentOf(date)) : undefined;

/** Stores the new entry once, also when an answer gets lost and the user tries again. */
export async function storeNew(texts: EntryTexts): Promise<void> {
  const earlier = journalDrafts.of(NEW)?.sentAs;
  const stored = earlier && sentAs(earlier, await fetchJournalAll());
  if (stored) {
    // The user may have gone on writing since.
    if (!isAllOf(texts, stored)) await updateJournal({ id: stored.id, ...texts });
  } else {
    const date = new Date().toISOString();
    journalDrafts.change(NEW, { ...texts, ...journalDrafts.of(NEW), sentAs: date });
    await arrive(
      () => createJournal({ date, ...texts }),
      async () => sentAs(date, await fetchJournalAll()) !== undefined,
    );
  }
  settle(NEW, texts);
}

/** Stores what was changed of an entry. */
export async function storeChanges({ id, ...texts }: EntryTexts & { id: number }): Promise<void> {
  await arrive(
    () => updateJournal({ id, ...texts }),
    async () => isAllOf(texts, await fetchJournal(id)),
  );
  const changed = (entry: JournalEntry) => (entry.id === id ? { ...entry, ...texts } : entry);
  void changeCached<JournalEntry>({ queryKey: entryKey(id) }, (entry) => entry && changed(entry));
  void changeCached<JournalEntry[]>({ ...journalQuery, exact: true }, (all) => all?.map(changed));
  settle(id, texts);
}

/** For the list: a new entry whose answer got lost stands in it, and is no draft any more. */
export function settleStored(entries: JournalEntry[]): void {
  const stored = sentAs(journalDrafts.of(NEW)?.sentAs, entries);
  if (stored) settle(NEW, stored);
}
