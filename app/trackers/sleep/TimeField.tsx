/*
 * Shows a label, with a large sign over it if one is given, above a picker for a time of day. The
 * value stays with the caller: `time` fills both the picker and the text that is read out, and a
 * picked time goes back through `onPick`.
 */
import { StyleSheet, View } from 'react-native';
import { DateTimePicker } from '../../ui/dates/DateTimePicker';
import { pickedTimeText } from '../../ui/dates/pickedTimeText';
import { DefaultText, Small } from '../../ui/text';
import { COLORS, RADIUS } from '../../ui/theme';

interface Props {
  label: string;
  /** Stands over the label. */
  sign?: string;
  time: Date;
  /**
   * Not called when the picker reports a change that carries no time.
   */
  onPick: (time: Date) => void;
}

/** A time of day on the dark cards. */
export const TimeField = ({ label, sign, time, onPick }: Props) => (
  <View style={styles.field}>
    {sign && (
      <DefaultText size={28} color="white">
        {sign}
      </DefaultText>
    )}
    <Small poppins color={COLORS.lightText}>
      {label}
    </Small>
    <DateTimePicker
      pickerProps={{ mode: 'time', value: time, onChange: (_, picked) => picked && onPick(picked) }}
      accessibilityLabel={`${label}, ${pickedTimeText(time, 'time')}`}
      textColor="white"
      borderWidth={0}
      style={styles.time}
    />
  </View>
);

const styles = StyleSheet.create({
  field: { gap: 4, alignItems: 'flex-start' },
  time: { borderRadius: RADIUS.sm, backgroundColor: 'rgba(255, 255, 255, 0.1)' },
});
