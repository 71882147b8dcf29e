import { useQuery } from '@tanstack/react-query';
import { isGone } from '../../core/http/arrive';
import { messageOf } from '../../core/http/errors';
import { once } from '../../core/http/once';
import { useParams } from '../../core/navigation/useParams';
import {
  acceptChallengeInvite,
  challengeKeys,
  getChallengeInvite,
  getUserChallenge,
  type Id,
} from '../api';
import { notFound } from '../widgets/SubjectPage';
import { ChallengePreview } from './ChallengePreview';

/**
 * The link may be that of a team. Who was a member of the challenge before has not come into the team by
 * that, if the server refuses it.
 */
const accept = once({
  send: ({ token }: { token: string; id: Id }) => acceptChallengeInvite(token),
  alike: async ({ id }) => ((await isGone(getUserChallenge(id))) ? [] : [id]),
  found: Number,
  isTakenOnce: true,
});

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
      join={(id) => accept({ token, id })}
    />
  );
}
