/*
 * Reads client requests page by page and sends the answers to them. Of the server's `next` only
 * its truth is kept: null, false or nothing at all makes a page the last.
 */
import { call, tell } from '../../../core/http/call';
import { orNone } from '../../../core/http/orNone';
import { path, query } from '../../../core/http/path';
import { anything, record } from '../../../core/kinds';
import { clientRequests } from '../records';

export type RequestKind = 'all' | 'pending' | 'accepted';
export type Answer = 'accepted' | 'rejected';

/**
 * The kind is part of the key, so each list is cached apart: a change to 'pending' leaves 'all' as
 * it is, and whoever changes both has to go through both keys.
 */
export const requestsKey = (kind: RequestKind) => ['ClientRequests', kind];

/** `next` is the page to ask for next; nothing, or false, when there is none. */
const ofPage = record({ data: clientRequests, next: anything });
/** Pages count from 0. */
export async function fetchRequests(kind: RequestKind = 'all', page = 0) {
  const asked = call(path`/client-requests/${kind}` + query({ page }));
  const { data, next } = await orNone(ofPage, asked);
  return { rows: data, isLast: !next };
}

export const acceptRequest = (ID: number, failure?: string) =>
  tell(path`/client-requests/${ID}/accept`, failure);
export const rejectRequest = (ID: number, failure?: string) =>
  tell(path`/client-requests/${ID}/reject`, failure);
