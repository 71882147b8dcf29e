import { useQuery } from '@tanstack/react-query';
import { arrive } from '../../core/http/arrive';
import { useParams } from '../../core/navigation/useParams';
import { challengeKeys, getChallenge, getUserChallenge, type Id, joinChallenge } from '../api';
import { notFound } from '../widgets/SubjectPage';
import { ChallengePreview } from './ChallengePreview';

/** Who is a member already, since an answer got lost or by another phone, goes on as well. */
const join = (id: Id) =>
  arrive(
    () => joinChallenge(id),
    async () => Boolean(await getUserChallenge(id)),
  );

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
      join={join}
    />
  );
}
