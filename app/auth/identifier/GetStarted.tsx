/*
 * Shows the screen that takes an email address or a phone number and decides where to go next.
 * Pressing the button checks the input, asks the server about the identifier, and then opens the
 * single sign-on or, with the identifier handed along, the login or the sign-up. The email, the
 * phone and the country are kept in separate states, so switching between the two kinds loses
 * nothing that was typed.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { isFlagshipEdition, isProviderEdition } from '../../core/config/editions';
import { useScreenTranslation } from '../../core/i18n/useScreenTranslation';
import { locale } from '../../core/platform/locale';
import { emailRegex } from '../../ui/inputs/emailRegex';
import { composePhone, isValidPhone } from '../../ui/phone/phoneNumber';
import { BoldText, DefaultText, Small } from '../../ui/text';
import { COLORS, PALETTE, SPACE } from '../../ui/theme';
import { type Problem, useCheck } from '../../ui/useCheck';
import { useTask } from '../../ui/useTask';
import { checkIdentifier, type IdentifierKind } from '../api';
import { AuthContainer } from '../parts/AuthContainer';
import { AuthFooter } from '../parts/AuthFooter';
import { AuthLogo } from '../parts/AuthLogo';
import { AuthPhoneInput } from '../parts/AuthPhoneInput';
import { EmailInput } from '../parts/EmailInput';
import { GoogleAuthTab } from '../parts/GoogleAuthTab';
import { OrDivider } from '../parts/OrDivider';
import { SubmitButton } from '../parts/SubmitButton';
import { TextLink } from '../parts/TextLink';
import { codeOf, initiateSSO, SSOError } from '../sso/initiateSSO';
import { getStartedTexts } from '../texts';

/** Asks who it is, and leads to signing in or signing up. */
export function GetStarted() {
  const { translation: t } = useScreenTranslation(getStartedTexts);
  const navigation = useNavigation();
  const [kind, setKind] = useState<IdentifierKind>('email');
  const [email, setEmail] = useState('');
  const [phone, setPhone] = useState({ value: '', dialCode: '' });
  // The initialiser is a function, so the country is read from the device once, and a later choice
  // of the user stays.
  const [country, setCountry] = useState(() => locale.country());
  // Set by the Google tab, so that its work too shows the screen as loading.
  const [isGoogleBusy, setGoogleBusy] = useState(false);
  const { run, doing } = useTask();
  const isEmail = kind === 'email';

  // What is checked, sent to the server and handed to the next screen. A phone is composed from
  // the number and its dial code, and it is this whole value that must be valid, not the typed
  // digits.
  const identifier = isEmail ? email : composePhone(phone);
  function problem(): Problem<IdentifierKind> | undefined {
    if (isEmail) {
      return emailRegex.test(email) ? undefined : { field: 'email', text: t.invalidEmailError };
    }
    return isValidPhone(identifier) ? undefined : { field: 'phone', text: t.invalidPhoneError };
  }
  const check = useCheck(problem());

  function proceed() {
    if (!check.passes()) return;
    run('Processing...', async () => {
      const answer = await checkIdentifier(kind, identifier);
      // The user may have left while the server was being asked; navigating now would pull them
      // away from where they went.
      if (!navigation.isFocused()) return;
      // Single sign-on is followed only in the flagship edition; in others an account that has an
      // address for it still goes by `exists`.
      if (isFlagshipEdition && answer?.sso_url) {
        await signOn(answer.sso_url, answer.sso_redirect_url);
      } else {
        // A missing answer counts as no account and leads to the sign-up. The computed key gives
        // `{ email: … }` or `{ phone: … }`, and by that name the login tells which kind it got.
        navigation.navigate(answer?.exists ? 'Login' : 'SignUp', { [kind]: identifier });
      }
    });
  }

  // Runs inside the task that `proceed` started, so what it throws reaches that task. A page that
  // was closed ends it without navigating.
  async function signOn(url: string, returnUrl?: string) {
    let address: string;
    try {
      address = await initiateSSO(url, returnUrl);
    } catch (error) {
      // Closing the page needs no comment.
      if (error instanceof SSOError && error.code === 'SafeBrowserUnavailable') throw error;
      return;
    }
    const code = codeOf(address);
    // Coming back without a code is an error to be told, unlike a closed page.
    if (!code) throw new Error('Auth code not found');
    navigation.navigate('SSO', { is_sso: false, code });
  }

  const label = (
    <Small poppins color={PALETTE.gray[600]} style={styles.label}>
      {isEmail ? 'EMAIL ADDRESS' : 'PHONE NUMBER'}
    </Small>
  );
  return (
    <AuthContainer loading={doing !== undefined || isGoogleBusy}>
      <AuthLogo />
      <BoldText
        size={28}
        color={COLORS.textColorDark}
        accessibilityRole="header"
        style={styles.top}
      >
        {t.getStarted}
      </BoldText>
      <DefaultText size={14} color={PALETTE.gray[600]} style={styles.subheading}>
        {isEmail ? t.enterEmailToContinue : t.enterPhoneToContinue}
      </DefaultText>

      {isEmail ? (
        <EmailInput
          label={label}
          wrong={check.wrong('email')}
          value={email}
          onChangeText={setEmail}
          placeholder={t.emailPlaceholder}
          returnKeyType="next"
          onSubmitEditing={proceed}
        />
      ) : (
        <AuthPhoneInput
          label={label}
          wrong={check.wrong('phone')}
          value={phone.value}
          countryCode={country}
          placeholder={t.phonePlaceholder}
          onChangeValue={setPhone}
          onChangeCountryCode={setCountry}
          onSubmitEditing={proceed}
        />
      )}

      <SubmitButton text={t.continueBtn} handleClick={proceed} style={styles.submit} />
      {!isProviderEdition && (
        <TextLink
          text={isEmail ? t.usePhoneBtn : t.useEmailBtn}
          size={14}
          onPress={() => setKind(isEmail ? 'phone' : 'email')}
          style={styles.other}
        />
      )}
      <OrDivider />
      <GoogleAuthTab setLoading={setGoogleBusy} />
      <AuthFooter />
    </AuthContainer>
  );
}

const styles = StyleSheet.create({
  top: { marginTop: SPACE.xxl },
  subheading: { marginTop: SPACE.xs, marginBottom: SPACE.xl },
  label: { marginBottom: SPACE.sm, letterSpacing: 0.5 },
  submit: { marginTop: SPACE.lg },
  other: { marginTop: SPACE.sm, alignItems: 'center' },
});
