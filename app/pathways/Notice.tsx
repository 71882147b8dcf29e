/*
 * Draws a large icon, a title and a text in a centred column, with a button beneath them when the
 * caller can try again.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { StyleSheet, View } from 'react-native';
import { COLORS, PALETTE } from '../core/config/constants/colors';
import { Press } from '../ui/Press';
import { BoldText, DefaultText } from '../ui/text';
import { SPACE, TOUCH } from '../ui/theme';

interface Props {
  /**
   * Typed by the glyphs of the icon set, so a name that it lacks fails to compile.
   */
  icon: keyof typeof Ionicons.glyphMap;
  title: string;
  text: string;
  /**
   * Without it no button is drawn, which suits a list that is merely empty.
   */
  retry?: () => void;
}

/** In place of a list that is empty or could not be loaded. */
export const Notice = ({ icon, title, text, retry }: Props) => (
  <View style={styles.notice}>
    <Ionicons name={icon} size={48} color={COLORS.textColorLight} />
    <BoldText size={17} color={COLORS.textColorMid} style={styles.text}>
      {title}
    </BoldText>
    <DefaultText size={14} color={PALETTE.gray[500]} style={styles.text}>
      {text}
    </DefaultText>
    {retry && (
      <Press onPress={retry} style={styles.retry}>
        <BoldText size={15} color={COLORS.blueDark}>
          Retry
        </BoldText>
      </Press>
    )}
  </View>
);

/**
 * `flex: 1` centres the column in the height that the parent leaves, so the parent needs a height
 * of its own. The minimum sizes keep the short word easy to press.
 */
const styles = StyleSheet.create({
  notice: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: SPACE.sm,
    padding: SPACE.xl,
  },
  text: { textAlign: 'center' },
  retry: { minWidth: 96, minHeight: TOUCH, alignItems: 'center', justifyContent: 'center' },
});
