/*
 * Shows the current language's display name from the store beside an icon, and opens the
 * `Language` screen when pressed. The name is read from the store, not passed in, so the button
 * follows a change made on that screen.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { useNavigation } from '@react-navigation/native';
import { StyleSheet } from 'react-native';
import { typedUseSelector } from '../../core/store';
import { Press } from '../../ui/Press';
import { BoldText } from '../../ui/text';
import { COLORS, SPACE, TOUCH } from '../../ui/theme';

/** Names the chosen language and leads to the others. */
export function LanguageButton({ hint }: { hint?: string }) {
  const navigation = useNavigation();
  // Selects the one string that is shown, so other changes in the store need not redraw the
  // button.
  const language = typedUseSelector((state) => state.language.display);
  return (
    <Press
      accessibilityLabel={language}
      accessibilityHint={hint}
      onPress={() => navigation.navigate('Language')}
      style={styles.button}
    >
      <Ionicons name="language" size={24} color={COLORS.blueDark} />
      <BoldText size={16} color={COLORS.blueDark}>
        {language}
      </BoldText>
    </Press>
  );
}

const styles = StyleSheet.create({
  button: {
    minHeight: TOUCH,
    alignSelf: 'center',
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.sm,
    paddingHorizontal: SPACE.lg,
  },
});
