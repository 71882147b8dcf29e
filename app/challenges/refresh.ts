import type { QueryKey } from '@tanstack/react-query';
import { queryClient } from '../core/http/queryClient';
import { challengeKeys, type Id } from './api';

/** Reads again what is on show under these names, and the rest when it is next opened. */
export function refresh(...names: QueryKey[]): void {
  for (const queryKey of names) void queryClient.invalidateQueries({ queryKey });
}

/** Somebody has come or gone, the user perhaps. */
export const refreshMembers = (challengeId: Id): void =>
  refresh(
    challengeKeys.joined(),
    challengeKeys.members(challengeId),
    challengeKeys.memberSneak(challengeId),
    challengeKeys.teams(challengeId),
    challengeKeys.teamSneak(challengeId),
  );

export const refreshTeams = (challengeId: Id): void =>
  refresh(challengeKeys.teams(challengeId), challengeKeys.teamSneak(challengeId));
