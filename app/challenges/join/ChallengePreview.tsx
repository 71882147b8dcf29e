/*
 * Shows a challenge before the user is in it, with its card, its boards and one button at the
 * foot. ChallengePreview passes the query to SubjectPage, and Preview is rendered with the loaded
 * record. Pressing the button runs join with the record's id; on success the member data is
 * refreshed and the user is taken to the challenge.
 */
import type { UseQueryResult } from '@tanstack/react-query';
import type { ReactElement } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import type { Id } from '../../core/store';
import { FormButton } from '../../ui/FormButton';
import { KeyboardFoot } from '../../ui/KeyboardFoot';
import { SPACE } from '../../ui/theme';
import { useChange } from '../../ui/useChange';
import { useLeave } from '../../ui/useGoBack';
import type { ChallengeRecord } from '../records';
import { refreshMembers } from '../refresh';
import { AboutCard } from '../widgets/AboutCard';
import { SubjectPage } from '../widgets/SubjectPage';
import { PreviewBoards } from './previews';

interface Props {
  query: UseQueryResult<ChallengeRecord>;
  title: string;
  failed: (error: Error, retry: () => void) => ReactElement;
  action: string;
  /** Gives the id of the challenge, where the server tells it. */
  join: (id: Id) => Promise<Id | undefined>;
}

/** A challenge that the user may become a member of. */
export const ChallengePreview = ({ query, title, failed, ...joining }: Props) => (
  <SubjectPage query={query} title={title} failed={failed}>
    {(challenge) => <Preview challenge={challenge} {...joining} />}
  </SubjectPage>
);

interface PreviewProps extends Pick<Props, 'action' | 'join'> {
  challenge: ChallengeRecord;
}

function Preview({ challenge, action, join }: PreviewProps) {
  const leave = useLeave();
  const { id } = challenge;
  const joining = useChange({
    mutationFn: () => join(id),
    // join may resolve to undefined, and the default then takes the id of the challenge on show.
    onSuccess: (joined = id) => {
      // Comes before leaving, so the refresh is asked for before the challenge screen opens.
      refreshMembers(joined);
      // The route is given a number, so an id that is text is converted: '12' becomes 12.
      leave('Challenge', { id: Number(joined) });
    },
  });
  return (
    <>
      <ScrollView contentContainerStyle={styles.content}>
        <AboutCard challenge={challenge} />
        <PreviewBoards challengeID={id} />
      </ScrollView>
      <KeyboardFoot>
        <FormButton label={action} isBusy={joining.isPending} onPress={() => joining.mutate()} />
      </KeyboardFoot>
    </>
  );
}

const styles = StyleSheet.create({
  content: { gap: SPACE.lg, padding: SPACE.lg },
});
