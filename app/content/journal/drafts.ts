import { arrive } from '../../core/http/arrive';
import { changeCached } from '../../core/http/changeCached';
import { mayHaveArrived } from '../../core/http/errors';
import { queryClient } from '../../core/http/queryClient';
import { saveOver } from '../../core/http/saveOver';
import { keptDrafts } from '../../core/session/keptDrafts';
import {
  createJournal,
  type EntryTexts,
  entryKey,
  entryQuery,
  fetchJournal,
  fetchJournalAll,
  type JournalEntry,
  journalQuery,
  momentOf,
  updateJournal,
} from './api';

/** Of a new entry its texts, of a stored one what the user has changed. */
interface Draft extends Partial<EntryTexts> {
  /** When it has left without an answer, so that it may be stored. A new entry goes by this date. */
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

const FIELDS = ['title', 'content'] as const;

/** What the user types on the page of a new entry or, with the entry, on that of a stored one. */
export function write(change: Partial<EntryTexts>, entry?: JournalEntry): void {
  const draft = { ...journalDrafts.of(entry?.id ?? NEW), ...change };
  // What has been taken back is no change, unless the server may hold it by now.
  if (entry && !draft.sentAs) {
    for (const field of FIELDS) if (draft[field] === entry[field]) delete draft[field];
  }
  const isEmpty = FIELDS.every((field) => (entry ? draft[field] === undefined : !draft[field]));
  journalDrafts.change(entry?.id ?? NEW, isEmpty ? null : draft);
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
    if (!isAllOf(texts, stored)) await replace(stored.id, texts);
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

const replace = (id: number, changes: Partial<EntryTexts>) =>
  saveOver(
    { key: entryKey(id), read: () => fetchJournal(id) },
    (newest) => ({ ...newest, ...changes }),
    updateJournal,
  );

/** Stores what was changed of an entry. */
export async function storeChanges({ id, ...texts }: EntryTexts & { id: number }): Promise<void> {
  const draft = journalDrafts.of(id);
  const changes = Object.fromEntries(
    FIELDS.filter((field) => draft?.[field] !== undefined).map((field) => [field, texts[field]]),
  );
  await replace(id, changes).catch((error) => {
    const now = journalDrafts.of(id);
    if (now && mayHaveArrived(error)) {
      journalDrafts.change(id, { ...now, sentAs: new Date().toISOString() });
    }
    throw error;
  });
  const changed = (entry: JournalEntry) => (entry.id === id ? { ...entry, ...changes } : entry);
  void changeCached<JournalEntry>({ queryKey: entryKey(id) }, (entry) => entry && changed(entry));
  void changeCached<JournalEntry[]>({ ...journalQuery, exact: true }, (all) => all?.map(changed));
  settle(id, texts);
}

/**
 * For the list, as it was read at that time: what has arrived though its answer got lost is no draft any
 * more. What was changed of an entry that was deleted elsewhere becomes a new one.
 */
export function settleStored(entries: JournalEntry[], readAt: number): void {
  const stored = sentAs(journalDrafts.of(NEW)?.sentAs, entries);
  if (stored) settle(NEW, stored);
  const changed = journalDrafts.names().filter((name) => name !== NEW);
  for (const id of changed.map(Number)) {
    const entry = entries.find((one) => one.id === id);
    const draft = journalDrafts.of(id);
    if (entry && !(momentOf(draft?.sentAs ?? '') > readAt)) settle(id, entry);
    if (entry || journalDrafts.of(NEW)) continue;
    const { title = '', content = '' } = queryClient.getQueryData(entryQuery(id).queryKey) ?? {};
    journalDrafts.change(NEW, { title, content, ...draft, sentAs: undefined });
    journalDrafts.change(id, null);
  }
}
