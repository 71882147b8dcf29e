import Feather from '@expo/vector-icons/Feather';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Press } from '../../../ui/Press';
import { SearchField } from '../../../ui/selects/SearchField';
import { BoldText } from '../../../ui/text';
import { COLORS, RADIUS, SPACE, TOUCH } from '../../../ui/theme';
import { useStill } from '../../../ui/useStill';

interface Props {
  placeholder: string;
  text: string;
  onChangeText: (text: string) => void;
  /** What stands in it is on its way, and closes with the answer. */
  isSending?: boolean;
  /** What stands under the field. */
  children: ReactNode;
}

/** The box in which a catalogue is searched. */
export const SearchBox = ({ placeholder, text, onChangeText, isSending, children }: Props) => (
  <View style={[styles.box, useStill(isSending === true)]}>
    <SearchField
      placeholder={placeholder}
      value={text}
      onChangeText={onChangeText}
      style={styles.search}
    />
    {children}
  </View>
);

interface AddRowProps {
  label: string;
  /** The rows above it end with a plus, too. */
  hasSign?: boolean;
  isBusy?: boolean;
  onPress: () => void;
}

/** Offers what was typed as something new. */
export const AddRow = ({ label, hasSign, isBusy, onPress }: AddRowProps) => (
  <Press isRow accessibilityLabel={label} isBusy={isBusy} onPress={onPress} style={styles.add}>
    <BoldText size={15} color={COLORS.blueDark} style={styles.label}>
      {label}
    </BoldText>
    {hasSign && <Feather name="plus" size={20} color={COLORS.blueDark} />}
  </Press>
);

const styles = StyleSheet.create({
  box: { flex: 1, padding: SPACE.lg, borderRadius: RADIUS.lg, backgroundColor: 'white' },
  search: { marginBottom: SPACE.sm },
  add: {
    minHeight: TOUCH,
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: SPACE.sm,
  },
  label: { flex: 1 },
});
