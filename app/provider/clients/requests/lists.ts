import type { InfiniteData } from '@tanstack/react-query';
import { changeCached } from '../../../core/http/changeCached';
import type { Page } from '../../../core/http/pages';
import type { ClientRequest } from '../records';
import { type Answer, requestsKey } from './api';

type Data = InfiniteData<Page<ClientRequest>, number>;

/**
 * Shows an answer at once in the lists that have been loaded. Among those that wait, too, the card stays
 * until the list is read again: the next client must not slide under the finger.
 */
export function settleInLists(ID: number, status: Answer): void {
  const settled = (one: ClientRequest) => (one.ID === ID ? { ...one, status } : one);
  for (const kind of ['all', 'pending'] as const) {
    void changeCached<Data>(
      { queryKey: requestsKey(kind) },
      (data) =>
        data && {
          ...data,
          // Other pages stay the same objects, by which the list knows what it has to read again.
          pages: data.pages.map((page) =>
            page.rows.some((one) => one.ID === ID)
              ? { ...page, rows: page.rows.map(settled) }
              : page,
          ),
        },
      'ended',
    );
  }
}
