/*
 * Draws a translated word between two thin lines, to separate alternative ways of signing in.
 */
import { StyleSheet, View } from 'react-native';
import { useScreenTranslation } from '../../core/i18n/useScreenTranslation';
import { Small } from '../../ui/text';
import { PALETTE } from '../../ui/theme';
import { getStartedTexts } from '../texts';

export function OrDivider() {
  const { translation: t } = useScreenTranslation(getStartedTexts);
  return (
    <View style={styles.row}>
      <View style={styles.line} />
      <Small poppins color={PALETTE.gray[500]}>
        {t.orDivider}
      </Small>
      <View style={styles.line} />
    </View>
  );
}

/**
 * Both lines have `flex: 1` and share the rest equally, which keeps the word centred: in a row of
 * 300 with a word of 40, each gets (300 - 40 - 24) / 2 = 118.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, marginVertical: 24 },
  line: { flex: 1, height: 1, backgroundColor: PALETTE.gray[300] },
});
