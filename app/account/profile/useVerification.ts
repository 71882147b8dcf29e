/*
 * Sends a one-time code to the account's email address or to the phone number in the profile form,
 * and checks the code that the user types back. The dialog state carries the contact from the
 * sending to the checking, so the code is verified against the value it was sent to, even if the
 * form has changed since. Sending has to come first, as it fills in that value and opens the
 * dialog.
 */
import { useState } from 'react';
import { codeOf } from '../../core/numbers';
import { emailRegex } from '../../ui/inputs/emailRegex';
import { isValidPhone } from '../../ui/phone/phoneNumber';
import { showSnackbar } from '../../ui/snackbar';
import { useTask } from '../../ui/useTask';
import {
  type Contact,
  checkUserNameAvailability,
  type ProfileUser,
  sendProfileOTP,
  verifyProfileOTP,
} from './api';
import { phoneOf } from './profileForm';
import type { ProfileEditor } from './useProfileForm';

type Kind = 'email' | 'phone';

const CODE_LENGTH = 6;

/**
 * Also the state after a successful check, which leaves no contact or code behind for the next
 * round.
 */
const none = { isOpen: false, kind: 'email' as Kind, value: '', code: '' };

/** Proves by a code that the address or the number is the user's own. */
export function useVerification(user: ProfileUser, editor: ProfileEditor) {
  const [dialog, setDialog] = useState(none);
  // One at a time: a second code would make the first one void.
  const { run, doing } = useTask();
  const { kind, value, code } = dialog;
  const contactOf = (kind: Kind, value: string): Contact =>
    kind === 'email' ? { email: value } : { phone: value };

  // Gives the contact that may receive a code, or undefined once the user has been told what is
  // wrong, so the caller can simply stop. The email is the stored one; the phone number is the one
  // in the form, saved or not.
  function provable(kind: Kind): string | undefined {
    const value = kind === 'email' ? user.email.trim() : phoneOf(editor.values);
    if (!value || (kind === 'email' && !emailRegex.test(value))) {
      showSnackbar(`Please enter a valid ${kind}`);
    } else if (kind === 'phone' && !isValidPhone(value)) {
      showSnackbar('Please enter a valid phone number');
    } else return value;
  }

  return {
    dialog,
    setCode: (text: string) =>
      setDialog((now) => ({ ...now, code: codeOf(text).slice(0, CODE_LENGTH) })),
    // Kind and value stay, so what the dialog says does not change while it closes.
    close: () => setDialog((now) => ({ ...now, isOpen: false })),
    isVerifying: doing === 'verify',
    /** What is under way; the next has to wait for it. */
    running: doing,

    handleSendOTP(kind: Kind) {
      const value = provable(kind);
      if (!value) return;
      run(kind, async () => {
        const contact = contactOf(kind, value);
        // The account's own address and number are taken by itself.
        if (kind === 'phone' && editor.hasNewPhone) {
          const taken = await checkUserNameAvailability(contact);
          if (taken?.exists) return showSnackbar('Already in use');
        }
        // The dialog opens only after this has gone through; a failed send leaves it as it was.
        await sendProfileOTP(contact);
        setDialog({ isOpen: true, kind, value, code: '' });
        showSnackbar(`OTP sent to your ${kind}`);
      });
    },

    handleVerifyOTP() {
      if (code.length !== CODE_LENGTH) return showSnackbar('Please enter a valid 6-digit OTP');
      run('verify', async () => {
        await verifyProfileOTP({ ...contactOf(kind, value), otp: code });
        const name = kind === 'phone' ? 'Phone' : 'Email';
        showSnackbar(`${name} verified successfully`);
        setDialog(none);
        // The editor compares this with the number now in the form, and keeps the edit open if
        // another was typed meanwhile.
        if (kind === 'phone') editor.phoneVerified(value);
        await editor.reload();
      });
    },
  };
}
export type Verification = ReturnType<typeof useVerification>;
