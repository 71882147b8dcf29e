/*
 * Lets the expert switch client requests on or off and set a minimum rate for one service. Both go
 * through the same mutation, but each sends only its own field, so flipping the switch does not
 * send a half-typed rate. While a change is pending, switch, field and button are all disabled,
 * which keeps changes one at a time. Afterwards the status is read again, whether the change
 * succeeded or failed.
 */
import { StyleSheet, View } from 'react-native';
import { readSoon } from '../../../core/http/readAgain';
import { Card } from '../../../ui/Card';
import { FormButton } from '../../../ui/FormButton';
import { InputText } from '../../../ui/inputs/InputText';
import { showSnackbar } from '../../../ui/snackbar';
import { SwitchRow } from '../../../ui/Toggle';
import { BoldText, DefaultText } from '../../../ui/text';
import { COLORS, PALETTE, SPACE, TOUCH } from '../../../ui/theme';
import { useChange } from '../../../ui/useChange';
import { useRecordForm } from '../../../ui/useRecordForm';
import { type PremiumPreferences, providerStatusKey, updatePremiumPreferences } from './api';
import { rateChange } from './rate';

interface Props {
  serviceId: number;
  preferences: PremiumPreferences;
}

/** Which requests a premium expert wants to see. */
export function Preferences({ serviceId, preferences: held }: Props) {
  // The defaults stand in for undefined only: a missing minimum rate leaves the field empty with
  // its placeholder, and a missing fixed rate reads "$0.00".
  const { minimum_rate = '', fixed_rate = 0 } = held;
  // The form holds text, as typed, so a rate of 12.5 starts as "12.5". The service id in the key
  // tells the forms of different services apart.
  const form = useRecordForm({ rate: String(minimum_rate) }, [...providerStatusKey, serviceId]);
  const { rate } = form.values;

  const update = useChange({
    mutationFn: updatePremiumPreferences,
    onSuccess: (_, change) => {
      showSnackbar('Preferences updated successfully');
      // A change from the switch has no minimum_rate, so a rate typed but not sent is not marked
      // as saved by it.
      if ('minimum_rate' in change) form.saved({ rate });
    },
    // The next press depends on what the server holds now.
    onSettled: () => readSoon(providerStatusKey),
  });
  // Shared by the Update button and the keyboard's submit key, so both pass the same check.
  const updateRate = () => {
    // The result is either a refusal, shown to the expert with nothing sent, or a rate to send.
    // The check also learns whether the last change failed.
    const change = rateChange(rate, held, update.isError);
    if ('refusal' in change) showSnackbar(change.refusal);
    else update.mutate({ serviceId, minimum_rate: change.rate });
  };

  // The switch shows the value held by the server, not the one just asked for, so it moves once
  // the new status arrives. The button looks busy only when the pending change carries a rate.
  return (
    <Card style={styles.card}>
      <BoldText size={17} color={COLORS.blueDark} accessibilityRole="header">
        Preferences
      </BoldText>
      <SwitchRow
        label="Get Clients from Quelmo"
        value={held.get_clients_from_quelmo}
        disabled={update.isPending}
        onChange={() =>
          update.mutate({ serviceId, get_clients_from_quelmo: !held.get_clients_from_quelmo })
        }
      />
      <View style={styles.row}>
        <DefaultText size={14} style={styles.label}>
          Fixed Rate:
        </DefaultText>
        <BoldText size={15}>{`$${fixed_rate.toFixed(2)}`}</BoldText>
      </View>
      <View style={styles.row}>
        <View style={styles.label}>
          <DefaultText size={14}>Minimum Rate:</DefaultText>
          <DefaultText size={12} color={PALETTE.gray[500]}>
            You will only be shown requests above this rate
          </DefaultText>
        </View>
        <BoldText size={15}>$</BoldText>
        <InputText
          accessibilityLabel="Minimum Rate"
          keyboardType="decimal-pad"
          placeholder="0.0"
          editable={!update.isPending}
          value={rate}
          onChangeText={(text) => form.change({ rate: text })}
          onSubmitEditing={updateRate}
          viewStyle={styles.rate}
          style={styles.typed}
        />
      </View>
      <FormButton
        label="Update"
        isBusy={update.isPending && 'minimum_rate' in (update.variables ?? {})}
        disabled={update.isPending}
        onPress={updateRate}
      />
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: SPACE.md },
  row: { minHeight: TOUCH, flexDirection: 'row', alignItems: 'center', gap: SPACE.sm },
  label: { flex: 1 },
  rate: { width: 72 },
  typed: { textAlign: 'right' },
});
