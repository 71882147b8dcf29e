import { useMutation } from '@tanstack/react-query';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { logout } from '../auth';
import { COLORS } from '../core/config/constants/colors';
import { messageOf, ServerError } from '../core/http/errors';
import { usePageTexts } from '../core/i18n/useTranslate';
import { endSession } from '../core/session/endSession';
import { ButtonSolid, ButtonTransparent } from '../ui/buttons';
import { LoadingFullScreen } from '../ui/loaders';
import { PopupScreen } from '../ui/PopupScreen';
import { showSnackbar } from '../ui/snackbar';
import { DefaultText } from '../ui/text';
import { FILL, SPACE } from '../ui/theme';
import { useGoBack } from '../ui/useGoBack';
import { confirmLogoutTexts } from './texts';

/** The sheet's handle, which with the content makes a quarter of the screen, or more for large texts. */
const HANDLE = 24;

/** Asks before it signs out. */
export function ConfirmLogout() {
  const t = usePageTexts(confirmLogoutTexts);
  const goBack = useGoBack();
  const { height } = useWindowDimensions();
  const signOut = useMutation({
    // The server hears of it first: when it cannot, nothing on the phone is lost and the user stays.
    mutationFn: async () => {
      await logout().catch((error) => {
        // A session that the server does not know any more is over already.
        if (!(error instanceof ServerError && error.statusCode === 401)) throw error;
      });
      await endSession();
    },
    onError: (error) => showSnackbar(messageOf(error)),
  });

  return (
    <>
      <PopupScreen enableDynamicSizing>
        <View style={[styles.content, { minHeight: height / 4 - HANDLE }]}>
          <DefaultText size={16}>{t['want-logout']}</DefaultText>
          <View style={styles.buttons}>
            <ButtonTransparent
              label={t.cancel}
              color={COLORS.blueDark}
              containerStyle={styles.button}
              onPress={goBack}
            />
            <ButtonSolid
              label={t.logout}
              color={COLORS.blueDark}
              containerStyle={styles.button}
              onPress={() => signOut.mutate()}
            />
          </View>
        </View>
      </PopupScreen>
      {signOut.isPending && (
        <View style={FILL}>
          <LoadingFullScreen />
        </View>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  content: {
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: SPACE.lg,
    padding: SPACE.xl,
  },
  buttons: { flexDirection: 'row', gap: SPACE.md, width: '100%', maxWidth: 360 },
  button: { flex: 1, height: 44, margin: 0 },
});
