import type { InfiniteData } from '@tanstack/react-query';
import { changeCached } from '../../core/http/changeCached';
import type { Page } from '../../core/http/pages';
import { queryClient } from '../../core/http/queryClient';
import type { AssessmentEntry } from './api';

// What the user has changed of an entry holds on the phone as soon as the server has it. The lists are
// read again as well, but on a bad connection that may fail, and a result must not show what is over.

const ENTRIES = { queryKey: ['assessment-entries'] };

export const readEntries = () => void queryClient.invalidateQueries(ENTRIES);

function changeRows(change: (rows: AssessmentEntry[]) => AssessmentEntry[]): void {
  void changeCached<InfiniteData<Page<AssessmentEntry>>>(
    ENTRIES,
    (data) =>
      data && {
        ...data,
        pages: data.pages.map((page) => ({ ...page, rows: change(page.rows) })),
      },
  );
}

export const keepShared = (entryId: number, provider_shared: boolean) =>
  changeRows((rows) => rows.map((row) => (row.id === entryId ? { ...row, provider_shared } : row)));

/** Takes a deleted entry out of the lists, and its scores out of the charts and reports. */
export function forgetEntry(entryId: number): void {
  changeRows((rows) => rows.filter((row) => row.id !== entryId));
  void queryClient.invalidateQueries({ queryKey: ['insights'] });
  for (const word of ['parameter-graph-data', 'report', 'assessment-entry-report', 'entry']) {
    // What no screen shows would greet the user once more before it is read again.
    queryClient.removeQueries({ queryKey: [word], type: 'inactive' });
    void queryClient.invalidateQueries({ queryKey: [word] });
  }
}
