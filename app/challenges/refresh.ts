import type { QueryKey } from '@tanstack/react-query';
import { queryClient } from '../core/http/queryClient';
import type { Id } from '../core/store';
import { challengeKeys } from './api';

/** Reads again what is on show under these names, and the rest when it is next opened. */
export function refresh(...names: QueryKey[]): void {
  for (const queryKey of names) void queryClient.invalidateQueries({ queryKey });
}

/** Somebody has come or gone, the user perhaps. Without an id nobody knows where. */
export function refreshMembers(challengeId?: Id): void {
  const of = challengeId === undefined ? [] : [challengeId];
  refresh(
    challengeKeys.joined(),
    challengeKeys.challenge(...of),
    challengeKeys.preview(...of),
    challengeKeys.members(...of),
    challengeKeys.memberSneak(...of),
    // Leaving a challenge means leaving a team as well.
    challengeKeys.team(),
    challengeKeys.teamMembers(),
  );
  refreshTeams(challengeId);
}

export function refreshTeams(challengeId?: Id): void {
  const of = challengeId === undefined ? [] : [challengeId];
  refresh(challengeKeys.teams(...of), challengeKeys.teamSneak(...of));
}
