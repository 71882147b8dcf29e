/*
 * Loads the challenge behind an invitation token and lets ChallengePreview show it with an accept
 * action. The token comes from the route and the id from the loaded challenge; accept needs both,
 * the token to send and the id to look up membership.
 */
import { useQuery } from '@tanstack/react-query';
import { messageOf } from '../../core/http/errors';
import { sendOnce } from '../../core/http/sendOnce';
import { useParams } from '../../core/navigation/useParams';
import type { Id } from '../../core/store';
import { acceptChallengeInvite, challengeKeys, findJoined, getChallengeInvite } from '../api';
import { notFound } from '../widgets/SubjectPage';
import { ChallengePreview } from './ChallengePreview';

interface Invitation {
  token: string;
  id: Id;
}

const accept = sendOnce({
  send: ({ token }: Invitation) => acceptChallengeInvite(token),
  // A member of the challenge may accept the link of a team: being a member proves nothing then.
  before: ({ id }) => findJoined(id),
  // For someone who was a member beforehand this gives undefined, so a failed send is not mistaken
  // for an accepted one.
  find: async ({ id }, joined) => (joined === undefined ? findJoined(id) : undefined),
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
