/*
 * Offers a field for a corporate invite code and takes itself away when there is corporate data or
 * a code was accepted. The button and the keyboard's submit key share one path: the check first,
 * then the mutation that sends the code, then a message about the outcome.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { messageOf } from '../../core/http/errors';
import { useCorporateInfo } from '../../homes';
import { Card } from '../../ui/Card';
import { FormButton } from '../../ui/FormButton';
import { InputText } from '../../ui/inputs/InputText';
import { showFailure, showSnackbar } from '../../ui/snackbar';
import { SPACE } from '../../ui/theme';
import { useChange } from '../../ui/useChange';
import { useCheck } from '../../ui/useCheck';
import { CardHead } from '../cards';
import { applyInviteCode } from '../plans/joinPlan';

/** Takes an employer's invite code from those who have none yet. */
export function InviteCard() {
  const { data: corporate } = useCorporateInfo();
  const [code, setCode] = useState('');
  const apply = useChange({
    lost: 'Your invite code was not applied',
    mutationFn: () => applyInviteCode(code),
    onSuccess: () => showSnackbar('Corporate code applied successfully!'),
    // The card stays after a failure, with the code still in the field for another try.
    onError: (error) => showFailure(messageOf(error, 'Failed to apply invite code')),
  });
  // Blanks alone count as no code: three spaces trim to an empty string and give the message. The
  // field name has to match the one asked for in check.wrong, or the input would not be marked.
  const check = useCheck(code.trim() ? undefined : { field: 'code', text: 'Please enter a code' });
  // The success flag hides the card without waiting for new corporate data. This return must stay
  // below the hooks, as React needs the same hooks on each render.
  if (corporate?.data || apply.isSuccess) return null;

  const submit = () => check.passes() && apply.mutate();
  return (
    <Card style={styles.card}>
      <CardHead
        icon="briefcase"
        title="Got a corporate invite code?"
        subtitle="Enter your organization's code."
      />
      <View style={styles.row}>
        <InputText
          accessibilityLabel="Invite code"
          placeholder="Enter code"
          wrong={check.wrong('code')}
          value={code}
          onChangeText={setCode}
          onSubmitEditing={submit}
          autoCapitalize="none"
          autoCorrect={false}
          viewStyle={styles.field}
        />
        <FormButton
          isSmall
          endIcon="arrow-forward"
          label="Submit"
          isBusy={apply.isPending}
          onPress={submit}
        />
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: SPACE.md },
  row: { flexDirection: 'row', alignItems: 'center', gap: SPACE.md },
  field: { flex: 1 },
});
