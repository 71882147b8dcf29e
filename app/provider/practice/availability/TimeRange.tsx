/*
 * Lets the user pick two times of day and reports the whole range after a change to either.
 * Depending on the platform, a time is picked in the system's own picker or from two lists, for
 * hour and minute. Both ways take and return the same 24-hour text, so callers need not know which
 * was used. The range is held by the caller; nothing is kept here.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { formatDate, paddedNum } from '../../../core/dates/dates';
import { hasOwnWindow } from '../../../core/platform/dateTimePicker';
import { DateTimePicker } from '../../../ui/dates/DateTimePicker';
import { Select } from '../../../ui/selects/Select';
import { BoldText, DefaultText } from '../../../ui/text';
import { PALETTE, SPACE } from '../../../ui/theme';

/** Times as "09:30". */
export interface Range {
  from: string;
  /**
   * Not compared with the other time here, so it may be earlier or the same.
   */
  to: string;
}

interface Props {
  range: Range;
  onChange: (range: Range) => void;
}

export const TimeRange = ({ range, onChange }: Props) => (
  <View style={styles.range}>
    <Time label="From" value={range.from} onChange={(from) => onChange({ ...range, from })} />
    <Time label="To" value={range.to} onChange={(to) => onChange({ ...range, to })} />
  </View>
);

interface TimeProps {
  value: string;
  onChange: (time: string) => void;
}

/**
 * The least width grows with the user's font size: 130 at a scale of 1, 195 at 1.5. Larger text
 * thus makes the two times wrap sooner.
 */
function Time({ label, ...time }: TimeProps & { label: string }) {
  const { fontScale } = useWindowDimensions();
  return (
    <View style={[styles.time, { flexBasis: 130 * fontScale }]}>
      <BoldText size={13}>{label}</BoldText>
      {hasOwnWindow ? <Clock {...time} /> : <Lists {...time} label={label} />}
    </View>
  );
}

function Clock({ value, onChange }: TimeProps) {
  return (
    <DateTimePicker
      textColor="black"
      borderColor={PALETTE.gray[300]}
      pickerProps={{
        mode: 'time',
        display: 'spinner',
        is24Hour: false,
        minuteInterval: 15,
        // Only the clock counts, so any day will do on which it skips no hour.
        value: new Date(`2024-01-15T${value}`),
        // The picker may report no time, and then the old one stays. Though it shows 12 hours,
        // 9:30 PM is passed on as "21:30".
        onChange: (_, time) => time && onChange(formatDate(time, 'HH:mm')),
      }}
    />
  );
}

/**
 * Padded to two digits to match the parts of a time: numbers(4, 15) gives "00", "15", "30" and
 * "45".
 */
const numbers = (count: number, step = 1) =>
  Array.from({ length: count }, (_, position) => {
    const label = paddedNum(position * step, 2);
    return { label, value: label };
  });
const HOURS = numbers(24);
const QUARTERS = numbers(4, 15);

function Lists({ label, value, onChange }: TimeProps & { label: string }) {
  // "09:30" gives "09" and "30". Each list replaces its own part and puts the other back
  // unchanged, so choosing hour 10 gives "10:30".
  const [hour = '', minute = ''] = value.split(':');
  return (
    <View style={styles.lists}>
      <View style={styles.list}>
        <Select
          label={`${label}, hour`}
          options={HOURS}
          value={hour}
          onChange={(next) => onChange(`${next}:${minute}`)}
          fontSize={14}
        />
      </View>
      <DefaultText>:</DefaultText>
      <View style={styles.list}>
        <Select
          label={`${label}, minute`}
          options={QUARTERS}
          value={minute}
          onChange={(next) => onChange(`${hour}:${next}`)}
          fontSize={14}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  // Below each other where two do not fit.
  range: { flexDirection: 'row', flexWrap: 'wrap', gap: SPACE.md },
  time: { flexGrow: 1, gap: SPACE.xs },
  lists: { flexDirection: 'row', alignItems: 'center', gap: SPACE.xs },
  list: { flex: 1 },
});
