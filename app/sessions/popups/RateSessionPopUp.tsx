/*
 * Asks a client to rate a session that arrives in the route's parameters. Rate replaces the popup
 * with the view of that session, which needs both its id and its type; no rating is taken or sent
 * here.
 */
import FontAwesome from '@expo/vector-icons/FontAwesome';
import { useParams } from '../../core/navigation/useParams';
import { PALETTE } from '../../ui/theme';
import { useLeave } from '../../ui/useGoBack';
import { Question } from './Question';

/** For a client who has not said yet how the last session was. */
export function RateSessionPopUp() {
  const { id, type } = useParams<'RateSessionPopUp'>().session;
  const leave = useLeave();
  return (
    <Question
      snapPoints={['50%']}
      icon={<FontAwesome name="star" size={130} color={PALETTE.amber[400]} />}
      title="Please Rate the session."
      text="Enjoyed the session? Click to rate and share your feedback"
      yes="Rate"
      onYes={() => leave('SessionView', { session_id: id, type })}
    />
  );
}
