/*
 * Shows one team, with its leaderboard, to members and guests alike, and lets a guest join and a
 * member leave. One query feeds the whole page, and its `is_member` decides between the two views
 * and whether there is a menu. Joining and leaving both end in `followMembership`, which drops the
 * cached team, so the page is built again from the server's answer rather than switched by hand.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { messageOf } from '../../core/http/errors';
import { queryClient } from '../../core/http/queryClient';
import { takeAway } from '../../core/http/takeAway';
import { useParams } from '../../core/navigation/useParams';
import type { Id } from '../../core/store';
import { ErrorFallback } from '../../ui/ErrorFallback';
import { FormButton } from '../../ui/FormButton';
import { KeyboardFoot } from '../../ui/KeyboardFoot';
import { useChange } from '../../ui/useChange';
import {
  challengeKeys,
  getChallengeTeam,
  getTeamInvite,
  joinChallengeTeam,
  leaveChallengeTeam,
} from '../api';
import type { ChallengeTeam as Team } from '../records';
import { refresh } from '../refresh';
import { ConfirmDialog } from '../widgets/ConfirmDialog';
import { InviteCard } from '../widgets/InviteCard';
import { PeersCard } from '../widgets/PeersCard';
import { SubjectMenu, useIsOver } from '../widgets/SubjectMenu';
import { SubjectPage } from '../widgets/SubjectPage';
import { TeamCard } from './TeamCard';
import { TeamMemberLeaderBoard } from './TeamMemberLeaderBoard';

/** One team of a challenge, for its members and for those who may join it. */
export function ChallengeTeam() {
  const { challengeTeamId } = useParams<'ChallengeTeam'>();
  // A link may show another one on the same screen: what was asked about this one must not stay.
  return <TeamPage key={challengeTeamId} teamId={challengeTeamId} />;
}

function TeamPage({ teamId }: { teamId: number }) {
  // Kept here rather than in the menu, so that the dialog stands beside the page and does not go
  // when the menu does.
  const [isLeaving, setLeaving] = useState(false);
  const query = useQuery({
    queryKey: challengeKeys.team(teamId),
    queryFn: () => getChallengeTeam(teamId),
  });
  return (
    <>
      <SubjectPage
        query={query}
        title="Challenge team"
        aside={
          query.data?.is_member
            ? (team) => <Options team={team} onLeave={() => setLeaving(true)} />
            : undefined
        }
        failed={(error, action) => (
          <ErrorFallback message={messageOf(error)} action={{ label: 'Try again', action }} />
        )}
      >
        {(team) => (team.is_member ? <MemberView team={team} /> : <GuestView team={team} />)}
      </SubjectPage>
      {isLeaving && <LeaveDialog teamId={teamId} onClose={() => setLeaving(false)} />}
    </>
  );
}

/**
 * A component of its own, because `useIsOver` is a hook and needs the end of the challenge, which
 * is there only once the team has loaded. When the challenge is over, the menu is gone and with it
 * the way to leave.
 */
function Options({ team, onLeave }: { team: Team; onLeave: () => void }) {
  if (useIsOver(team.challenge.end)) return null;
  return <SubjectMenu img={team.img} options={[{ label: 'Leave team', onSelect: onLeave }]} />;
}

/**
 * The cards are handed over as children and so become the head of the member list, scrolling with
 * it. The invitation is read under a key of its own, apart from the team's.
 */
const MemberView = ({ team }: { team: Team }) => (
  <TeamMemberLeaderBoard teamId={team.id} isUserAdmin={team.is_user_admin}>
    <TeamCard team={team} />
    <PeersCard roomId={team.chat_room_id} />
    <InviteCard
      queryKey={challengeKeys.teamInviteLink(team.id)}
      read={() => getTeamInvite(team.id)}
    />
  </TeamMemberLeaderBoard>
);

/** Reads all teams again: the user who joins one leaves another. */
function followMembership() {
  // Without ids these keys stand for the lists of all teams, since the team that the user has left
  // may be any of them.
  refresh(challengeKeys.teamSneak(), challengeKeys.teams(), challengeKeys.teamMembers());
  // A reset throws the old data away at once, where an invalidation would show it until the new
  // answer came: a new member would still see the button for joining.
  void queryClient.resetQueries({ queryKey: challengeKeys.team() });
}

/**
 * What a guest sees: the same board without chat and invitation, and a button below it. If a
 * failed join has counted after all, reading the team again turns `is_member` true, and MemberView
 * takes the place of this one.
 */
function GuestView({ team }: { team: Team }) {
  const join = useChange({
    mutationFn: () => joinChallengeTeam(team.id),
    onSuccess: followMembership,
    // Without an answer, they may be in all the same.
    onSettled: (_, error) => error && refresh(challengeKeys.team(team.id)),
  });
  return (
    <>
      <TeamMemberLeaderBoard teamId={team.id} isUserAdmin={team.is_user_admin}>
        <TeamCard team={team} />
      </TeamMemberLeaderBoard>
      <KeyboardFoot>
        <FormButton label="Join team" isBusy={join.isPending} onPress={() => join.mutate()} />
      </KeyboardFoot>
    </>
  );
}

/**
 * A failure reads only this team again, as the user may have left it even so; success goes through
 * `followMembership`.
 */
const LeaveDialog = ({ teamId, onClose }: { teamId: Id; onClose: () => void }) => (
  <ConfirmDialog
    question="Are you sure you want to leave this challenge?"
    act={() => takeAway(() => leaveChallengeTeam(teamId))}
    onDone={followMembership}
    onFailure={() => refresh(challengeKeys.team(teamId))}
    onClose={onClose}
  />
);
