/*
 * Asks in a popup whether to order a listener. The button runs orderListener, and the service id
 * it gives goes to PreferenceForm, either on leaving the popup or through the button of the
 * snackbar.
 */
import { navigate } from '../../core/navigation/navigationRef';
import { Notice } from '../../ui/Notice';
import { PopupScreen } from '../../ui/PopupScreen';
import { showSnackbar } from '../../ui/snackbar';
import { useChange } from '../../ui/useChange';
import { useLeave } from '../../ui/useGoBack';
import { orderListener } from './order';

/** Offers somebody who listens. */
export function ListenerConfirm() {
  const leave = useLeave();
  const order = useChange({
    about: ['listener'],
    mutationFn: orderListener,
    // The expert is still to be chosen.
    done: (service_id) =>
      showSnackbar('You can talk to a listener now', {
        long: true,
        action: { label: 'Choose', onPress: () => navigate('PreferenceForm', { service_id }) },
      }),
    // There is an id even if the order names no service: orderListener then falls back to
    // SERVICE_IDS.LISTENER.
    onSuccess: (service_id) => leave('PreferenceForm', { service_id }),
  });
  return (
    <PopupScreen snapPoints={['50%']}>
      <Notice
        icon="chatbubble-ellipses"
        title="Need Someone to Talk to?"
        text="Seek a compassionate listener who will hear your concerns"
        action={{
          label: 'Connect Listener',
          isBusy: order.isPending,
          // Wrapped, so that the press event is not passed to mutate as its variables.
          onPress: () => order.mutate(),
        }}
      />
    </PopupScreen>
  );
}
