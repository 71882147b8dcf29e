/*
 * Shows the expert what a session's state means and offers the actions that go with it. Each view
 * gets the session and the shared verdict, starts actions through verdict.run and passes
 * verdict.isBusy to its links, so one running action marks them all busy. Nothing here keeps state
 * or talks to the server itself.
 */
import { StyleSheet, View } from 'react-native';
import { Ratings } from '../../../ui/Ratings';
import { BoldText, DefaultText, H3 } from '../../../ui/text';
import { SPACE } from '../../../ui/theme';
import type { Session, SessionParty } from '../../records';
import { Box, Link, LOCKED } from '../parts';
import { DisputeUpdates } from './DisputeUpdates';
import type { Verdict } from './useVerdict';

interface Props {
  session: Session;
  verdict: Verdict;
}

/**
 * "Ada Lovelace" becomes "Ada". A missing client, an empty name or one with a leading space gives
 * "the client", as the first piece is then undefined or ''.
 */
const firstName = (client: SessionParty | undefined) => client?.name.split(' ')[0] || 'the client';

/**
 * Needs no callback, because the action closes the screen itself when it succeeds. Rating offers
 * it only below 3: an unrated session counts as 0 and a 2 still shows it, a 3 doesn't.
 */
const MarkAsInvalid = ({ verdict }: { verdict: Verdict }) => (
  <Link
    label="Mark as invalid?"
    isBusy={verdict.isBusy}
    onPress={() => verdict.run('markAsInvalid')}
  />
);

const Note = () => (
  <DefaultText size={13}>
    <BoldText>Note</BoldText>: If you mark this session as invalid, it will not be billed.
  </DefaultText>
);

/**
 * The updates come first, with their own comment form, which works on the same verdict. A running
 * comment therefore also marks the link in the box as busy.
 */
export const Disputed = ({ session, verdict }: Props) => (
  <>
    <DisputeUpdates session={session} verdict={verdict} />
    <Box
      tone="red"
      title={`According to ${firstName(session.user)}, this session didn't happen.`}
      texts={['You can either mark it as invalid or wait for our team to verify.']}
    >
      <MarkAsInvalid verdict={verdict} />
    </Box>
    <Note />
  </>
);

/**
 * Uses the client's full name, unlike the other views. Only a missing name is replaced here; an
 * empty one stays empty.
 */
export const AwaitingApproval = ({ session, verdict }: Props) => (
  <>
    <H3 poppins>Awaiting approval.</H3>
    <DefaultText size={14}>
      {`You can either mark it as invalid or wait for ${session.user?.name ?? 'the client'} to approve it.`}
    </DefaultText>
    <MarkAsInvalid verdict={verdict} />
    <Note />
  </>
);

/**
 * A lock changes two things together: the text turns into the locked notice, and the link for
 * reporting the session as completed goes away.
 */
export const Invalid = ({ session: { locked }, verdict }: Props) => (
  <>
    <Box
      tone="red"
      title="This session has been marked invalid."
      texts={[
        locked
          ? LOCKED
          : 'If this session was successfully completed, you can click "Session was completed?" to notify us.',
      ]}
    />
    {!locked && (
      <Link
        label="Session was completed"
        isBusy={verdict.isBusy}
        onPress={() => verdict.run('markAsComplete')}
      />
    )}
  </>
);

/** A session that took place, as far as anybody knows. */
export const Rating = ({ session, verdict }: Props) => (
  <>
    {session.rating ? (
      <SessionRatingCard session={session} rating={session.rating} />
    ) : session.feedback_form ? null : (
      <Box tone="blue" texts={[`${firstName(session.user)} hasn't rated this session yet.`]}>
        <Link
          label="Send feedback form?"
          isBusy={verdict.isBusy}
          onPress={() => verdict.run('sendForm')}
        />
      </Box>
    )}
    {(session.rating ?? 0) < 3 && <MarkAsInvalid verdict={verdict} />}
  </>
);

/**
 * Shown for a rating other than 0, since Rating tests it for truth and treats 0 like none. An
 * empty comment reads "N/A".
 */
const SessionRatingCard = ({ session, rating }: { session: Session; rating: number }) => (
  <View style={styles.rating}>
    <H3 poppins>{`${firstName(session.user)} rated this session`}</H3>
    <Ratings value={rating} width={300} style={styles.stars} />
    <BoldText size={14}>Comment :</BoldText>
    <DefaultText size={14}>{session.comment || 'N/A'}</DefaultText>
  </View>
);

const styles = StyleSheet.create({
  rating: { gap: SPACE.sm },
  stars: { alignSelf: 'flex-start' },
});
