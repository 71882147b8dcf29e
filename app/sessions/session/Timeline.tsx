import { useQuery } from '@tanstack/react-query';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { readableTimeDateString } from '../../core/dates/dates';
import { Loaded, RetryLine } from '../../ui/Loaded';
import { Skeleton, Skeletons } from '../../ui/Skeleton';
import { DefaultText, H5, ItalicText, Small } from '../../ui/text';
import { COLORS, PALETTE, SPACE } from '../../ui/theme';
import type { DisputeEntry, Session } from '../records';
import { getDisputeInfo, sessionKeys } from '../sessionApi';

interface Props {
  session: Session;
  /** What heads a step: experts and clients read different words. */
  head: 'type' | 'title';
  /** In place of the steps while there are none. */
  whenEmpty: ReactNode;
}

/** What has followed since a client disputed a session. */
export const useDispute = ({ id, type, state }: Session) =>
  useQuery({
    queryKey: sessionKeys.dispute(id, type),
    // Runs by itself only while the state is 'disputed'. The key is built from the same id and
    // type as the request, so the two must change together.
    queryFn: () => getDisputeInfo(id, type),
    enabled: state === 'disputed',
  });

export function Timeline({ session, head, whenEmpty }: Props) {
  // For a session in another state the query is disabled and fetches no steps, so this belongs on
  // disputed sessions.
  const query = useDispute(session);
  return (
    <Loaded
      query={query}
      waiting={
        <Skeletons style={styles.waiting}>
          <Skeleton style={{ width: '50%', height: 16 }} />
          <Skeleton style={{ width: '80%', height: 12 }} />
        </Skeletons>
      }
      failed={(error, retry) => <RetryLine error={error} retry={retry} />}
    >
      {(steps) =>
        steps.length > 0
          ? steps.map((step) => <Step key={step.id} step={step} head={step[head]} />)
          : whenEmpty
      }
    </Loaded>
  );
}

/**
 * Made to be passed as `whenEmpty`, as the client's view of a dispute does.
 */
export const StillLooking = () => (
  <ItalicText size={14}>
    We are still investigating the issue. You will be see the updates here when they are available.
  </ItalicText>
);

/**
 * `head` arrives here as finished words: with "title" chosen above, `Timeline` passes
 * `step.title`.
 */
const Step = ({ step, head }: { step: DisputeEntry; head: string }) => (
  <View style={styles.step}>
    <View style={styles.track}>
      <View style={styles.dot} />
      <View style={styles.line} />
    </View>
    <View style={styles.words}>
      <H5 poppins>{head}</H5>
      <Small poppins color={PALETTE.gray[600]}>
        {step.message}
      </Small>
      <DefaultText size={11} color={PALETTE.gray[500]}>
        {readableTimeDateString(step.time)}
      </DefaultText>
    </View>
  </View>
);

/**
 * The space between steps is padding inside `words`, not a gap between rows. The track stretches
 * to the height of its row, so the line fills that space too and leads on to the next step.
 */
const styles = StyleSheet.create({
  waiting: { gap: SPACE.sm },
  step: { flexDirection: 'row', gap: SPACE.md },
  track: { width: 12, alignItems: 'center', paddingTop: 6 },
  dot: { width: 12, height: 12, borderRadius: 6, backgroundColor: COLORS.blueDark },
  line: { flex: 1, width: 2, backgroundColor: COLORS.blueDark },
  words: { flex: 1, paddingBottom: SPACE.lg },
});
