import type { SessionRow } from '../../../sessions';

/** Ids are unique only within one type. */
export const keyOf = ({ id, type }: SessionRow) => `${id}-${type}`;

const startOf = ({ time, requested }: SessionRow) => Date.parse(time || requested || '');
export const latestFirst = (a: SessionRow, b: SessionRow) => startOf(b) - startOf(a);

/** Whether it had begun by then. What waits for the client's approval is not there yet. */
export const hadBegun = (session: SessionRow, now: number) =>
  session.state !== 'pending' && startOf(session) < now;

export const hasNotes = ({ has_notes, notes_count }: SessionRow) => has_notes || notes_count > 0;
