/*
 * Fills the screen with a picture, the user's first name and a line of text from the route, with
 * confetti beside the screen itself. The caller decides through the route's params what is praised
 * and, if it likes, where the button leads.
 */
import { Image, ScrollView, StyleSheet } from 'react-native';
import { useParams } from '../core/navigation/useParams';
import { typedUseSelector } from '../core/store';
import { Confetti } from '../ui/Confetti';
import { FormButton } from '../ui/FormButton';
import { KeyboardFoot } from '../ui/KeyboardFoot';
import { LightStatusBar } from '../ui/LightStatusBar';
import { Screen } from '../ui/Screen';
import { BoldText, DefaultText } from '../ui/text';
import { COLORS, SPACE } from '../ui/theme';
import { useLeave } from '../ui/useGoBack';

/** Congratulates on a goal that has just been reached. */
export function Celebration() {
  const { subtitle, onContinue } = useParams<'Celebration'>();
  const leave = useLeave();
  // Falls back to an empty text, as the name is split at its spaces below: of 'Maya Ann' only
  // 'Maya' is greeted.
  const name = typedUseSelector((state) => state.user?.name) ?? '';
  return (
    <>
      <Screen style={styles.screen}>
        <LightStatusBar />
        <ScrollView contentContainerStyle={styles.middle}>
          <Image source={require('../images/trackers/celebration.png')} style={styles.picture} />
          <BoldText size={28} color="white" accessibilityRole="header" style={styles.text}>
            {`Congratulations ${name.split(' ')[0]}!`}
          </BoldText>
          <DefaultText size={18} color="white" style={styles.text}>
            {subtitle}
          </DefaultText>
        </ScrollView>
        <KeyboardFoot>
          <FormButton isOnDark label="Continue" onPress={() => (onContinue ?? leave)()} />
        </KeyboardFoot>
      </Screen>
      <Confetti isVisible />
    </>
  );
}

/**
 * `flexGrow` lets the content fill a tall screen and sit in its middle, while a long text or a
 * small phone can still scroll.
 */
const styles = StyleSheet.create({
  screen: { backgroundColor: COLORS.blueDark },
  middle: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: SPACE.lg,
    padding: SPACE.lg,
  },
  picture: { width: 220, height: 220 },
  text: { textAlign: 'center' },
});
