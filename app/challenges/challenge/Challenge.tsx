/*
 * Shows one joined challenge: its description, its peers, the user's progress and short boards of
 * members and teams, with a menu for leaving or deleting it. One query feeds the whole page. The
 * menu only stores the chosen way out; a dialog beside the page then asks and acts, and refreshes
 * either the joined lists or this challenge. If the challenge turns out to be closed to the user,
 * the dialog goes away by itself.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { takeAway } from '../../core/http/takeAway';
import { useParams } from '../../core/navigation/useParams';
import type { Id } from '../../core/store';
import { Card } from '../../ui/Card';
import { RoundPicture } from '../../ui/RoundPicture';
import { TopTabs } from '../../ui/TopTabs';
import { SPACE } from '../../ui/theme';
import {
  challengeKeys,
  deleteChallenge,
  getUserChallenge,
  getUserChallengeInvite,
  isOut,
  leaveChallenge,
} from '../api';
import type { UserChallenge } from '../records';
import { refresh } from '../refresh';
import { AboutCard } from '../widgets/AboutCard';
import { ConfirmDialog } from '../widgets/ConfirmDialog';
import { InviteCard } from '../widgets/InviteCard';
import { PeersCard } from '../widgets/PeersCard';
import { SubjectMenu, useIsOver } from '../widgets/SubjectMenu';
import { notFound, SubjectPage } from '../widgets/SubjectPage';
import { ChallengeDailyChart } from './ChallengeDailyChart';
import { ChallengeStreakStrip } from './ChallengeStreakStrip';
import { MemberSneakBoard, TeamSneakBoard } from './sneaks';

/** The mode in which the days add up. In all others each day counts by itself. */
const TOTAL = 2;

/**
 * The keys do double duty: they are the values of WayOut and the verb in the dialog's question. A
 * third way would also need a label in Options, where whatever is not 'leave' reads "Delete".
 */
const WAYS_OUT = { leave: leaveChallenge, delete: deleteChallenge };
type WayOut = keyof typeof WAYS_OUT;

/** A challenge that the user takes part in. */
export function Challenge() {
  const { id } = useParams<'Challenge'>();
  // A link may show another one on the same screen: what was asked about this one must not stay.
  return <Joined key={id} id={id} />;
}

/**
 * Holds the state of one challenge; the key given by Challenge throws it away when the id changes.
 * The dialog depends on the query's error, too, so a refetch that ends in "gone" or "no member"
 * closes it.
 */
function Joined({ id }: { id: number }) {
  const [wayOut, setWayOut] = useState<WayOut>();
  const query = useQuery({
    queryKey: challengeKeys.challenge(id),
    queryFn: () => getUserChallenge(id),
  });
  return (
    <>
      <SubjectPage
        query={query}
        title="Challenge"
        aside={(challenge) => <Options challenge={challenge} onChoose={setWayOut} />}
        failed={notFound()}
      >
        {(challenge) => <Content challenge={challenge} />}
      </SubjectPage>
      {wayOut && !isOut(query.error) && (
        <WayOutDialog id={id} way={wayOut} onClose={() => setWayOut(undefined)} />
      )}
    </>
  );
}

interface OptionsProps {
  challenge: UserChallenge;
  onChoose: (way: WayOut) => void;
}

/**
 * The check of the end is a hook and so runs first, on every render. A challenge that is over
 * keeps its picture but has no menu. Before that, members may leave, and admins may leave or
 * delete.
 */
function Options({ challenge: { img, end, isAdmin }, onChoose }: OptionsProps) {
  if (useIsOver(end)) return <RoundPicture uri={img} size={40} />;
  const ways: WayOut[] = isAdmin ? ['leave', 'delete'] : ['leave'];
  const options = ways.map((way) => ({
    label: `${way === 'leave' ? 'Leave' : 'Delete'} challenge`,
    onSelect: () => onChoose(way),
  }));
  return <SubjectMenu img={img} options={options} />;
}

interface WayOutProps {
  id: Id;
  way: WayOut;
  onClose: () => void;
}

/**
 * Success refreshes the joined lists of all periods, as the key has no period. Failure reads this
 * challenge again: if it has gone meanwhile, the query gets an error that isOut accepts, and
 * Joined removes the dialog.
 */
function WayOutDialog({ id, way, onClose }: WayOutProps) {
  return (
    <ConfirmDialog
      question={`Are you sure you want to ${way} this challenge?`}
      act={() => takeAway(() => WAYS_OUT[way](id))}
      onDone={() => refresh(challengeKeys.joined())}
      onFailure={() => refresh(challengeKeys.challenge(id))}
      onClose={onClose}
    />
  );
}

/**
 * Mode 2 gets the daily chart, any other mode the streak strip. The invitation card is mounted for
 * admins only, so for other members its link is not asked for.
 */
function Content({ challenge }: { challenge: UserChallenge }) {
  const { id, isAdmin, mode, chat_room_id } = challenge;
  const Progress = mode.id === TOTAL ? ChallengeDailyChart : ChallengeStreakStrip;
  return (
    <ScrollView contentContainerStyle={styles.content}>
      <AboutCard challenge={challenge} />
      <PeersCard roomId={chat_room_id} />
      {isAdmin && (
        <InviteCard
          queryKey={challengeKeys.inviteLink(id)}
          read={() => getUserChallengeInvite(id)}
        />
      )}
      <Progress challenge={challenge} />
      <Card style={styles.boards}>
        <TopTabs
          tabs={[
            { title: 'Leaderboard', pane: <MemberSneakBoard challengeId={id} /> },
            { title: 'Teams', pane: <TeamSneakBoard challengeId={id} isAdmin={isAdmin} /> },
          ]}
        />
      </Card>
    </ScrollView>
  );
}

/**
 * The boards have a fixed height because a scroll view gives its content no height to fill, and
 * the panes inside the tabs need one. The hidden overflow keeps them within the card.
 */
const styles = StyleSheet.create({
  content: { gap: SPACE.md, padding: SPACE.lg },
  boards: { height: 345, padding: 0, overflow: 'hidden' },
});
