/*
 * Renders the small bold caption that AuthField puts above its frame when `label` is a string;
 * other nodes bypass it.
 */
import { StyleSheet } from 'react-native';
import { BoldText } from '../../ui/text';
import { COLORS, SPACE } from '../../ui/theme';

/** The caption above a field. */
export const FormLabel = ({ children }: { children: React.ReactNode }) => (
  <BoldText size={12} color={COLORS.textColorMid} style={styles.label}>
    {children}
  </BoldText>
);

const styles = StyleSheet.create({ label: { marginTop: SPACE.lg, marginBottom: SPACE.sm } });
