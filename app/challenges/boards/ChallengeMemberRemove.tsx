/*
 * The route brings only the member, so the challenge whose lists need a refresh is taken from the
 * server's answer, which may be missing or not name it.
 */
import { useParams } from '../../core/navigation/useParams';
import { removeChallengeMember } from '../api';
import { refreshMembers } from '../refresh';
import { RemovalSheet } from '../widgets/RemovalSheet';

export function ChallengeMemberRemove() {
  const { memberId, name } = useParams<'ChallengeMemberRemove'>();
  return (
    <RemovalSheet
      from="challenge"
      name={name}
      remove={() => removeChallengeMember(memberId)}
      onSettled={(answer) => refreshMembers(answer?.challenge_id)}
    />
  );
}
