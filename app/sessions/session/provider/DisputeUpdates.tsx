import { useState } from 'react';
import { View } from 'react-native';
import { H5 } from '../../../ui/text';
import { SPACE } from '../../../ui/theme';
import type { Session } from '../../records';
import { CommentForm } from '../CommentField';
import { Link } from '../parts';
import { StillLooking, Timeline, useDispute } from '../Timeline';
import type { Verdict } from './useVerdict';

/** What followed a dispute. As long as nothing has, the expert can say something to it. */
export function DisputeUpdates({ session, verdict }: { session: Session; verdict: Verdict }) {
  const [isOpen, setOpen] = useState(false);
  const close = () => setOpen(false);
  const hasSteps = Boolean(useDispute(session).data?.length);
  return (
    <View style={{ gap: SPACE.md }}>
      <H5 poppins>Updates</H5>
      <Timeline
        session={session}
        head="type"
        whenEmpty={
          !isOpen && (
            <>
              <StillLooking />
              <Link label="Add a comment" isBusy={verdict.isBusy} onPress={() => setOpen(true)} />
            </>
          )
        }
      />
      {/* It outlives a first step of the timeline while somebody writes. */}
      {isOpen && (!hasSteps || verdict.draft.text !== undefined) && (
        <CommentForm
          label="Comment"
          draft={verdict.draft}
          isBusy={verdict.isBusy}
          onSubmit={() => verdict.run('comment', close)}
          onClose={close}
        />
      )}
    </View>
  );
}
