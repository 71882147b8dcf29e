/*
 * Offers a dialog for adding an entry to a tracker by hand, in one of three forms: an amount, a
 * span of time, or both. EntryDialog picks the form by the tracker's type. Each form keeps its
 * input in its own state, checks it when Submit is pressed, and passes it to submit from useEntry,
 * which also tells whether sending is under way. A wrong amount is marked through useCheck, while
 * a fault in the span appears in a snackbar.
 */
import Feather from '@expo/vector-icons/Feather';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { readNumber } from '../../core/numbers';
import { Disc } from '../../ui/Disc';
import { FormButton } from '../../ui/FormButton';
import { InputText } from '../../ui/inputs/InputText';
import { Press } from '../../ui/Press';
import { showSnackbar } from '../../ui/snackbar';
import { BoldText } from '../../ui/text';
import { COLORS, PALETTE, SPACE, TOUCH } from '../../ui/theme';
import { useCheck } from '../../ui/useCheck';
import type { OverviewTracker } from '../records';
import { Box } from './Box';
import { SpanFields } from './SpanFields';
import { lastHalfHour, spanFault } from './span';
import { type EntryProps, useEntry } from './useEntry';

/** The whole number that was typed, else 0. "1,000" is one here and a thousand there. */
const wholeOf = (text: string) => (/[.,٫]/.test(text) ? 0 : (readNumber(text) ?? 0));

/** For what is counted: glasses, steps. Thousands are typed, a few are tapped. */
function MetricEntryDialog(props: EntryProps) {
  // Kept as text so that half-typed input can stand in the field. The starting '0' does not pass
  // the check, so Submit without a change sends nothing.
  const [text, setText] = useState('0');
  const { submit, isSending, still, close } = useEntry(props);
  const { unit } = props.tracker;
  // Works from the latest text, so quick taps all count. '2' with plus becomes '3', an unreadable
  // text counts as 0, and minus at '0' stays at '0'.
  const step = (by: 1 | -1) =>
    setText((now) => String(Math.max(0, Math.trunc(readNumber(now) ?? 0) + by)));
  const value = wholeOf(text);
  // wholeOf gives 0 for unusable text, so one test covers that and a typed 0.
  const check = useCheck(value ? undefined : { field: 'value', text: 'Invalid value' });
  return (
    <Box onClose={close}>
      <View style={[styles.count, still]}>
        <StepButton icon="plus" label={`More ${unit}`} onPress={() => step(1)} />
        <View style={styles.value}>
          <Amount unit={unit} wrong={check.wrong('value')} text={text} onChange={setText} />
          <BoldText size={14} color={COLORS.blueDark} style={styles.unit}>
            / {unit}
          </BoldText>
        </View>
        <StepButton icon="minus" label={`Less ${unit}`} onPress={() => step(-1)} />
      </View>
      <FormButton
        label="Submit"
        isBusy={isSending}
        onPress={() => check.passes() && submit({ value })}
      />
    </Box>
  );
}

/** For what takes time: sleep, meditation. */
function PeriodEntryDialog(props: EntryProps) {
  // Passed as a function, so the span is worked out when the dialog opens and does not move with
  // the clock on later renders.
  const [span, setSpan] = useState(lastHalfHour);
  const { submit, isSending, still, close } = useEntry(props);
  const send = () => {
    // Gives the text to show when the span cannot be sent, and something falsy when it can.
    const fault = spanFault(span);
    if (fault) showSnackbar(fault);
    else submit(span);
  };
  return (
    <Box onClose={close}>
      <View style={still}>
        <SpanFields span={span} onChange={setSpan} />
      </View>
      <FormButton label="Submit" isBusy={isSending} onPress={send} />
    </Box>
  );
}

/** For what is measured over a time: kilometres of a run. */
function MetricPeriodEntryDialog(props: EntryProps) {
  const [text, setText] = useState('0');
  const [span, setSpan] = useState(lastHalfHour);
  const { submit, isSending, still, close } = useEntry(props);
  const { unit } = props.tracker;
  const value = wholeOf(text);
  const check = useCheck(
    value ? undefined : { field: 'value', text: `Please enter valid ${unit}` },
  );
  const send = () => {
    // The amount is checked first: with both wrong, only the field is marked, and the fault of the
    // span shows at a later press.
    if (!check.passes()) return;
    const fault = spanFault(span);
    if (fault) showSnackbar(fault);
    else submit({ ...span, value });
  };
  return (
    <Box onClose={close}>
      <View style={[styles.amount, still]}>
        <BoldText size={14} color={PALETTE.gray[600]}>
          {unit.toUpperCase()}
        </BoldText>
        <Amount unit={unit} wrong={check.wrong('value')} text={text} onChange={setText} />
      </View>
      <View style={still}>
        <SpanFields span={span} onChange={setSpan} />
      </View>
      <FormButton label="Submit" isBusy={isSending} onPress={send} />
    </Box>
  );
}

interface AmountProps {
  unit: string;
  wrong?: number;
  text: string;
  onChange: (text: string) => void;
}
const Amount = ({ unit, wrong, text, onChange }: AmountProps) => (
  <InputText
    wrong={wrong}
    accessibilityLabel={unit}
    keyboardType="number-pad"
    value={text}
    onChangeText={onChange}
    style={styles.number}
  />
);

interface StepProps {
  icon: 'plus' | 'minus';
  label: string;
  onPress: () => void;
}
const StepButton = ({ icon, label, onPress }: StepProps) => (
  <Press accessibilityLabel={label} onPress={onPress}>
    <Disc size={TOUCH} color={PALETTE.blue[50]}>
      <Feather name={icon} size={22} color={COLORS.blueDark} />
    </Disc>
  </Press>
);

/**
 * The type admits undefined, as a tracker's type may have no dialog. A new kind needs an entry
 * here, and takesEntries then accepts it too.
 */
const DIALOGS: Record<string, typeof MetricEntryDialog | undefined> = {
  metric: MetricEntryDialog,
  period: PeriodEntryDialog,
  metric_period: MetricPeriodEntryDialog,
};

/** Of a kind that this version does not know there are no entries by hand. */
export const takesEntries = ({ type }: OverviewTracker) => DIALOGS[type] !== undefined;

/** One entry by hand, as the tracker takes them. */
export function EntryDialog(props: EntryProps) {
  // The same lookup as in takesEntries, so where that gives false, this renders nothing.
  const Kind = DIALOGS[props.tracker.type];
  return Kind ? <Kind {...props} /> : null;
}

const styles = StyleSheet.create({
  count: { flexDirection: 'row', alignItems: 'center', gap: SPACE.md },
  value: { flex: 1 },
  unit: { textAlign: 'center', marginTop: SPACE.xs },
  amount: { gap: SPACE.xs },
  number: { fontFamily: 'Poppins-Bold', fontSize: 26, textAlign: 'center' },
});
