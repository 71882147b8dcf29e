import { Pressable, StyleSheet } from 'react-native';
import { COLORS } from '../../core/config/constants/colors';
import { DefaultText } from '../../ui/text';
import { RADIUS, SHADOW, SPACE, TOUCH } from '../../ui/theme';

/** Says why nobody can write here. With `onPress` it leads on. */
export const Notice = ({ text, onPress }: { text: string; onPress?: () => void }) => (
  <Pressable
    accessibilityRole={onPress ? 'button' : 'text'}
    disabled={!onPress}
    onPress={onPress}
    style={({ pressed }) => [styles.box, pressed && styles.pressed]}
  >
    <DefaultText
      size={14}
      color={onPress ? COLORS.blueDark : COLORS.textColorMid}
      style={styles.text}
    >
      {text}
    </DefaultText>
  </Pressable>
);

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
  pressed: { backgroundColor: COLORS.lightBg },
  text: { textAlign: 'center' },
});
