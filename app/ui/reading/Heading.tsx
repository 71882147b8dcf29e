/*
 * Draws a bold line of text that screen readers announce as a header.
 */
import { StyleSheet } from 'react-native';
import { BoldText } from '../text';
import { COLORS, SPACE } from '../theme';

/** Above a section of a self-care page. */
export const Heading = ({ text, size = 18 }: { text: string; size?: number }) => (
  <BoldText
    size={size}
    color={COLORS.textColorDark}
    accessibilityRole="header"
    style={styles.heading}
  >
    {text}
  </BoldText>
);

/**
 * The larger margin above ties the heading to what follows it.
 */
const styles = StyleSheet.create({
  heading: { marginTop: SPACE.xl, marginBottom: SPACE.xs, paddingHorizontal: SPACE.lg },
});
