/*
 * Draws a moment as two rows of menus, date above time, and keeps no state of its own. The lists
 * and chosen values are worked out anew from the moment and now on each render. A choice goes
 * through withPart, which may move other parts too, and the whole new date goes up to the parent,
 * whose next moment prop brings it back here.
 */
import { StyleSheet, View } from 'react-native';
import { InputDropMenu } from '../../ui/inputs/InputDropMenu';
import { H4 } from '../../ui/text';
import { SPACE } from '../../ui/theme';
import { choicesAt, type Part, partsOf, withPart } from './moment';

/**
 * The keys pick the list and the value, and their order is the order of the menus on screen.
 */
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
        <InputDropMenu
          key={part}
          label={name}
          options={choices[part]}
          value={parts[part]}
          // Of a zero the field gives the empty text.
          onChange={(value) => onChange(withPart(moment, part, Number(value), now))}
          style={styles.part}
        />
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
  group: { gap: SPACE.sm },
  row: { flexDirection: 'row', gap: SPACE.lg },
  part: { flex: 1 },
  time: { width: '66%' },
});
