import { queryOptions } from '@tanstack/react-query';
import { utcDate } from '../../core/dates/dates';
import { call, post } from '../../core/http/call';
import { path } from '../../core/http/path';
import { queryClient } from '../../core/http/queryClient';
import type { Newest } from '../../core/http/saveOver';
import { takeAway } from '../../core/http/takeAway';
import { list, maybe, number, type Read, record, text } from '../../core/kinds';

/** What the user writes of an entry. */
export interface EntryTexts {
  title: string;
  content: string;
}
export const LIMITS = { title: 100, content: 2000 };

const journalEntry = record({
  id: number,
  title: text,
  content: text,
  /** When it was written, as the app said then. */
  date: text,
  /** When it was last changed. */
  updated: maybe(text),
});
export type JournalEntry = Read<typeof journalEntry>;

/** Something to write about. */
const journalSuggestion = record({ title: text, journalCategory: record({ name: text }) });
export type JournalSuggestion = Read<typeof journalSuggestion>;

const entries = list(journalEntry, 'id');
/** All entries, as the server orders them. */
export const fetchJournalAll = async (): Promise<JournalEntry[]> => entries(await call('/journal'));

export const fetchJournal = async (id: number): Promise<JournalEntry> =>
  journalEntry(await call(path`/journal/${id}`));

export const createJournal = (entry: Omit<JournalEntry, 'id' | 'updated'>) =>
  post('/journal', entry);

export const updateJournal = ({ id, title, content }: Newest<JournalEntry>) =>
  call(path`/journal/${id}`, { method: 'PUT', body: { title, content } });

export const deleteJournal = (id: number) =>
  takeAway(() => call(path`/journal/${id}`, { method: 'DELETE' }), journalKey);

const suggestions = list(journalSuggestion, 'title');
export const fetchSuggestions = async (): Promise<JournalSuggestion[]> =>
  suggestions(await call('/journal/suggestions'));

/** The list, and the beginning of every entry's key. */
export const journalKey = ['journal'];
export const entryKey = (id: number) => [...journalKey, id];

export const journalQuery = queryOptions({
  queryKey: journalKey,
  queryFn: fetchJournalAll,
  retry: false,
});

/** The list holds whole entries, so one that was on show there can be read and changed at once. */
export const entryQuery = (id: number) =>
  queryOptions({
    queryKey: entryKey(id),
    queryFn: () => fetchJournal(id),
    retry: false,
    initialData: () =>
      queryClient.getQueryData(journalQuery.queryKey)?.find((entry) => entry.id === id),
    initialDataUpdatedAt: () => queryClient.getQueryState(journalKey)?.dataUpdatedAt,
  });

export const suggestionsQuery = queryOptions({
  queryKey: ['suggestions'],
  queryFn: fetchSuggestions,
  staleTime: Number.POSITIVE_INFINITY,
});

/** Entries name their moments in UTC. */
export const momentOf = (date: string) => utcDate(date).getTime();
