import { arrive } from '../../../core/http/arrive';
import { call } from '../../../core/http/call';
import { path, query } from '../../../core/http/path';
import { anything, needed, record } from '../../../core/kinds';
import { clientRequests } from '../records';

export type RequestKind = 'all' | 'pending' | 'accepted';
export type Answer = 'accepted' | 'rejected';

export const requestsKey = (kind: RequestKind) => ['ClientRequests', kind];

/** `next` is the page to ask for next; nothing, or false, when there is none. */
const ofPage = record({ data: needed(clientRequests), next: anything });
/** Pages count from 0. */
export async function fetchRequests(kind: RequestKind = 'all', page = 0) {
  const { data, next } = ofPage(await call(path`/client-requests/${kind}` + query({ page })));
  return { rows: data, isLast: !next };
}

/** A request is answered once, so what it has become counts when the server's word got lost. */
const settle = (ID: number, step: 'accept' | 'reject', status: Answer, failure?: string) =>
  arrive(
    () => call(path`/client-requests/${ID}/${step}`, { failure }),
    async () => {
      const { rows } = await fetchRequests();
      return rows.some((request) => request.ID === ID && request.status === status);
    },
  );

export const acceptRequest = (ID: number, failure?: string) =>
  settle(ID, 'accept', 'accepted', failure);
export const rejectRequest = (ID: number, failure?: string) =>
  settle(ID, 'reject', 'rejected', failure);
