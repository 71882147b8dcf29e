/*
 * Greets the user in words that follow the hour of day, with a portrait beside them that opens the
 * profile. The hour comes from the clock, the name from the store, and the picture from the
 * organisation's data or else the user's own.
 */
import { useNavigation } from '@react-navigation/native';
import { Pressable, StyleSheet, View } from 'react-native';
import { isProviderEdition } from '../../core/config/editions';
import { typedUseSelector } from '../../core/store';
import { Portrait } from '../../ui/Portrait';
import { DefaultText } from '../../ui/text';
import { COLORS, SPACE } from '../../ui/theme';
import { useClock } from '../../ui/useClock';
import { useCorporateInfo } from '../queries';
import { welcomeHeaderTexts } from '../texts';
import { greetingAt, shortName } from './greeting';

/**
 * Any text may be missing: the greeting then falls back to English, and `||` treats an empty text
 * the same way.
 */
type Texts = Partial<typeof welcomeHeaderTexts.english>;

/** Greets the user by the first name; the picture leads to the profile. */
export function GreetingMsg({ multiLanguageText = {} }: { multiLanguageText?: Texts }) {
  const navigation = useNavigation();
  // There may be no user; the name is then shortened from an empty string.
  const user = typedUseSelector((state) => state.user);
  // Until this query has an answer the portrait uses the user's image.
  const { data } = useCorporateInfo();
  const token = greetingAt(useClock(currentHour));

  return (
    <View style={styles.row}>
      <DefaultText size={18} color="white" accessibilityRole="header" style={styles.text}>
        {multiLanguageText[token] || welcomeHeaderTexts.english[token]},{' '}
        <DefaultText size={18} color={COLORS.lightGrey}>
          {shortName(user?.name ?? '')}
        </DefaultText>
      </DefaultText>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel="Your profile"
        onPress={() => navigation.navigate(isProviderEdition ? 'ViewProfile' : 'AboutMe')}
      >
        <Portrait uri={data?.data?.image || user?.image} size={45} />
      </Pressable>
    </View>
  );
}

/**
 * The phone's local hour, from 0 to 23. It is handed to `useClock` as a function, not as a number
 * fixed at the first render.
 */
const currentHour = () => new Date().getHours();

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: SPACE.md },
  // A long name breaks; it must not push the picture away.
  text: { flex: 1, minWidth: 0 },
});
