/*
 * Sets a label beside a `Select` that offers `timezoneOptions`. The zone is held by the owner,
 * since `value` and `onChange` pass straight through.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { timezoneOptions } from '../../core/dates/zones';
import { Select } from '../selects/Select';
import { DefaultText } from '../text';
import { SPACE } from '../theme';

interface Props {
  value: string;
  onChange: (zone: string) => void;
  /**
   * Only the text in the row; the `Select` keeps "Timezone" as its own label.
   */
  label?: string;
  searchable?: boolean;
  /**
   * Applies to the `Select` alone, while the label beside it stays at 14.
   */
  fontSize?: number;
  style?: StyleProp<ViewStyle>;
}

/** In whose hours the times beneath it are meant. */
export const ZoneSelect = ({ label = 'Timezone:', fontSize = 14, style, ...select }: Props) => (
  <View style={[styles.row, style]}>
    <DefaultText size={14}>{label}</DefaultText>
    <View style={styles.choice}>
      <Select label="Timezone" {...select} options={timezoneOptions} fontSize={fontSize} />
    </View>
  </View>
);

const styles = StyleSheet.create({
  // A long name takes a line of its own.
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: SPACE.md },
  choice: { flexGrow: 1, flexShrink: 1 },
});
