/*
 * Provides the row for one typed figure and the line that reports an error below such rows.
 * Neither keeps any state: the value and its changes pass through to `InputNumber`, and the error
 * shows as long as the caller gives a text.
 */
import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { InputNumber } from '../../ui/inputs/InputNumber';
import { DefaultText, Small } from '../../ui/text';
import { PALETTE, SPACE } from '../../ui/theme';
import { RED } from './look';

/**
 * Takes whatever `InputNumber` takes, but a `style` or `viewStyle` from the caller is replaced by
 * the row's own, which are set after the spread.
 */
interface Props extends ComponentProps<typeof InputNumber> {
  unit: string;
}

/** One figure of a form, with its unit. */
export const EntryField = ({ unit, ...field }: Props) => (
  <View style={styles.row}>
    <InputNumber {...field} viewStyle={styles.field} style={styles.typed} />
    <DefaultText size={14} color={PALETTE.gray[500]} style={styles.unit}>
      {unit}
    </DefaultText>
  </View>
);

/** Says below the fields what is wrong with them. */
export const EntryError = ({ text }: { text: string }) =>
  text ? (
    <Small poppins color={RED} accessibilityRole="alert" style={styles.error}>
      {text}
    </Small>
  ) : null;

/**
 * The smallest width of `unit` keeps fields with short units equally wide below each other.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-end', gap: SPACE.md },
  field: { flex: 1 },
  typed: { fontSize: 24 },
  unit: { minWidth: 56, paddingBottom: SPACE.sm },
  error: { textAlign: 'center' },
});
