/*
 * Draws the sign-up form for the identifier in the route and leaves creating the account to
 * useSignUp. Fields read their values from the hook's form and send partial updates through
 * change, while this component keeps only what concerns the display. The identifier shapes the
 * page: with an e-mail address an optional phone number is asked for, otherwise an optional e-mail
 * address. The submit button and the code field both call handleProceed, and the code field
 * appears once code.isSent is true.
 */
import { useRef, useState } from 'react';
import { StyleSheet, type TextInputInstance } from 'react-native';
import { useScreenTranslation } from '../../core/i18n/useScreenTranslation';
import { useParams } from '../../core/navigation/useParams';
import { locale } from '../../core/platform/locale';
import { parsePhone } from '../../ui/phone/phoneNumber';
import { SPACE } from '../../ui/theme';
import { AuthContainer } from '../parts/AuthContainer';
import { AuthField } from '../parts/AuthField';
import { AuthFooter } from '../parts/AuthFooter';
import { AuthLogo } from '../parts/AuthLogo';
import { AuthPhoneInput } from '../parts/AuthPhoneInput';
import { BackHeader } from '../parts/BackHeader';
import { EmailInput } from '../parts/EmailInput';
import { FormLabel } from '../parts/FormLabel';
import { GoogleAuthTab } from '../parts/GoogleAuthTab';
import { Headings } from '../parts/Headings';
import { OrDivider } from '../parts/OrDivider';
import { PasswordInput } from '../parts/PasswordInput';
import { ReadOnlyIdentifier } from '../parts/ReadOnlyIdentifier';
import { SubmitButton } from '../parts/SubmitButton';
import { TextLink } from '../parts/TextLink';
import { signUpTexts } from '../texts';
import { ChannelSheet } from './ChannelSheet';
import { CodeField } from './CodeField';
import { PasswordChecklist } from './PasswordChecklist';
import { useSignUp } from './useSignUp';

/** Creates an account for an e-mail address or a phone number that the server does not know. */
export function SignUp() {
  const { translation: t } = useScreenTranslation(signUpTexts);
  // The empty default gives parsePhone and trim a string when the route has no phone. The sheet
  // shows the national number if the phone can be parsed, and otherwise the trimmed text.
  const { email, phone = '' } = useParams<'SignUp'>();
  // Tests for a missing address, not an empty one: an empty string in the route still counts as
  // e-mail.
  const isEmail = email !== undefined;
  // Hands over one identifier, and e-mail wins if the route carries both. From what comes back,
  // doing has two uses: undefined means that no step is running, and any other value is the text
  // shown while loading.
  const { form, change, wrong, doing, handleProceed, code, sheet } = useSignUp(
    isEmail ? { email } : { phone },
    t,
  );
  // The initialiser function reads the locale at the first render only, so later renders do not
  // undo a country picked in the phone input.
  const [country, setCountry] = useState(() => locale.country());
  const [isChoosingPassword, setChoosingPassword] = useState(false);
  // Holds the timer that hides the checklist. Being a ref, it survives renders without causing
  // one, and onFocus can find the timer that onBlur started.
  const hiding = useRef<ReturnType<typeof setTimeout>>(undefined);
  // Goes one way: pressing the link swaps it for the field, and nothing here swaps it back.
  const [hasInvite, setHasInvite] = useState(false);
  const passwordField = useRef<TextInputInstance>(null);
  // Set by GoogleAuthTab and kept apart from doing. Either of them puts the container into its
  // loading state; if only this one is set, the text falls back to t.processing.
  const [isGoogleBusy, setGoogleBusy] = useState(false);

  return (
    <AuthContainer
      loading={doing !== undefined || isGoogleBusy}
      loadingText={doing ?? t.processing}
    >
      <AuthLogo />
      <BackHeader />
      <Headings title={t.createAccount} subtitle={t.completeDetails} />
      <ReadOnlyIdentifier value={email ?? phone} />

      <AuthField
        label={t.fullNameLabel}
        wrong={wrong('name')}
        value={form.name}
        onChangeText={(name) => change({ name })}
        placeholder={t.namePlaceholder}
        autoCapitalize="words"
        autoComplete="name"
        next={passwordField}
      />

      <PasswordInput
        ref={passwordField}
        label={t.passwordLabel}
        wrong={wrong('password')}
        value={form.password}
        onChangeText={(password) => change({ password })}
        autoComplete="new-password"
        onFocus={() => {
          // Cancels a pending hide when the focus returns in time. After a blur at 0 ms and a
          // focus at 200 ms, the timer due at 300 ms would otherwise take the checklist away while
          // the user types.
          clearTimeout(hiding.current);
          setChoosingPassword(true);
        }}
        // A pressed button takes the focus first in a browser, and must not move from under the press.
        onBlur={() => {
          hiding.current = setTimeout(() => setChoosingPassword(false), 300);
        }}
      />
      {isChoosingPassword && <PasswordChecklist password={form.password} texts={t} />}

      {isEmail ? (
        <AuthPhoneInput
          label={<FormLabel>{t.phoneOptionalLabel}</FormLabel>}
          wrong={wrong('phone')}
          value={form.phone.value}
          countryCode={country}
          placeholder={t.phonePlaceholder}
          onChangeValue={(typed) => change({ phone: typed })}
          onChangeCountryCode={setCountry}
        />
      ) : (
        <EmailInput
          label={t.emailOptionalLabel}
          wrong={wrong('email')}
          value={form.email}
          onChangeText={(typed) => change({ email: typed })}
          placeholder={t.emailPlaceholder}
        />
      )}

      {hasInvite ? (
        <AuthField
          label={t.corporateInviteCodeLabel}
          value={form.invite}
          onChangeText={(invite) => change({ invite })}
          placeholder={t.inviteCodePlaceholder}
          autoCapitalize="none"
          autoCorrect={false}
          autoFocus
        />
      ) : (
        <TextLink
          text={`\u00a0${t.inviteCodeLabel}`}
          onPress={() => setHasInvite(true)}
          style={styles.invite}
        />
      )}

      {code.isSent && (
        <CodeField
          t={t}
          wrong={wrong('otp')}
          value={form.otp}
          onChangeText={(otp) => change({ otp })}
          onSubmit={handleProceed}
          channel={code.channel}
          countdown={code.countdown}
          isSending={code.isSending}
          askAgain={code.askAgain}
        />
      )}
      <SubmitButton
        text={t.createAccountBtn}
        handleClick={handleProceed}
        disabled={doing !== undefined}
        style={styles.submit}
      />
      <OrDivider />
      <GoogleAuthTab setLoading={setGoogleBusy} />
      <AuthFooter />
      <ChannelSheet
        t={t}
        {...sheet}
        phone={parsePhone(phone)?.nationalNumber ?? phone.trim()}
        isSending={code.isSending}
      />
    </AuthContainer>
  );
}

const styles = StyleSheet.create({
  invite: { marginTop: SPACE.sm },
  submit: { marginTop: SPACE.lg },
});
