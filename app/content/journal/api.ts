import { queryOptions } from '@tanstack/react-query';
import { utcDate } from '../../core/dates/dates';
import { arrive, isGone } from '../../core/http/arrive';
import { call, post } from '../../core/http/call';
import { listOf } from '../../core/http/listOf';
import { path } from '../../core/http/path';
import { queryClient } from '../../core/http/queryClient';
import type { Newest } from '../../core/http/saveOver';

/** What the user writes of an entry. */
export interface EntryTexts {
  title: string;
  content: string;
}
export const LIMITS = { title: 100, content: 2000 };

export interface JournalEntry extends EntryTexts {
  id: number;
  /** When it was written, as the app said then. */
  date: string;
  /** When it was last changed. */
  updated?: string;
}

/** Something to write about. */
export interface JournalSuggestion {
  title: string;
  journalCategory?: { name?: string } | null;
}

const whole = ({ date, title, content, ...entry }: JournalEntry): JournalEntry => ({
  ...entry,
  date: date ?? '',
  title: title ?? '',
  content: content ?? '',
});

/** All entries, as the server orders them. */
export async function fetchJournalAll(): Promise<JournalEntry[]> {
  return listOf(await call<JournalEntry[]>('/journal'), 'id').map(whole);
}

export async function fetchJournal(id: number): Promise<JournalEntry> {
  const entry = await call<JournalEntry>(path`/journal/${id}`);
  if (!entry) throw new Error('Something went wrong');
  return whole(entry);
}

export const createJournal = (entry: Omit<JournalEntry, 'id' | 'updated'>) =>
  post<unknown>('/journal', entry);

export const updateJournal = ({ id, title, content }: Newest<JournalEntry>) =>
  call<unknown>(path`/journal/${id}`, { method: 'PUT', body: { title, content } });

export const deleteJournal = (id: number) =>
  arrive(
    () => call<unknown>(path`/journal/${id}`, { method: 'DELETE' }),
    () => isGone(fetchJournal(id)),
  );

export async function fetchSuggestions(): Promise<JournalSuggestion[]> {
  return listOf(await call<JournalSuggestion[]>('/journal/suggestions'), 'title');
}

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
