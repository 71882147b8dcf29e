/*
 * Draws the bottom block shared by the sign-in screens that use it: a bordered card with a shield
 * icon and two translated lines, and below it the button that leads to the choice of language. It
 * takes no props and holds no state; the texts come from the translation hook.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { StyleSheet, View } from 'react-native';
import { useScreenTranslation } from '../../core/i18n/useScreenTranslation';
import { BoldText, Small } from '../../ui/text';
import { PALETTE, SPACE } from '../../ui/theme';
import { authFooterTexts } from '../texts';
import { LanguageButton } from './LanguageButton';

/** Says that data is safe here, and offers the languages. */
export function AuthFooter() {
  const { translation: t } = useScreenTranslation(authFooterTexts);
  return (
    <View style={styles.footer}>
      <View style={styles.card}>
        <View style={styles.square}>
          <Ionicons name="shield-checkmark-outline" size={24} color={PALETTE.blue[700]} />
        </View>
        <View style={styles.texts}>
          <BoldText size={14}>{t.securePrivate}</BoldText>
          <Small poppins color={PALETTE.gray[600]}>
            {t.hipaaCompliant}
          </Small>
        </View>
      </View>
      <LanguageButton />
    </View>
  );
}

/**
 * `texts` takes the width that the fixed square and the gap leave, so a long translation wraps
 * inside the card instead of running past its edge. The 24 point icon sits centred in the 40 point
 * square, with 8 points free on each side.
 */
const styles = StyleSheet.create({
  footer: { marginTop: 30, gap: 25 },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.md,
    padding: SPACE.md,
    borderWidth: 1,
    borderColor: PALETTE.gray[300],
    borderRadius: 15,
  },
  square: {
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
    backgroundColor: PALETTE.blue[100],
  },
  texts: { flex: 1 },
});
