import Feather from '@expo/vector-icons/Feather';
import { StyleSheet, View } from 'react-native';
import { openAddress } from '../../core/links/openAddress';
import { useParams } from '../../core/navigation/useParams';
import type { SnapPoint } from '../../ui/BottomSheet';
import { FormButton } from '../../ui/FormButton';
import { PopupScreen } from '../../ui/PopupScreen';
import { showSnackbar } from '../../ui/snackbar';
import { DefaultText } from '../../ui/text';
import { SPACE } from '../../ui/theme';
import { useChange } from '../../ui/useChange';
import { useLeave } from '../../ui/useGoBack';
import { useBuySessions } from '../useBuySessions';

// For a client who has used up the sessions of a plan.

const withExpert = (name: string | undefined) => (name ? ` with ${name}` : '');

/** More can be bought. */
export function SessionRenewal() {
  const { providerName } = useParams<'SessionRenewal'>();
  const leave = useLeave();
  // What this says may be over by then, and nobody should pay twice.
  const { buy, isBusy } = useBuySessions(leave);
  return (
    <UsedUp
      snapPoints={['20%']}
      text={`You don't have any session left${withExpert(providerName)}, but you can still chat with them`}
      button={{ label: 'Buy more sessions', isBusy, onPress: buy }}
    />
  );
}

/** More can be asked of the employer. */
export function SessionRequestRenewal() {
  const { form_link, providerName, pending_request } = useParams<'SessionRequestRenewal'>();
  const form = useChange({
    mutationFn: async () => {
      if (!(await openAddress(form_link))) showSnackbar("Can't open the link");
    },
  });
  return (
    <UsedUp
      snapPoints={['24%']}
      text={`You don't have any sessions left${withExpert(providerName)}. Request more sessions from your employer.`}
      button={
        pending_request
          ? { label: 'Request already submitted', disabled: true, onPress: () => {} }
          : { label: 'Request more sessions', onPress: () => form.mutate() }
      }
    />
  );
}

interface Props {
  snapPoints: SnapPoint[];
  text: string;
  button: React.ComponentProps<typeof FormButton>;
}
const UsedUp = ({ snapPoints, text, button }: Props) => (
  <PopupScreen snapPoints={snapPoints}>
    <View style={styles.content}>
      <View style={styles.notice}>
        <Feather name="alert-circle" size={25} color="black" />
        <DefaultText size={15} style={styles.text}>
          {text}
        </DefaultText>
      </View>
      <FormButton {...button} />
    </View>
  </PopupScreen>
);

const styles = StyleSheet.create({
  content: {
    flex: 1,
    justifyContent: 'space-between',
    gap: SPACE.lg,
    padding: SPACE.lg,
    paddingTop: 0,
  },
  notice: { flexDirection: 'row', alignItems: 'center', gap: SPACE.md },
  text: { flex: 1 },
});
