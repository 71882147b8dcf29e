/** The activity of a pathway that a medium completes when it has played to its end. */
export interface PathwayActivityParams {
  upaId?: number;
  uid?: string;
}

/** Reads the activity from the query that a pathway hands to the player. */
export function parsePathwayParams(query?: string): PathwayActivityParams {
  const given = new URLSearchParams(query);
  const upaId = Number.parseInt(given.getAll('upa_id').at(-1) ?? '', 10);
  return { upaId: upaId || undefined, uid: given.getAll('uid').at(-1) || undefined };
}
