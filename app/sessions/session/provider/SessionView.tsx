/*
 * Reads the session that the screen was opened with and picks the view for how it stands. Until it
 * is there, the frame gets no children to show; State mounts only with a session, so its hooks can
 * count on one.
 */
import type { Session } from '../../records';
import { Expired, InProgress } from '../parts';
import { useSession } from '../useSession';
import { useVerdict } from './useVerdict';
import { AwaitingApproval, Disputed, Invalid, Rating } from './views';
import { WithSessionInfo } from './WithSessionInfo';

/** One session, for the expert who held it. */
export function SessionView() {
  const session = useSession();
  return (
    <WithSessionInfo session={session}>{session && <State session={session} />}</WithSessionInfo>
  );
}

/** How it stands, and what the expert can say to that. */
function State({ session }: { session: Session }) {
  const verdict = useVerdict(session);
  // Tested before the state, so an active session shows as running whatever its state says.
  if (session.active) return <InProgress session={session} />;
  switch (session.state) {
    case 'disputed':
      return <Disputed session={session} verdict={verdict} />;
    case 'pending':
      return <AwaitingApproval session={session} verdict={verdict} />;
    case 'expired':
      return <Expired locked={session.locked} />;
    case 'invalid':
      return <Invalid session={session} verdict={verdict} />;
    // Every state not named above ends up here.
    default:
      return <Rating session={session} verdict={verdict} />;
  }
}
