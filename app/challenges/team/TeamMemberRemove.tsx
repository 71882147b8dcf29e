import { useParams } from '../../core/navigation/useParams';
import { challengeKeys, removeTeamMember } from '../api';
import { refresh, refreshTeams } from '../refresh';
import { RemovalSheet } from '../widgets/RemovalSheet';

export function TeamMemberRemove() {
  const { teamMemberId } = useParams<'TeamMemberRemove'>();
  return (
    <RemovalSheet
      from="team"
      remove={() => removeTeamMember(teamMemberId)}
      onRemoved={({ team_id, challenge_id }) => {
        refresh(challengeKeys.teamMembers(team_id), challengeKeys.team(team_id));
        refreshTeams(challenge_id);
      }}
    />
  );
}
