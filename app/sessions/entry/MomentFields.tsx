import { StyleSheet, View } from 'react-native';
import { Select } from '../../ui/selects/Select';
import { H4, Small } from '../../ui/text';
import { PALETTE, SPACE } from '../../ui/theme';
import { choicesAt, type Part, partsOf, withPart } from './moment';

const DATE = { year: 'Year', month: 'Month', day: 'Date' };
const TIME = { hour: 'Hour', minute: 'Minutes' };

interface Props {
  moment: Date;
  /** Nothing later can be chosen. */
  now: Date;
  onChange: (moment: Date) => void;
}

export function MomentFields({ moment, now, onChange }: Props) {
  const choices = choicesAt(moment, now);
  const parts = partsOf(moment);
  const row = (names: Partial<Record<Part, string>>) => (
    <View style={styles.row}>
      {(Object.entries(names) as [Part, string][]).map(([part, name]) => (
        <View key={part} style={styles.part}>
          <Small poppins color={PALETTE.gray[600]}>
            {name}
          </Small>
          <Select
            label={name}
            options={choices[part]}
            value={parts[part]}
            onChange={(value) => onChange(withPart(moment, part, value, now))}
          />
        </View>
      ))}
    </View>
  );
  return (
    <>
      <View style={styles.group}>
        <H4 poppins>Date</H4>
        {row(DATE)}
      </View>
      <View style={[styles.group, styles.time]}>
        <H4 poppins>Time</H4>
        {row(TIME)}
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  group: { gap: SPACE.xs },
  row: { flexDirection: 'row', gap: SPACE.sm },
  part: { flex: 1, gap: SPACE.xs },
  time: { width: '66%' },
});
