import { useState } from 'react';
import type { Session } from '../../records';
import { Expired, InProgress } from '../parts';
import { useSession } from '../useSession';
import { Rating } from './Rating';
import { ReportForm } from './ReportForm';
import { useRating } from './useRating';
import { useVerdict } from './useVerdict';
import { Approval, Disputed, Invalid } from './views';
import { WithSessionInfo } from './WithSessionInfo';

/** One session, for the client. */
export function SessionView() {
  const session = useSession();
  return (
    <WithSessionInfo session={session}>{session && <State session={session} />}</WithSessionInfo>
  );
}

/** How it stands, and what the client can say to that. */
function State({ session }: { session: Session }) {
  const verdict = useVerdict(session);
  // Kept here, so that what was typed is still there after a look at the report.
  const rating = useRating(session);
  const [isReporting, setReporting] = useState(false);
  const report = () => setReporting(true);

  // A report whose answer got lost shows as the dispute that it has opened.
  const isOpen = isReporting && session.state !== 'disputed';
  if (isOpen) return <ReportForm verdict={verdict} onClose={() => setReporting(false)} />;
  if (session.active) return <InProgress session={session} />;
  switch (session.state) {
    case 'disputed':
      return <Disputed session={session} verdict={verdict} />;
    case 'pending':
      return <Approval session={session} verdict={verdict} onReport={report} />;
    case 'invalid':
      return <Invalid />;
    case 'expired':
      return <Expired locked={session.locked} />;
    default:
      return <Rating session={session} rating={rating} onReport={report} />;
  }
}
