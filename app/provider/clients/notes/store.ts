/*
 * Holds the cache keys and paging arithmetic for session notes, and joins the note requests into
 * the store that the template form saves through. The screens and the store use the same keys, so
 * the store can look up ids in pages already cached and a save can invalidate them.
 */
import { queryClient } from '../../../core/http/queryClient';
import {
  getSessionNoteByEntryId,
  getSessionNotes,
  saveSessionNote,
  updateSessionNote,
} from '../api';
import { uploadOf } from '../templates/form';
import type { RecordStore } from '../templates/saver';
import { answersOfNote } from '../templates/stored';

export const PAGE_SIZE = 10;

/**
 * React Query matches keys by their beginning. pages is the beginning of page, so invalidating or
 * searching by pages reaches every cached page of that session; keep the two in step.
 */
export const noteKeys = {
  session: (id: number, type: string) => ['session', id, type],
  pages: (sessionId: number) => ['sessionNotes', sessionId],
  page: (sessionId: number, page: number) => ['sessionNotes', sessionId, page, PAGE_SIZE],
  note: (entryId: number) => ['getSessionNoteByEntryId', entryId],
  templates: (serviceId: number, language: string) => [
    'getTemplateByServiceId',
    serviceId,
    language,
  ],
};

/**
 * Never less than 1, so an empty list still has a first page: 0 and 10 notes give 1, 11 give 2.
 */
export const pagesOf = (total: number) => Math.max(1, Math.ceil(total / PAGE_SIZE));

/** Whether the server lists the newest first is its own affair, so both ends are read. */
async function idsOf(sessionId: number): Promise<number[]> {
  const { templates, totalRecords } = await getSessionNotes(sessionId, 1, PAGE_SIZE);
  const last = pagesOf(totalRecords);
  // With 25 notes, pages 1 and 3 are read. With a single page the second request is skipped, as it
  // would repeat the first.
  const end = last > 1 ? (await getSessionNotes(sessionId, last, PAGE_SIZE)).templates : [];
  return [...templates, ...end].map(({ entryId }) => entryId);
}

type NotesPage = Awaited<ReturnType<typeof getSessionNotes>>;

interface NoteFacts {
  template_id: number;
  session_id: number;
  session_type: string;
  country_short_code: string;
  language_code: string;
}

/** The notes of one session. A stored note keeps its facts. */
export const notesOf = (facts: NoteFacts): RecordStore => ({
  keyOf: noteKeys.note,
  // Asks the server, whereas shown below reads only the cache; a page still without data adds no
  // ids there.
  ids: () => idsOf(facts.session_id),
  shown: () =>
    queryClient
      .getQueriesData<NotesPage>({ queryKey: noteKeys.pages(facts.session_id) })
      .flatMap(([, page]) => page?.templates.map(({ entryId }) => entryId) ?? []),
  read: async (id) => answersOfNote(await getSessionNoteByEntryId(id)),
  // Only a new note sends the facts, with the session type in capitals: 'video' goes out as
  // 'VIDEO'. An update sends the form alone.
  create: (form) =>
    saveSessionNote(uploadOf(form, { ...facts, session_type: facts.session_type.toUpperCase() })),
  update: (id, form) => updateSessionNote(id, uploadOf(form)),
});
