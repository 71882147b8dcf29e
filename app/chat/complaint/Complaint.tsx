/*
 * Shows a popup in which the user picks a reason, or writes one, and reports the other party. The
 * choice and the written words are kept apart and joined into one reason on each render. Submit
 * first runs the check on that reason and sends it if the check passes. On success a notice
 * appears and the popup closes; on failure it stays open, with the input still there.
 */
import MaterialIcons from '@expo/vector-icons/MaterialIcons';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { isProviderEdition } from '../../core/config/editions';
import { useParams } from '../../core/navigation/useParams';
import { FormButton } from '../../ui/FormButton';
import { InputText } from '../../ui/inputs/InputText';
import { PopupScreen } from '../../ui/PopupScreen';
import { showSnackbar } from '../../ui/snackbar';
import { Tick } from '../../ui/Tick';
import { BoldText, Tiny } from '../../ui/text';
import { PALETTE, SPACE } from '../../ui/theme';
import { useChange } from '../../ui/useChange';
import { useCheck } from '../../ui/useCheck';
import { useLeave } from '../../ui/useGoBack';
import { useStill } from '../../ui/useStill';
import { raiseComplaint } from './api';

/**
 * Both an entry in the list and the value that the choice is compared with, so the two cannot
 * drift apart.
 */
const OTHER = 'Other';
const REASONS = [
  'Posted inappropriate content',
  'Missed scheduled sessions',
  'Engaged in violent or threatening behavior',
  OTHER,
];
/**
 * The edition of the app tells who is reported: experts report users, and clients report
 * providers. The request picks its address by the same flag.
 */
const accused = isProviderEdition ? 'user' : 'provider';

/** Reports the other party of a chat to the platform. */
export function Complaint() {
  const { complaint_against } = useParams<'Complaint'>();
  const leave = useLeave();
  // Empty until a reason is picked.
  const [chosen, setChosen] = useState('');
  // Kept when another reason is picked, so the words are there again on a return to "Other".
  const [ownWords, setOwnWords] = useState('');
  // Blanks around the words are cut, so "  rude " is sent as "rude", and blanks alone count as no
  // reason at all.
  const reason = chosen === OTHER ? ownWords.trim() : chosen;
  const report = useChange({
    about: ['complaint', complaint_against],
    lost: 'Your report was not sent',
    // Reads the reason of the current render, which is the one that the check has looked at.
    mutationFn: () => raiseComplaint(reason, complaint_against),
    onSuccess: () => {
      showSnackbar("Report submitted. We'll review it shortly.");
      leave();
    },
  });
  // Goes to the reasons and the text field alike, so both follow the running request.
  const still = useStill(report.isPending);

  // A reason that is not empty passes. Otherwise a choice without a reason can just be "Other"
  // with nothing written, as the remaining entries are their own reason, so the message belongs to
  // the text field. With no choice made, it belongs to the list.
  const check = useCheck(
    reason
      ? undefined
      : chosen
        ? { field: 'ownWords', text: 'Enter the reason.' }
        : { field: 'chosen', text: 'Please select the reason' },
  );

  // The text field exists just while "Other" is chosen, and takes the focus when it appears. The
  // edition's word for the other party is used in both the title and the closing note.
  return (
    <PopupScreen snapPoints={['52%']}>
      <View style={styles.content}>
        <View style={styles.title}>
          <MaterialIcons name="error-outline" size={24} color={PALETTE.red[600]} />
          <BoldText size={18} accessibilityRole="header">
            {`Report ${accused}`}
          </BoldText>
        </View>
        <BoldText size={14} color={PALETTE.gray[500]}>
          Reason for reporting :
        </BoldText>
        <View accessibilityRole="radiogroup" style={still}>
          {REASONS.map((label) => (
            <Tick
              isRadio
              key={label}
              label={label}
              isTicked={label === chosen}
              onPress={() => setChosen(label)}
            />
          ))}
        </View>
        {chosen === OTHER && (
          <InputText
            boxed
            autoFocus
            accessibilityLabel="Specify the reason"
            placeholder="Specify the reason"
            value={ownWords}
            wrong={check.wrong('ownWords')}
            onChangeText={setOwnWords}
            viewStyle={[styles.ownWords, still]}
            style={styles.field}
          />
        )}
        <View style={styles.submit}>
          <FormButton
            label="Submit"
            isBusy={report.isPending}
            onPress={() => check.passes() && report.mutate()}
          />
        </View>
        <Tiny poppins color={PALETTE.gray[500]} style={styles.note}>
          {`*Your request will be reviewed and the ${accused} will be blocked from the platform`}
        </Tiny>
      </View>
    </PopupScreen>
  );
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: SPACE.xl, paddingBottom: SPACE.xl },
  title: { flexDirection: 'row', alignItems: 'center', gap: SPACE.sm, marginBottom: SPACE.md },
  ownWords: { marginVertical: SPACE.sm },
  field: { maxHeight: 120 },
  submit: { marginTop: SPACE.md },
  note: { marginTop: SPACE.md, textAlign: 'center' },
});
