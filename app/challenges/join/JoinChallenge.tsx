/*
 * Loads a challenge picked from the list by its route id and hands it to ChallengePreview with the
 * join action.
 */
import { useQuery } from '@tanstack/react-query';
import { sendOnce } from '../../core/http/sendOnce';
import { useParams } from '../../core/navigation/useParams';
import { challengeKeys, findJoined, getChallenge, joinChallenge } from '../api';
import { notFound } from '../widgets/SubjectPage';
import { ChallengePreview } from './ChallengePreview';

/**
 * Needs no look beforehand, unlike the accepting of an invitation: here being a member is itself
 * what was asked for.
 */
const join = sendOnce({ send: joinChallenge, find: findJoined });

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
