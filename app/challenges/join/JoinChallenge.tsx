import { useQuery } from '@tanstack/react-query';
import { useParams } from '../../core/navigation/useParams';
import { challengeKeys, getChallenge, joinChallenge } from '../api';
import { notFound } from '../widgets/SubjectPage';
import { ChallengePreview } from './ChallengePreview';

/** A challenge of the list, before the user joins it. */
export function JoinChallenge() {
  const { challengeId } = useParams<'JoinChallenge'>();
  const query = useQuery({
    queryKey: challengeKeys.preview(challengeId),
    queryFn: () => getChallenge(challengeId),
  });
  return (
    <ChallengePreview
      query={query}
      title="Challenge"
      failed={notFound()}
      action="Join challenge"
      join={() => joinChallenge(challengeId)}
    />
  );
}
