/*
 * Draws a white figure above its caption on dark blue. `accessible` joins the two into one element
 * for screen readers, and a value too long for its single line is shrunk instead of wrapped.
 */
import { StyleSheet, View } from 'react-native';
import { BoldText, DefaultText } from '../../ui/text';
import { COLORS, RADIUS, SPACE } from '../../ui/theme';

/** One figure of the overview. The cards of a row share its width. */
export const Card = ({ value, caption }: { value: number | string; caption: string }) => (
  <View accessible style={styles.card}>
    <BoldText size={16} color="white" numberOfLines={1} adjustsFontSizeToFit>
      {value}
    </BoldText>
    <DefaultText size={12} color="white" style={styles.caption}>
      {caption}
    </DefaultText>
  </View>
);

const styles = StyleSheet.create({
  card: {
    flex: 1,
    alignItems: 'center',
    padding: SPACE.sm,
    borderRadius: RADIUS.md,
    backgroundColor: COLORS.blueDark,
  },
  caption: { textAlign: 'center' },
});
