/*
 * Draws one entry as a row: date and name lead to its reports, and the buttons beside them share
 * it, open its answers or delete it. The share box shows what the cached lists say and keeps no
 * state of its own. A change goes to the server first, then keepShared writes it into the lists,
 * and the row is drawn from its new item. As keepShared copies only the row it changes, memo can
 * spare the others. In the provider edition the box cannot be changed and there is no delete
 * button.
 */
import Feather from '@expo/vector-icons/Feather';
import MaterialIcons from '@expo/vector-icons/MaterialIcons';
import { useNavigation } from '@react-navigation/native';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { isProviderEdition } from '../../../core/config/editions';
import { formatDate, utcDate } from '../../../core/dates/dates';
import { BackDropLoader } from '../../../ui/loaders';
import { Press } from '../../../ui/Press';
import { showFailure, showSnackbar } from '../../../ui/snackbar';
import { ToolButton } from '../../../ui/ToolButton';
import { BoldText, DefaultText } from '../../../ui/text';
import { COLORS, PALETTE, TOUCH } from '../../../ui/theme';
import { useChange } from '../../../ui/useChange';
import { type AssessmentEntry, setEntryProviderShared } from '../api';
import { keepShared, readEntries } from '../entryCache';
import { ENTRY_SCREENS } from '../entryScreens';
import { veil } from '../veil';
import { columns, GROWTH, useDateColumn } from './columns';

/** One assessment that was taken. It leads to its reports. */
export const InsightEntryRow = memo(function InsightEntryRow({ item }: { item: AssessmentEntry }) {
  const navigation = useNavigation();
  const { id, assessment_name, wp_entry_id, has_ques_ans } = item;
  // The change carries the state that is wanted, not a mere toggle, so the same value can be sent
  // to the server and written to the lists.
  const share = useChange({
    mutationFn: (isShared: boolean) => setEntryProviderShared(id, isShared),
    // The server's answer decides only whether the message appears. Taking a share back is silent.
    onSuccess: (isConfirmed, isShared) => {
      if (isShared && isConfirmed) {
        showSnackbar('This entry will be shared with your alloted provider/expert');
      }
      // Writes the value that was sent, for this entry alone, into each cached list.
      keepShared(id, isShared);
    },
    // The lists were not changed ahead of the answer, so there is nothing to take back: the box
    // shows the old state until they are read again.
    onError: () => {
      showFailure('Something went wrong, Please try again later', { long: true });
      // Only the answer may have been lost.
      readEntries();
    },
  });
  const dateColumn = useDateColumn();
  const isShared = item.provider_shared;
  // Used for the date column and for the spoken labels alike. A label then reads like "Delete,
  // Stress Test, 22nd May 26", which tells the buttons of one row from those of the next.
  const day = formatDate(utcDate(item.created_at), 'Do MMM YY');
  /** Each row has the same buttons. */
  const named = (button: string) => `${button}, ${assessment_name}, ${day}`;
  return (
    <View style={[columns.row, styles.row]}>
      {/* Beside the other buttons, not round them: a screen reader would find only the outer one. */}
      <Press
        onPress={() => navigation.navigate(ENTRY_SCREENS.reports, { entry_id: id })}
        style={[columns.row, styles.entry]}
      >
        <BoldText size={12} maxFontSizeMultiplier={GROWTH} style={dateColumn}>
          {day}
        </BoldText>
        <DefaultText size={13} numberOfLines={3} style={columns.name}>
          {assessment_name}
        </DefaultText>
      </Press>
      <View style={[columns.actions, styles.buttons]}>
        <ShareBox
          label={named('Share')}
          isShared={isShared}
          onPress={isProviderEdition ? undefined : () => share.mutate(!isShared)}
        />
        {wp_entry_id || has_ques_ans ? (
          <ToolButton
            label={named('Your Answers')}
            onPress={() => navigation.navigate(ENTRY_SCREENS.answers, { entry_id: id })}
          >
            <Feather name="clipboard" size={24} color={COLORS.blueLight} />
          </ToolButton>
        ) : null}
        {!isProviderEdition && (
          <ToolButton
            label={named('Delete')}
            onPress={() => navigation.navigate('DeleteAssessmentEntry', { entry_id: id })}
            style={styles.last}
          >
            <MaterialIcons name="close" size={24} color={PALETTE.red[600]} />
          </ToolButton>
        )}
      </View>
      {share.isPending && <BackDropLoader isPatient loadSize={24} style={veil} />}
    </View>
  );
});

/** Experts see what is shared with them; only the client changes it. */
const ShareBox = ({
  isShared,
  ...button
}: {
  label: string;
  isShared: boolean;
  /**
   * Left out in the provider edition, where the box only shows the state.
   */
  onPress?: () => void;
}) => (
  <ToolButton {...button} accessibilityRole="checkbox" aria-checked={isShared}>
    <MaterialIcons
      name={isShared ? 'check-box' : 'check-box-outline-blank'}
      size={24}
      color={isShared ? PALETTE.green[600] : PALETTE.gray[500]}
    />
  </ToolButton>
);

/**
 * The pressable part stretches over the height of the row, so a press above or below the text
 * still opens the reports.
 */
const styles = StyleSheet.create({
  row: {
    borderBottomWidth: 1,
    borderBottomColor: PALETTE.gray[200],
    backgroundColor: 'white',
  },
  entry: { flex: 1, alignSelf: 'stretch', minHeight: TOUCH + 12 },
  buttons: { flexDirection: 'row' },
  // Under each other, whether the entry has answers or not.
  last: { marginLeft: 'auto' },
});
