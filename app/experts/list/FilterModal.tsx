/*
 * Lays out a drop-down for each filter above the buttons that reset and apply. It keeps no state:
 * a pressed option goes through `handleChange` to the caller, and the changed filters come back as
 * props. Closing the sheet is the caller's task as well.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { StyleSheet, View } from 'react-native';
import { ButtonPair } from '../../ui/ButtonPair';
import { Card } from '../../ui/Card';
import { BoldText } from '../../ui/text';
import { COLORS, SPACE } from '../../ui/theme';
import { FilterDropDown } from './FilterDropDown';
import type { ExpertFilter } from './filters';

interface Props {
  /**
   * Drawn in the order given. The names must differ, since they are the React keys and also tell
   * `handleChange` which filter is meant.
   */
  filters: ExpertFilter[];
  handleChange: (name: string, option: string) => void;
  applyFilters: () => void;
  handleReset: () => void;
}

/** The sheet with all filters. What is chosen here counts from "Apply" on. */
export const FilterModal = ({ filters, handleChange, applyFilters, handleReset }: Props) => (
  <Card style={styles.sheet}>
    <View style={styles.title}>
      <Ionicons name="funnel-outline" size={20} color={COLORS.blueDark} />
      <BoldText size={18} accessibilityRole="header">
        Filter Options
      </BoldText>
    </View>
    <View style={styles.filters}>
      {filters.map((filter) => (
        <FilterDropDown key={filter.name} filter={filter} onChange={handleChange} />
      ))}
    </View>
    <ButtonPair
      no={{ label: 'Reset', icon: 'refresh', onPress: handleReset }}
      yes={{ label: 'Apply', icon: 'checkmark', onPress: applyFilters }}
    />
  </Card>
);

const styles = StyleSheet.create({
  sheet: { gap: SPACE.lg },
  title: { flexDirection: 'row', alignItems: 'center', gap: SPACE.sm },
  filters: { flexDirection: 'row', flexWrap: 'wrap', gap: SPACE.md },
});
