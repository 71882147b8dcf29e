/*
 * Stacks a centred title over a centred subtitle, with a margin that sets them off from the
 * content below. The title has the header role, so screen readers can announce it as a heading and
 * jump to it.
 */
import { StyleSheet, View } from 'react-native';
import { BoldText, DefaultText } from '../../ui/text';
import { COLORS, PALETTE, SPACE } from '../../ui/theme';

/** Title and subtitle of a sign-in screen. */
export const Headings = ({ title, subtitle }: { title: string; subtitle: string }) => (
  <View style={styles.box}>
    <BoldText
      size={24}
      color={COLORS.textColorDark}
      accessibilityRole="header"
      style={styles.centred}
    >
      {title}
    </BoldText>
    <DefaultText size={14} color={PALETTE.gray[600]} style={styles.centred}>
      {subtitle}
    </DefaultText>
  </View>
);

const styles = StyleSheet.create({
  box: { gap: SPACE.xs, marginBottom: SPACE.xl },
  centred: { textAlign: 'center' },
});
