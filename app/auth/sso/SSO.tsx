/*
 * Takes an employer's sign-on through two halves, with the route's params as the state between
 * them. With `is_sso` set, the effect opens the employer's page and writes the code it brought
 * back into the params; that change runs the effect again, and `finishSignOn` trades the code for
 * a session. A link that already carries a code enters at the second half. Success draws nothing
 * here, because `signIn` turns the app to its signed-in side.
 */
import Feather from '@expo/vector-icons/Feather';
import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { messageOf } from '../../core/http/errors';
import { useParams } from '../../core/navigation/useParams';
import { backKey } from '../../core/platform/backKey';
import { Disc } from '../../ui/Disc';
import { Press } from '../../ui/Press';
import { BoldText, DefaultText } from '../../ui/text';
import { COLORS, PALETTE, SPACE } from '../../ui/theme';
import { AuthContainer } from '../parts/AuthContainer';
import { buttonFrame } from '../parts/look';
import { SubmitButton } from '../parts/SubmitButton';
import { finishSignOn } from './finishSignOn';
import { codeOf, initiateSSO, NO_CODE } from './initiateSSO';

type Params = ReactNavigation.RootParamList['SSO'];

/** Signs in by the sign-on of the user's employer. */
export function SSO() {
  const params = useParams<'SSO'>();
  const navigation = useNavigation();
  // Kept together with the params it belongs to, so new params make it stale without a reset.
  const [failed, setFailed] = useState<{ params: Params; message: string }>();

  // A new link may arrive while the screen is open; it counts then, and an old failure does not.
  useEffect(() => {
    // Turns false when the params change or the screen goes. A sign-on already begun is not
    // stopped by that, but its late result neither changes the params nor shows a failure.
    let isCurrent = true;
    async function start({ is_sso, sso_url = '', sso_redirect_url, code }: Params) {
      // A link without a code is not caught here: `finishSignOn` throws for it, and the failure is
      // shown like any other.
      if (!is_sso) return finishSignOn(code);
      const received = codeOf(await initiateSSO(sso_url, sso_redirect_url));
      // The page can end on an address that has no `code` in its query, and `codeOf` gives null
      // then.
      if (!received) throw new Error(NO_CODE);
      // The new params start the second half.
      if (isCurrent) navigation.setParams({ is_sso: false, code: received });
    }
    start(params).catch((error) => {
      const otherwise = 'An error occurred during Single Sign-On. Please try again.';
      if (isCurrent) setFailed({ params, message: messageOf(error, otherwise) });
    });
    return () => {
      isCurrent = false;
    };
  }, [params, navigation]);

  // Compares objects, not contents. Before any failure `failed` is undefined, which differs from
  // the params too, so the screen begins with the loading text.
  if (failed?.params !== params) {
    const text = params.is_sso ? 'Initiating login' : 'Verifying response';
    return <AuthContainer loading loadingText={text} />;
  }
  return (
    <AuthContainer>
      <View style={styles.centre}>
        <Disc size={96} color={PALETTE.red[100]}>
          <Feather name="alert-triangle" size={48} color={PALETTE.red[600]} />
        </Disc>
        <BoldText size={22} color={COLORS.textColorDark} accessibilityRole="header">
          Authentication Failed
        </BoldText>
        <DefaultText
          size={15}
          color={PALETTE.gray[600]}
          accessibilityRole="alert"
          style={styles.message}
        >
          {failed.message}
        </DefaultText>
        <SubmitButton
          text="Login with password"
          // Where it is open already, it still holds what was typed.
          handleClick={() => navigation.navigate('GetStarted', undefined, { pop: true })}
          style={styles.wide}
        />
        {backKey.canExit && (
          <Press onPress={backKey.exitApp} style={[styles.wide, styles.exit]}>
            <BoldText size={16} color={PALETTE.gray[600]}>
              Exit App
            </BoldText>
          </Press>
        )}
      </View>
    </AuthContainer>
  );
}

const styles = StyleSheet.create({
  centre: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: SPACE.md },
  message: { marginBottom: SPACE.md, textAlign: 'center' },
  wide: { alignSelf: 'stretch' },
  exit: { ...buttonFrame, borderWidth: 1, borderColor: PALETTE.gray[300] },
});
