/*
 * Asks whether to remove a member from a team, and afterwards reads the members and teams again.
 */
import { useParams } from '../../core/navigation/useParams';
import { challengeKeys, removeTeamMember } from '../api';
import { refresh, refreshTeams } from '../refresh';
import { RemovalSheet } from '../widgets/RemovalSheet';

export function TeamMemberRemove() {
  const { teamMemberId, name } = useParams<'TeamMemberRemove'>();
  return (
    <RemovalSheet
      from="team"
      name={name}
      remove={() => removeTeamMember(teamMemberId)}
      onSettled={(answer) => {
        // This runs after a failure too; with no answer there is no challenge id, and the boards
        // of all challenges are refreshed.
        refresh(challengeKeys.teamMembers(), challengeKeys.team());
        refreshTeams(answer?.challenge_id);
      }}
    />
  );
}
