/*
 * Walks through three contents of one screen. `identifier` shows the address and sends the code,
 * `editing` lets the user correct the address and checks that an account exists, and `sent`
 * confirms and leads on to `VerifyPassOTP`. A successful check returns to `identifier`, where the
 * code still has to be requested. Email and phone are kept in separate states, and `kind` decides
 * which of them counts.
 */
import { useState } from 'react';
import { useScreenTranslation } from '../../core/i18n/useScreenTranslation';
import { useParams } from '../../core/navigation/useParams';
import { locale } from '../../core/platform/locale';
import { emailRegex } from '../../ui/inputs/emailRegex';
import { composePhone, isValidPhone } from '../../ui/phone/phoneNumber';
import { useCheck } from '../../ui/useCheck';
import { useLeave } from '../../ui/useGoBack';
import { useTask } from '../../ui/useTask';
import { checkIdentifier, type Identifier, requestPasswordReset } from '../api';
import { AuthPhoneInput } from '../parts/AuthPhoneInput';
import { EmailInput } from '../parts/EmailInput';
import { ReadOnlyIdentifier } from '../parts/ReadOnlyIdentifier';
import { SubmitButton } from '../parts/SubmitButton';
import { resetPasswordTexts } from '../texts';
import { RecoveryFrame } from './RecoveryFrame';

/** Sends a recovery code to the account's address, which can be corrected first. */
export function ResetPassword() {
  const { translation: t } = useScreenTranslation(resetPasswordTexts);
  const params = useParams<'ResetPassword'>();
  const leave = useLeave();
  const [email, setEmail] = useState(params.email ?? '');
  // `dialCode` starts empty and is filled when AuthPhoneInput, mounted with a country it knows,
  // reports the number back.
  const [phone, setPhone] = useState({ value: params.phone ?? '', dialCode: '' });
  const [country, setCountry] = useState(() => locale.country());
  const [content, setContent] = useState<'identifier' | 'editing' | 'sent'>('identifier');
  const { run, doing } = useTask();

  // Fixed by the route's params: a correction can change the address, but not turn an email into a
  // phone number.
  const kind = params.phone === undefined ? 'email' : 'phone';
  const value = kind === 'email' ? email : composePhone(phone);
  // The computed key gives `{ email: value }` or `{ phone: value }`; TypeScript widens such a key
  // to `string`, hence the cast.
  const identifier = { [kind]: value } as Identifier;
  const isRight = kind === 'email' ? emailRegex.test(value) : isValidPhone(value);
  const message = kind === 'email' ? t.invalidEmailError : t.invalidPhoneError;
  // Evaluated at each render, so `check` judges the value as it now stands.
  const check = useCheck(isRight ? undefined : { field: kind, text: message });

  const handleSendCode = () =>
    run(t.sendingCode, async () => {
      await requestPasswordReset(identifier);
      // Reached only when the request succeeded; after a failure the address stays on show and the
      // code can be requested again.
      setContent('sent');
    });

  function handleVerify() {
    if (!check.passes()) return;
    run(t.verifying, async () => {
      const answer = await checkIdentifier(kind, value);
      // A missing answer counts as no account. Throwing skips the line below, so the form stays
      // open for another correction.
      if (!answer?.exists) throw new Error(t.accountNotFound);
      setContent('identifier');
    });
  }

  if (content === 'sent') {
    return (
      <RecoveryFrame
        // A frame of its own begins at the top, however far the form was scrolled.
        key="sent"
        title={t.codeSent}
        subtitle={kind === 'phone' ? t.checkPhoneSubtitle : t.checkEmailSubtitle}
      >
        <SubmitButton text={t.nextBtn} handleClick={() => leave('VerifyPassOTP', identifier)} />
      </RecoveryFrame>
    );
  }
  // Both branches read the same state, so a corrected address appears in ReadOnlyIdentifier
  // without being copied.
  return (
    <RecoveryFrame title={t.forgotPassword} subtitle={t.noWorriesSubtitle} doing={doing}>
      {content === 'identifier' ? (
        <>
          <ReadOnlyIdentifier value={value} onChangeClick={() => setContent('editing')} />
          <SubmitButton text={t.sendRecoveryCodeBtn} handleClick={handleSendCode} />
        </>
      ) : (
        <>
          {kind === 'phone' ? (
            <AuthPhoneInput
              wrong={check.wrong('phone')}
              value={phone.value}
              countryCode={country}
              placeholder={t.phonePlaceholder}
              onChangeValue={setPhone}
              onChangeCountryCode={setCountry}
              onSubmitEditing={handleVerify}
            />
          ) : (
            <EmailInput
              wrong={check.wrong('email')}
              value={email}
              onChangeText={setEmail}
              placeholder={t.emailPlaceholder}
              onSubmitEditing={handleVerify}
            />
          )}
          <SubmitButton text={t.verifyBtn} handleClick={handleVerify} />
        </>
      )}
    </RecoveryFrame>
  );
}
