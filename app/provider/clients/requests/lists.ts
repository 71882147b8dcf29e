import type { InfiniteData } from '@tanstack/react-query';
import { changeCached } from '../../../core/http/changeCached';
import type { Page } from '../../../core/http/pages';
import type { ClientRequest } from '../records';
import { type Answer, type RequestKind, requestsKey } from './api';

type Data = InfiniteData<Page<ClientRequest>, number>;

/** Shows an answer at once in the lists that have been loaded. The accepted ones load when they are seen. */
export function settleInLists(ID: number, status: Answer): void {
  // Other pages stay the same objects, by which the list knows what it has to read again.
  const change = (kind: RequestKind, edit: (rows: ClientRequest[]) => ClientRequest[]) =>
    void changeCached<Data>(
      { queryKey: requestsKey(kind) },
      (data) =>
        data && {
          ...data,
          pages: data.pages.map((page) =>
            page.rows.some((one) => one.ID === ID) ? { ...page, rows: edit(page.rows) } : page,
          ),
        },
    );
  change('all', (rows) => rows.map((one) => (one.ID === ID ? { ...one, status } : one)));
  change('pending', (rows) => rows.filter((one) => one.ID !== ID));
}
