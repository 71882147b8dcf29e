import Ionicons from '@expo/vector-icons/Ionicons';
import { StyleSheet, View } from 'react-native';
import { COLORS, PALETTE } from '../../core/config/constants/colors';
import { navigate } from '../../core/navigation/navigationRef';
import { FormButton } from '../../ui/FormButton';
import { PopupScreen } from '../../ui/PopupScreen';
import { showSnackbar } from '../../ui/snackbar';
import { BoldText, DefaultText } from '../../ui/text';
import { SPACE } from '../../ui/theme';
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
        action:
          service_id === undefined
            ? undefined
            : { label: 'Choose', onPress: () => navigate('PreferenceForm', { service_id }) },
      }),
    onSuccess: (service_id) =>
      service_id === undefined ? leave() : leave('PreferenceForm', { service_id }),
  });
  return (
    <PopupScreen snapPoints={['50%']}>
      <View style={styles.content}>
        <View style={styles.offer}>
          <Ionicons name="chatbubble-ellipses" size={88} color={COLORS.blueLight} />
          <BoldText size={20} accessibilityRole="header" style={styles.text}>
            Need Someone to Talk to?
          </BoldText>
          <DefaultText size={15} color={PALETTE.gray[600]} style={styles.text}>
            Seek a compassionate listener who will hear your concerns
          </DefaultText>
        </View>
        <FormButton
          label="Connect Listener"
          isBusy={order.isPending}
          onPress={() => order.mutate()}
        />
      </View>
    </PopupScreen>
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, justifyContent: 'space-between', gap: SPACE.xl, padding: SPACE.xl },
  offer: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: SPACE.sm },
  text: { textAlign: 'center' },
});
