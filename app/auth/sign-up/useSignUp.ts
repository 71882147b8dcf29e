/*
 * Holds the sign-up form and carries it from the first press to a signed-in account. The
 * identifier in `who` is fixed; the other one may be filled in as an extra. Before a code is out,
 * a press checks the form and then either creates the account or asks for a code; once one is out,
 * the same press submits it. The ways to an account meet in `submitSignup`, which hands `create`
 * to `signIn`, so the session is stored there and not here.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { mayHaveArrived } from '../../core/http/errors';
import { lookInTime } from '../../core/http/look';
import { emailRegex } from '../../ui/inputs/emailRegex';
import { composePhone, isValidPhone } from '../../ui/phone/phoneNumber';
import { type Problem, useCheck } from '../../ui/useCheck';
import { useGoBack } from '../../ui/useGoBack';
import { useTask } from '../../ui/useTask';
import {
  checkRequires2faForRegister,
  login,
  type OtpChannel,
  type RegistrationForm,
  register,
} from '../api';
import { signIn } from '../signIn';
import type { signUpTexts } from '../texts';
import { afterSignUp } from './afterSignUp';
import { useCode } from './useCode';
import { validatePassword } from './validatePassword';

const emptyForm = {
  name: '',
  password: '',
  /** The second identifier, which may stay empty: the one that the account does not begin with. */
  phone: { value: '', dialCode: '' },
  email: '',
  invite: '',
  otp: '',
};

/** What stands for a code that was not needed. */
interface Proof {
  /**
   * Goes out as `email_otp` or as `otp`, depending on the identifier, so `submitSignup` takes it
   * apart from the rest.
   */
  otp?: string;
  /**
   * Comes with the answer to a request for a code, when that answer says `skip_otp`.
   */
  bypass_token?: string;
  verify?: boolean;
}
type Say = (text: string) => void;

/** The steps from the filled form to the new account; the screen draws what they have reached. */
export function useSignUp(
  who: { email: string } | { phone: string },
  t: (typeof signUpTexts)['english'],
) {
  const navigation = useNavigation();
  const goBack = useGoBack();
  const [form, setForm] = useState(emptyForm);
  const [isSheetOpen, setSheetOpen] = useState(false);
  const [isLeaving, setLeaving] = useState(false);
  const { run, doing } = useTask();
  const isEmail = 'email' in who;
  const value = isEmail ? who.email : who.phone;
  const code = useCode(isEmail ? 'email' : 'phone', value, t);

  // The cleanup stops the timer when the screen goes first, so `goBack` does not run a second time
  // from a screen that was left.
  useEffect(() => {
    if (!isLeaving) return;
    const timer = setTimeout(goBack, 2000);
    return () => clearTimeout(timer);
  }, [isLeaving, goBack]);

  const secondPhone = form.phone.value.trim() ? composePhone(form.phone) : undefined;
  const inviteCode = form.invite.trim() || undefined;

  // Outlives a single press. If the first answer gets lost and the second try is refused because
  // the account exists, that refusal alone would not lead to a login; the remembered first failure
  // does.
  const mayBeThere = useRef(false);
  /** An account whose answer got lost is there all the same, and opens with its password. */
  async function create(submission: RegistrationForm) {
    try {
      return await register(submission);
    } catch (error) {
      mayBeThere.current ||= mayHaveArrived(error);
      // A failed login is dropped here, so the user is told why the registration failed and not
      // why the login after it did.
      const answer =
        mayBeThere.current &&
        (await lookInTime(login(value, submission.password)).catch(() => undefined));
      if (!answer) throw error;
      return answer;
    }
  }

  async function submitSignup(say: Say, { otp, ...proof }: Proof = {}) {
    // Not after going back: the account may be meant to have another name.
    if (!navigation.isFocused()) return;
    say(t.creatingAccount);
    const { name, password } = form;
    const common = { name, password, invite_code: inviteCode, ...proof };
    const submission: RegistrationForm = isEmail
      ? { ...common, email: who.email, email_otp: otp, optional_phone: secondPhone }
      : { ...common, phone: who.phone, otp, optional_email: form.email.trim() || undefined };
    // `signIn` gives false when another way to sign in was begun meanwhile; nothing that follows a
    // sign-up may run then.
    const isIn = await signIn(() => create(submission));
    if (isIn) await afterSignUp(isEmail ? who.email : undefined, inviteCode);
  }

  async function handleSendOtp(say: Say, resend: boolean, wanted?: OtpChannel) {
    say(t.sendingOtp);
    const answer = await code.send(resend, wanted).catch((error) => {
      // A phone number leads nowhere then; an e-mail address does.
      const isOff = /Phone verification is not enabled|PHONE_VERIFICATION_DISABLED/;
      if (isOff.test(error.message)) setLeaving(true);
      throw error;
    });
    if (answer?.skip_otp) return submitSignup(say, { bypass_token: answer.bypass_token });
    // A failed request throws before this line, so the sheet stays open for another channel.
    setSheetOpen(false);
  }

  function problem(): Problem<keyof typeof emptyForm> | undefined {
    // Once a code is out only the code is checked, by length: four or six characters pass, five do
    // not.
    if (code.isSent) {
      const isWhole = [4, 6].includes(form.otp.trim().length);
      return isWhole ? undefined : { field: 'otp', text: t.enterOtpError };
    }
    const { valid, message } = validatePassword(form.password, t);
    // One problem is told at a time, the name before the password. " A " counts as one character
    // and is refused.
    if (form.name.trim().length < 2) return { field: 'name', text: t.invalidNameError };
    if (!valid) return { field: 'password', text: message };
    if (isEmail && secondPhone && !isValidPhone(secondPhone))
      return { field: 'phone', text: t.invalidPhoneError };
    if (!isEmail && form.email.trim() && !emailRegex.test(form.email))
      return { field: 'email', text: t.invalidEmailError };
    return undefined;
  }
  const check = useCheck(problem());

  function handleProceed() {
    if (!check.passes()) return;
    if (code.isSent) return run(t.creatingAccount, (say) => submitSignup(say, { otp: form.otp }));
    run(t.processing, async (say) => {
      // Some employers vouch for whom they invite.
      const isVouchedFor =
        inviteCode && !(await checkRequires2faForRegister(inviteCode)).requires_2fa;
      if (isVouchedFor) await submitSignup(say);
      else await handleSendOtp(say, false);
    });
  }

  function resend(wanted?: OtpChannel) {
    // While the countdown runs, a request does nothing at all.
    if (code.countdown <= 0) run(t.sendingOtp, (say) => handleSendOtp(say, true, wanted));
  }

  return {
    form,
    // Merges into the latest form, so two changes before the next drawing both last.
    change: (part: Partial<typeof emptyForm>) => setForm((now) => ({ ...now, ...part })),
    wrong: check.wrong,
    doing,
    handleProceed,
    code: {
      isSent: code.isSent,
      countdown: code.countdown,
      channel: code.channel,
      isSending: doing === t.sendingOtp,
      // E-mail has no channel to choose and asks at once; for a phone the sheet opens, and its
      // choice calls `resend`.
      askAgain: () => (isEmail ? resend() : setSheetOpen(true)),
    },
    sheet: {
      isOpen: isSheetOpen,
      lastUsed: code.channel,
      offersSms: code.offersSms,
      onClose: () => setSheetOpen(false),
      onChannel: resend,
      onUseEmail: () => {
        setSheetOpen(false);
        goBack();
      },
      onVerifyLater: () => {
        setSheetOpen(false);
        run(t.creatingAccount, (say) => submitSignup(say, { verify: false }));
      },
    },
  };
}
