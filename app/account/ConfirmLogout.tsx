import { StyleSheet, View } from 'react-native';
import { signOut } from '../auth';
import { useIsDiaryUnsaved } from '../content';
import { usePageTexts } from '../core/i18n/useTranslate';
import { alert } from '../core/platform/alert';
import { ButtonPair } from '../ui/ButtonPair';
import { PopupScreen } from '../ui/PopupScreen';
import { DefaultText } from '../ui/text';
import { SPACE } from '../ui/theme';
import { useGoBack } from '../ui/useGoBack';
import { confirmLogoutTexts } from './texts';
import { useWayOut } from './useWayOut';

/** Asks before it signs out. */
export function ConfirmLogout() {
  const t = usePageTexts(confirmLogoutTexts);
  const goBack = useGoBack();
  const { leave } = useWayOut(signOut, 'Signing you out…');
  const isUnsaved = useIsDiaryUnsaved();
  // The phone forgets everything, and no server has this yet.
  const ask = () =>
    alert('Your journal', 'What you wrote and did not save will be lost.', [
      { text: t.cancel, style: 'cancel' },
      { text: t.logout, style: 'destructive', onPress: leave },
    ]);

  return (
    <PopupScreen snapPoints={['25%']} landscapeSnapPoints={['25%']}>
      <View style={styles.content}>
        <DefaultText size={16}>{t['want-logout']}</DefaultText>
        <ButtonPair
          no={{ label: t.cancel, onPress: goBack }}
          yes={{ label: t.logout, onPress: isUnsaved ? ask : leave }}
        />
      </View>
    </PopupScreen>
  );
}

const styles = StyleSheet.create({
  content: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: SPACE.lg,
    padding: SPACE.xl,
  },
});
