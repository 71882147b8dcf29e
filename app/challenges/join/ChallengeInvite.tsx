import { useQuery } from '@tanstack/react-query';
import { messageOf } from '../../core/http/errors';
import { useParams } from '../../core/navigation/useParams';
import { acceptChallengeInvite, challengeKeys, getChallengeInvite } from '../api';
import { notFound } from '../widgets/SubjectPage';
import { ChallengePreview } from './ChallengePreview';

/** Where an invitation by link leads. */
export function ChallengeInvite() {
  const { token = '' } = useParams<'ChallengeInvite'>();
  const query = useQuery({
    queryKey: challengeKeys.invite(token),
    queryFn: () => getChallengeInvite(token),
  });
  return (
    <ChallengePreview
      query={query}
      title="Challenge Invite"
      failed={notFound((error) => messageOf(error, 'Challenge Not found'))}
      action="Accept Invite"
      join={() => acceptChallengeInvite(token)}
    />
  );
}
