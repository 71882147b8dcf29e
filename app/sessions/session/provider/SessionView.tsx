import { StatusBar, StyleSheet } from 'react-native';
import { LoadingFullScreen } from '../../../ui/loaders';
import { Screen } from '../../../ui/Screen';
import type { Session } from '../../records';
import { Expired, InProgress } from '../parts';
import { useSession } from '../useSession';
import { useVerdict } from './useVerdict';
import { AwaitingApproval, Disputed, Invalid, Rating } from './views';
import { WithSessionInfo } from './WithSessionInfo';

/** One session, for the expert who held it. */
export function SessionView() {
  const session = useSession();
  if (session) return <Shown session={session} />;
  return (
    <Screen style={styles.screen}>
      <LoadingFullScreen />
    </Screen>
  );
}

function Shown({ session }: { session: Session }) {
  const verdict = useVerdict(session);
  return (
    <WithSessionInfo session={session}>
      <StatusBar barStyle="dark-content" />
      {viewOf(session, verdict)}
    </WithSessionInfo>
  );
}

function viewOf(session: Session, verdict: ReturnType<typeof useVerdict>) {
  if (session.active) return <InProgress uuid={session.uuid} />;
  switch (session.state) {
    case 'disputed':
      return <Disputed session={session} verdict={verdict} />;
    case 'pending':
      return <AwaitingApproval session={session} verdict={verdict} />;
    case 'expired':
      return <Expired locked={session.locked} />;
    case 'invalid':
      return <Invalid session={session} verdict={verdict} />;
    default:
      return <Rating session={session} verdict={verdict} />;
  }
}

const styles = StyleSheet.create({ screen: { backgroundColor: 'white' } });
