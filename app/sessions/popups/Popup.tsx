/*
 * Tells a client how many sessions wait for approval, with the number taken from the route's
 * parameters. Continue replaces the popup with the sessions screen on its Pending tab; Skip comes
 * with the shared question and just goes back.
 */
import FontAwesome from '@expo/vector-icons/FontAwesome';
import { useParams } from '../../core/navigation/useParams';
import { PALETTE } from '../../ui/theme';
import { useLeave } from '../../ui/useGoBack';
import { Question } from './Question';

/** For a client whose experts have entered sessions that were held outside the app. */
export function Popup() {
  const { pendingSessions } = useParams<'PopupView'>();
  const leave = useLeave();
  return (
    <Question
      snapPoints={['55%']}
      icon={<FontAwesome name="exclamation-circle" size={100} color={PALETTE.red[600]} />}
      title="Experts awaiting your approval."
      text={`${pendingSessions} sessions have been added by experts. Let us know if they happened`}
      yes="Continue"
      onYes={() => leave('Sessions', { tab: 'Pending' })}
    />
  );
}
