import { useState } from 'react';
import { View } from 'react-native';
import { H5 } from '../../../ui/text';
import { SPACE } from '../../../ui/theme';
import type { Session } from '../../records';
import { CommentField, SubmitRow } from '../CommentField';
import { Link } from '../parts';
import { StillLooking, Timeline } from '../Timeline';
import type { Verdict } from './useVerdict';

/** What followed a dispute. As long as nothing has, the expert can say something to it. */
export function DisputeUpdates({ session, verdict }: { session: Session; verdict: Verdict }) {
  const [isOpen, setOpen] = useState(false);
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
      {/* It outlives a first step of the timeline: somebody may be writing. */}
      {isOpen && <Comment verdict={verdict} onClose={() => setOpen(false)} />}
    </View>
  );
}

function Comment({ verdict, onClose }: { verdict: Verdict; onClose: () => void }) {
  const { text = '', write, discard } = verdict.draft;
  return (
    <View>
      <CommentField
        autoFocus
        accessibilityLabel="Comment"
        placeholder="Provider additional information"
        value={text}
        onChangeText={write}
      />
      <SubmitRow
        isBusy={verdict.isBusy}
        onCancel={() => {
          discard();
          onClose();
        }}
        onSubmit={() => text.trim() && verdict.run('comment', onClose)}
      />
    </View>
  );
}
