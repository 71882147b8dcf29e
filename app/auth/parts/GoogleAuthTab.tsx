/*
 * Offers one button that runs the whole Google sign-in: it opens the OAuth authorization, then
 * hands the result to `signIn` through `oauthSignIn`. The component draws no cover itself but
 * reports through `setLoading`, so the hosting screen must keep that flag and show it. Both steps
 * run inside one task of `useTask`.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet } from 'react-native';
import {
  GOOGLE_OAUTH_CLIENT_ID,
  GOOGLE_PROFILE_SCOPES,
  OAUTH_REDIRECT_URI,
} from '../../core/config/editions';
import { googleIssuer } from '../../core/config/servers';
import { useScreenTranslation } from '../../core/i18n/useScreenTranslation';
import { oauth } from '../../core/platform/web/oauth';
import { GoogleIconSVG } from '../../icons/google';
import { Press } from '../../ui/Press';
import { BoldText } from '../../ui/text';
import { SHADOW, SPACE } from '../../ui/theme';
import { useTask } from '../../ui/useTask';
import { oauthSignIn } from '../api';
import { signIn } from '../signIn';
import { getStartedTexts } from '../texts';
import { buttonFrame } from './look';

/** Signs in with a Google account. The hosting screen covers itself while it is told to. */
export function GoogleAuthTab({ setLoading }: { setLoading: (isLoading: boolean) => void }) {
  const { translation: t } = useScreenTranslation(getStartedTexts);
  const navigation = useNavigation();
  const { run } = useTask();

  const start = () =>
    run(t.continueWithGoogle, async () => {
      // Set before the authorization opens and kept until `signIn` has settled, so the host stays
      // covered for both steps.
      setLoading(true);
      try {
        // A rejection here skips `signIn` and passes through `finally` on its way to `run`.
        const result = await oauth.authorize({
          issuer: googleIssuer,
          clientId: GOOGLE_OAUTH_CLIENT_ID,
          scopes: Object.values(GOOGLE_PROFILE_SCOPES),
          redirectUri: OAUTH_REDIRECT_URI,
        });
        // Not after going back, perhaps to another account.
        await signIn(() => oauthSignIn('google', result), navigation.isFocused);
      } finally {
        // Runs on success and on failure alike; without it a failed authorization would leave the
        // host covered.
        setLoading(false);
      }
    });

  return (
    <Press onPress={start} style={styles.button}>
      <GoogleIconSVG size={30} />
      <BoldText size={15} style={styles.text}>
        {t.continueWithGoogle}
      </BoldText>
    </Press>
  );
}

const styles = StyleSheet.create({
  button: {
    ...buttonFrame,
    gap: SPACE.md,
    backgroundColor: 'white',
    ...SHADOW.card,
  },
  text: { flexShrink: 1 },
});
