/*
 * Shows a centred text in a white box and colours it by whether it can be pressed: `blueDark` with
 * `onPress`, `textColorMid` without.
 */
import { StyleSheet } from 'react-native';
import { Press } from '../../ui/Press';
import { DefaultText } from '../../ui/text';
import { COLORS, RADIUS, SHADOW, SPACE, TOUCH } from '../../ui/theme';

/** Says why nobody can write here. With `onPress` it leads on. */
export const Notice = ({ text, onPress }: { text: string; onPress?: () => void }) => (
  <Press isRow onPress={onPress} style={styles.box}>
    <DefaultText
      size={14}
      color={onPress ? COLORS.blueDark : COLORS.textColorMid}
      style={styles.text}
    >
      {text}
    </DefaultText>
  </Press>
);

/**
 * The height is a minimum, so a text of several lines makes the box grow.
 */
const styles = StyleSheet.create({
  box: {
    minHeight: TOUCH,
    paddingHorizontal: SPACE.lg,
    paddingVertical: SPACE.md,
    justifyContent: 'center',
    borderRadius: RADIUS.lg,
    backgroundColor: 'white',
    ...SHADOW.card,
  },
  text: { textAlign: 'center' },
});
