/*
 * Draws a start and an end time picker side by side and passes each pick on as a whole new span.
 * The caller holds the state. A picked start goes through startAt, which also resets the end to
 * half an hour later, whereas a picked end goes through endAt and keeps the start, so an end
 * picked first is lost.
 */
import { StyleSheet, View } from 'react-native';
import { localDay, today } from '../../core/dates/day';
import { DateTimePicker } from '../../ui/dates/DateTimePicker';
import { pickedTimeText } from '../../ui/dates/pickedTimeText';
import { BoldText, Small } from '../../ui/text';
import { COLORS, PALETTE, SPACE } from '../../ui/theme';
import { endAt, type Span, startAt } from './span';

interface Props {
  span: Span;
  onChange: (span: Span) => void;
}

/** From when to when. */
export const SpanFields = ({ span, onChange }: Props) => (
  <View style={styles.row}>
    <TimeField label="Start" time={span.start} onPick={(time) => onChange(startAt(time))} />
    <TimeField label="End" time={span.end} onPick={(time) => onChange(endAt(span, time))} />
  </View>
);

interface FieldProps {
  label: string;
  time: Date;
  onPick: (time: Date) => void;
}

function TimeField({ label, time, onPick }: FieldProps) {
  // The picker shows just a time, so the field names the day: at noon, a start picked as 23:00 is
  // last night's and reads "Yesterday".
  const day = localDay(time) === today() ? '' : 'Yesterday';
  return (
    <View style={styles.field}>
      <BoldText size={14}>{label}</BoldText>
      <DateTimePicker
        pickerProps={{
          mode: 'time',
          value: time,
          // A picker closed without a choice may pass no date; the span then stays as it is.
          onChange: (_, picked) => picked && onPick(picked),
        }}
        accessibilityLabel={[label, pickedTimeText(time, 'time'), day].filter(Boolean).join(', ')}
        textColor={COLORS.textColorDark}
        borderColor={PALETTE.gray[300]}
        style={styles.time}
      />
      <Small poppins color={PALETTE.gray[500]}>
        {day}
      </Small>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: SPACE.md },
  field: { flex: 1, gap: SPACE.xs },
  time: { alignItems: 'center' },
});
