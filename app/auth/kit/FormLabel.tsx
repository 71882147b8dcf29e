/*
 * Renders a small bold caption, whose margins set it apart from what stands above and from the
 * field below.
 */
import { StyleSheet } from 'react-native';
import { COLORS } from '../../core/config/constants/colors';
import { BoldText } from '../../ui/text';
import { SPACE } from '../../ui/theme';

/** The caption above a field. */
export const FormLabel = ({ children }: { children: React.ReactNode }) => (
  <BoldText size={12} color={COLORS.textColorMid} style={styles.label}>
    {children}
  </BoldText>
);

const styles = StyleSheet.create({ label: { marginTop: SPACE.lg, marginBottom: SPACE.sm } });
