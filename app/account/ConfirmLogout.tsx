/*
 * Shows the logout question in a low popup and hands each answer to a hook: cancel goes back,
 * logout calls `signOut`. Nothing here navigates after signing out or keeps state of its own.
 */
import { StyleSheet, View } from 'react-native';
import { confirmLogoutTexts, useSignOut } from '../auth';
import { usePageTexts } from '../core/i18n/useTranslate';
import { ButtonPair } from '../ui/ButtonPair';
import { PopupScreen } from '../ui/PopupScreen';
import { DefaultText } from '../ui/text';
import { SPACE } from '../ui/theme';
import { useGoBack } from '../ui/useGoBack';

/** Asks before it signs out. */
export function ConfirmLogout() {
  const t = usePageTexts(confirmLogoutTexts);
  const goBack = useGoBack();
  // Goes straight to the button below, so one press on it starts the sign-out with no further
  // question.
  const { signOut } = useSignOut();

  return (
    <PopupScreen snapPoints={['25%']} landscapeSnapPoints={['25%']}>
      <View style={styles.content}>
        <DefaultText size={16}>{t['want-logout']}</DefaultText>
        <ButtonPair
          no={{ label: t.cancel, onPress: goBack }}
          yes={{ label: t.logout, onPress: signOut }}
        />
      </View>
    </PopupScreen>
  );
}

/**
 * Spreads the question and the buttons over the popup's height, with at least the gap between
 * them.
 */
const styles = StyleSheet.create({
  content: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: SPACE.lg,
    padding: SPACE.xl,
  },
});
