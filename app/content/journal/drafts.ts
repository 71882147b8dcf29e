import { useSyncExternalStore } from 'react';
import { changeCached } from '../../core/http/changeCached';
import { isMissing } from '../../core/http/errors';
import { lookIfAllowed } from '../../core/http/look';
import { saveOver } from '../../core/http/saveOver';
import { keptDrafts, useDraft } from '../../core/session/keptDrafts';
import type { Problem } from '../../ui/useCheck';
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

const FIELDS = ['title', 'content'] as const;

/** Of a new page its texts, of a stored entry what the user has changed. */
interface Draft extends Partial<EntryTexts> {
  /** The date by which it has left as a new entry, and may be stored. */
  sentAs?: string;
  /** What the entry held when the user began to change it. */
  from?: EntryTexts;
  /** What has left since, so that the entry may hold it by now. */
  sent?: Partial<EntryTexts>;
}

export const journalDrafts = keptDrafts<Draft>('journal');

/** Drafts of new pages have names that begin so. The others go by their entry's id. */
const NEW = 'new';
const isNew = (name: string) => name.startsWith(NEW);
/** The newest first, like the entries. */
const newPages = () => journalDrafts.names().filter(isNew).reverse();

/** The names of all new pages; nothing while they are still being read from the phone. */
export function useNewPages(): string[] | undefined {
  const isRead = useDraft(journalDrafts, NEW) !== undefined;
  const names = useSyncExternalStore(journalDrafts.subscribe, () => newPages().join());
  return isRead ? names.split(',').filter(Boolean) : undefined;
}

/**
 * The page that somebody has begun, or an empty one. One that was to be saved is finished: while it is on its
 * way, or waits for a connection, the next can be written.
 */
export const begunPage = () =>
  newPages().find((name) => !journalDrafts.of(name)?.sentAs) ?? NEW + Date.now();

/** As the server stores them. */
export const trimmed = ({ title, content }: EntryTexts): EntryTexts => ({
  title: title.trim(),
  content: content.trim(),
});

/** What an entry lacks before it can be saved. */
export function lackOf(texts: EntryTexts): Problem<keyof EntryTexts> | undefined {
  const field = FIELDS.find((name) => !texts[name].trim());
  return field && { field, text: 'Please fill in both title and content' };
}

/** What the user types on a new page. */
export function write(name: string, change: Partial<EntryTexts>): void {
  const draft = { ...journalDrafts.of(name), ...change };
  journalDrafts.change(name, draft.title || draft.content ? draft : null);
}

/** What the user types in a stored entry. */
export function writeOn(entry: JournalEntry, change: Partial<EntryTexts>): void {
  const before = journalDrafts.of(entry.id);
  const began = (field: keyof EntryTexts) =>
    (before?.[field] === undefined ? undefined : before.from?.[field]) ?? entry[field];
  const from = { title: began('title'), content: began('content') };
  const draft: Draft = { ...before, ...change, from };
  for (const field of FIELDS) {
    // What has been taken back is no change, unless the server may hold another text by now.
    if (draft[field] === from[field] && draft.sent?.[field] === undefined) delete draft[field];
  }
  const isChanged = FIELDS.some((field) => draft[field] !== undefined);
  journalDrafts.change(entry.id, isChanged ? draft : null);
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
const sentAs = (date: string | undefined, entries: JournalEntry[] = []) =>
  date ? entries.find((entry) => momentOf(entry.date) === momentOf(date)) : undefined;

/** Stores a draft as a new entry: once, also when an answer gets lost and the user tries again. */
export async function storeNew(name: string | number, texts: EntryTexts): Promise<void> {
  const earlier = journalDrafts.of(name)?.sentAs;
  const stored = earlier && sentAs(earlier, await lookIfAllowed(fetchJournalAll()));
  if (!stored) {
    const date = new Date().toISOString();
    journalDrafts.change(name, { ...texts, ...journalDrafts.of(name), sentAs: date });
    await createJournal({ date, ...texts });
  } else if (!isAllOf(texts, stored)) {
    // The user has gone on writing since.
    await replace(stored.id, () => texts);
  }
  settle(name, texts);
}

const replace = (id: number, changes: (newest: JournalEntry) => Partial<EntryTexts>) =>
  saveOver(
    { key: entryKey(id), read: () => fetchJournal(id) },
    (newest) => ({ ...newest, ...changes(newest) }),
    updateJournal,
  );

/** Another phone has written in an entry since the user began to change it here. */
class WrittenElsewhere extends Error {}

/** Servers may keep blanks and line ends in their own way. */
const isSame = (a: string | undefined, b: string) =>
  a?.replace(/\s+/g, ' ').trim() === b.replace(/\s+/g, ' ').trim();

/**
 * Stores what was changed of an entry, but over nothing that was written there meanwhile: then, and where
 * the entry is gone, it becomes one of its own. Gives what has happened elsewhere.
 */
export async function storeChanges(
  id: number,
  texts: EntryTexts,
): Promise<'changed' | 'deleted' | undefined> {
  const changed = FIELDS.filter((field) => journalDrafts.of(id)?.[field] !== undefined);
  const changes = Object.fromEntries(changed.map((field) => [field, texts[field]]));
  try {
    await replace(id, (newest) => {
      const draft = journalDrafts.of(id);
      const isOurs = (field: keyof EntryTexts) =>
        [draft?.from, draft?.sent, texts].some((known) => isSame(known?.[field], newest[field]));
      if (!changed.every(isOurs)) throw new WrittenElsewhere();
      const from = { title: newest.title, content: newest.content };
      if (draft) journalDrafts.change(id, { ...draft, from, sent: changes });
      return changes;
    });
  } catch (error) {
    const isGone = isMissing(error);
    if (!isGone && !(error instanceof WrittenElsewhere)) throw error;
    await storeNew(id, texts);
    return isGone ? 'deleted' : 'changed';
  }
  const change = (entry: JournalEntry) => (entry.id === id ? { ...entry, ...changes } : entry);
  const list = { ...journalQuery, exact: true };
  void changeCached<JournalEntry>({ queryKey: entryKey(id) }, (one) => one && change(one), 'ended');
  void changeCached<JournalEntry[]>(list, (all) => all?.map(change), 'ended');
  settle(id, texts);
}

/**
 * For the list: what has arrived as a new entry though its answer got lost is no draft any more. What was
 * changed of an entry that was deleted elsewhere becomes a new page.
 */
export function settleStored(entries: JournalEntry[]): void {
  for (const name of journalDrafts.names()) {
    const stored = sentAs(journalDrafts.of(name)?.sentAs, entries);
    if (stored) settle(name, stored);
    const { from, sent, ...texts } = journalDrafts.of(name) ?? {};
    if (isNew(name) || entries.some(({ id }) => String(id) === name)) continue;
    write(NEW + name, { ...from, ...texts });
    journalDrafts.change(name, null);
  }
}
