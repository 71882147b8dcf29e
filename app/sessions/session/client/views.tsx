/*
 * Draws three states in which a client can find a session: disputed, awaiting approval, and
 * invalid. The views hold no state; they send through the verdict they are given and open the
 * report through `onReport`.
 */
import { StyleSheet, View } from 'react-native';
import { FormButton } from '../../../ui/FormButton';
import { BackDropLoader } from '../../../ui/loaders';
import { RADIUS, SPACE } from '../../../ui/theme';
import type { Session } from '../../records';
import { Box, Link, LOCKED } from '../parts';
import { StillLooking, Timeline } from '../Timeline';
import type { Verdict } from './useVerdict';

/**
 * The verdict is created one level up, so these views and the report form share one pending
 * request and one outcome.
 */
interface Props {
  session: Session;
  verdict: Verdict;
}

/**
 * `locked` governs both the text and the link, so the hint doesn't speak of "Approve" when the
 * link is absent.
 */
export const Disputed = ({ session, verdict }: Props) => (
  <>
    <View style={styles.updates}>
      <Timeline session={session} head="title" whenEmpty={<StillLooking />} />
    </View>
    <Box
      tone="blue"
      texts={[
        session.locked
          ? LOCKED
          : 'If this session was successfully completed, you can click "Approve" to mark it as complete.',
      ]}
    />
    {!session.locked && <Link label="Approve" isBusy={verdict.isBusy} onPress={verdict.approve} />}
  </>
);

/** The expert has entered the session since. */
export const Approval = ({ session, verdict, onReport }: Props & { onReport: () => void }) => (
  <View style={styles.approval}>
    <Box
      tone="blue"
      title={`This has been added by ${session.provider?.name ?? 'your expert'}.`}
      texts={[
        'Click on approve to verify this session.',
        'Or you can click "Session didn\'t happen?" if you think this is incorrect.',
      ]}
    />
    <FormButton label="Approve" onPress={verdict.approve} />
    <FormButton isOutlined label="Session didn't happen?" onPress={onReport} />
    {verdict.isBusy && <BackDropLoader style={styles.busy} />}
  </View>
);

/**
 * Takes no props, since a client has nothing to answer here.
 */
export const Invalid = () => (
  <Box tone="red" icon="info" title="This session has been marked invalid." />
);

const styles = StyleSheet.create({
  updates: { paddingHorizontal: 15, paddingVertical: 10 },
  approval: { gap: SPACE.md },
  busy: { borderRadius: RADIUS.md },
});
