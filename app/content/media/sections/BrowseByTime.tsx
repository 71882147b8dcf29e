/*
 * Offers a row of buttons, one for each length in minutes, and opens the list of media for the
 * length that is pressed. The number is at once the label, the key and the parameter of the route.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { usePageTexts } from '../../../core/i18n/useTranslate';
import { Press } from '../../../ui/Press';
import { DefaultText } from '../../../ui/text';
import { RADIUS, SPACE, TOUCH } from '../../../ui/theme';
import { MEDIA } from '../look';
import { mediaTexts } from '../texts';
import { Section } from './Section';

/**
 * Each length may stand here only once, since it is also the React key. The buttons share one row
 * in equal parts, so every further length makes all of them narrower.
 */
const LENGTHS = [3, 5, 10, 15, 20];

export function BrowseByTime() {
  const t = usePageTexts(mediaTexts);
  const navigation = useNavigation();
  return (
    <Section title={t['browse-by-time']}>
      <View style={styles.row}>
        {LENGTHS.map((time) => (
          <Press
            key={time}
            onPress={() => navigation.navigate('MediaByTime', { time })}
            style={styles.length}
          >
            <DefaultText size={13} color="white" maxFontSizeMultiplier={1.3}>
              {time} min
            </DefaultText>
          </Press>
        ))}
      </View>
    </Section>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: SPACE.sm },
  length: {
    flex: 1,
    minHeight: TOUCH,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: MEDIA.border,
    borderRadius: RADIUS.md,
    backgroundColor: MEDIA.card,
  },
});
