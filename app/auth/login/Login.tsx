/*
 * Signs in to an account in one or two rounds. The first press asks the server whether a second
 * factor is required. If not, the login follows at once; if so, the requirement is kept in
 * `factor`, which makes the code field appear, and the round ends there. The next press sends the
 * password together with the code.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useScreenTranslation } from '../../core/i18n/useScreenTranslation';
import { useParams } from '../../core/navigation/useParams';
import { codeOf } from '../../core/numbers';
import { SPACE } from '../../ui/theme';
import { type Problem, useCheck } from '../../ui/useCheck';
import { useTask } from '../../ui/useTask';
import { checkRequires2fa, type Identifier, login, type TwoFactorRequirement } from '../api';
import { AuthContainer } from '../parts/AuthContainer';
import { AuthField } from '../parts/AuthField';
import { AuthFooter } from '../parts/AuthFooter';
import { AuthLogo } from '../parts/AuthLogo';
import { BackHeader } from '../parts/BackHeader';
import { GoogleAuthTab } from '../parts/GoogleAuthTab';
import { Headings } from '../parts/Headings';
import { OrDivider } from '../parts/OrDivider';
import { PasswordInput } from '../parts/PasswordInput';
import { ReadOnlyIdentifier } from '../parts/ReadOnlyIdentifier';
import { SubmitButton } from '../parts/SubmitButton';
import { TextLink } from '../parts/TextLink';
import { useUsedCode } from '../parts/useUsedCode';
import { signIn } from '../signIn';
import { loginTexts } from '../texts';

const MIN_PASSWORD = 4;

/** Signs in with the password and, where the account has one, the second factor. */
export function Login() {
  const { translation: t } = useScreenTranslation(loginTexts);
  const navigation = useNavigation();
  const params = useParams<'Login'>();
  const [password, setPassword] = useState('');
  const [otp, setOtp] = useState('');
  // Undefined until the server has asked for a second factor, and kept from then on: `submit` and
  // `problem` tell the two rounds apart by it.
  const [factor, setFactor] = useState<TwoFactorRequirement>();
  const [isGoogleBusy, setGoogleBusy] = useState(false);
  const { run, doing } = useTask();
  const identifier = params.email || params.phone || '';

  /** The server sends one with its answer, where it is no authenticator app that shows it. */
  async function needsCode(): Promise<boolean> {
    const who: Identifier = params.email ? { email: identifier } : { phone: identifier };
    const requirement = await checkRequires2fa({ ...who, password });
    if (requirement.requires_2fa) setFactor(requirement);
    return requirement.requires_2fa;
  }
  // Gives the hook a way to get a fresh code: asking about the requirement again makes the server
  // send one, and the old code is then cleared from the field.
  const isUsedUp = useUsedCode(() =>
    run(t.loggingIn, async () => {
      await needsCode();
      setOtp('');
    }),
  );

  function problem(): Problem<'password' | 'otp'> | undefined {
    // The password is looked at first, so there is one problem at a time. Once `factor` is set, a
    // code of mere spaces counts as none.
    if (password.length < MIN_PASSWORD) return { field: 'password', text: t.validPasswordError };
    return factor && !otp.trim() ? { field: 'otp', text: t.enterOtpError } : undefined;
  }
  const check = useCheck(problem());

  function submit() {
    if (!check.passes()) return;
    run(t.loggingIn, async () => {
      // The question is skipped once `factor` is set, because asking again could send another
      // code. When a code turns out to be needed, the round stops here until the user has typed
      // it.
      if (!factor && (await needsCode())) return;
      try {
        // Not after going back, perhaps to another account.
        await signIn(() => login(identifier, password, factor && otp), navigation.isFocused);
      } catch (error) {
        // Without a factor no code was sent along, so the error cannot be about one. With a
        // factor, the error is passed on unless `isUsedUp` recognises a spent code.
        if (!factor || !isUsedUp(otp, error)) throw error;
      }
    });
  }

  const codeLabels = {
    TOTP: t.otpVerificationLabelTOTP,
    EMAIL: t.otpVerificationLabelEMAIL,
    SMS: t.otpVerificationLabelSMS,
  };
  // The type may be missing from the requirement; the left side is then nullish and the general
  // label is taken.
  const codeLabel = (factor?.mfa_type && codeLabels[factor.mfa_type]) ?? t.otpVerificationLabel;

  return (
    <AuthContainer loading={doing !== undefined || isGoogleBusy} loadingText={t.loggingIn}>
      <AuthLogo />
      <BackHeader />
      <Headings title={t.welcomeBack} subtitle={t.enterPasswordSubtitle} />
      <ReadOnlyIdentifier value={identifier} />

      <PasswordInput
        label={t.passwordLabel}
        wrong={check.wrong('password')}
        value={password}
        onChangeText={setPassword}
        returnKeyType="go"
        onSubmitEditing={submit}
      />
      {factor && (
        <AuthField
          label={codeLabel}
          wrong={check.wrong('otp')}
          value={otp}
          onChangeText={(text) => setOtp(codeOf(text))}
          placeholder={t.otpPlaceholder}
          keyboardType="number-pad"
          autoComplete="one-time-code"
          autoFocus
          onSubmitEditing={submit}
        />
      )}
      <TextLink
        text={t.forgotPassword}
        accessibilityRole="link"
        onPress={() => navigation.navigate('ResetPassword', params)}
        style={styles.forgot}
      />

      <SubmitButton text={t.signInBtn} handleClick={submit} />
      <OrDivider />
      <GoogleAuthTab setLoading={setGoogleBusy} />
      <AuthFooter />
    </AuthContainer>
  );
}

const styles = StyleSheet.create({
  forgot: { marginVertical: SPACE.xs, alignSelf: 'flex-end' },
});
