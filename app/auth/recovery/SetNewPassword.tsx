/*
 * Takes a new password twice, checks it, saves it and then shows a confirmation that leads to
 * `Login`. Submitting goes from `check.passes()` through `run` to `save`, and only a completed
 * save sets `isUpdated`, which swaps the form for the confirmation. A ref remembers between
 * attempts whether an earlier one may have reached the server, because that changes what a later
 * refusal means.
 */
import { useRef, useState } from 'react';
import { type TextInputInstance, View } from 'react-native';
import { mayHaveArrived } from '../../core/http/errors';
import { useScreenTranslation } from '../../core/i18n/useScreenTranslation';
import { useParams } from '../../core/navigation/useParams';
import { type Problem, useCheck } from '../../ui/useCheck';
import { useLeave } from '../../ui/useGoBack';
import { useTask } from '../../ui/useTask';
import { setNewtPassword } from '../api';
import { PasswordInput } from '../parts/PasswordInput';
import { SubmitButton } from '../parts/SubmitButton';
import { validatePassword } from '../sign-up/validatePassword';
import { setNewPasswordTexts } from '../texts';
import { RecoveryFrame } from './RecoveryFrame';

const SAVED_BEFORE = 'A new password may have been saved before. Please go back and sign in.';

/** The last step of the recovery; it leads back to signing in. */
export function SetNewPassword() {
  const { translation: t } = useScreenTranslation(setNewPasswordTexts);
  // Not used by the form itself; they are handed on to `Login` at the end.
  const params = useParams<'SetNewPassword'>();
  const leave = useLeave();
  const [password, setPassword] = useState('');
  const [confirmation, setConfirmation] = useState('');
  const second = useRef<TextInputInstance>(null);
  const [isUpdated, setUpdated] = useState(false);
  const { run, doing } = useTask(t.attemptFailed);

  // A ref, since it must outlast renders but nothing drawn depends on it.
  const mayBeSaved = useRef(false);
  /** The server takes one new password for each code, and refuses the next though an answer got lost. */
  async function save() {
    try {
      await setNewtPassword(password);
    } catch (error) {
      // Example: the first attempt loses its answer, so the flag becomes true and that error is
      // shown. The second is plainly refused, and the user reads `SAVED_BEFORE` instead of the
      // refusal.
      if (mayBeSaved.current && !mayHaveArrived(error)) throw new Error(SAVED_BEFORE);
      // Cannot turn true back into false: with the flag set, an error that did not arrive has
      // already thrown above.
      mayBeSaved.current = mayHaveArrived(error);
      throw error;
    }
  }

  // Reports one problem at a time, the password's first. The confirmation is compared only once
  // the password is valid; leaving it empty then counts as a mismatch.
  function problem(): Problem<'password' | 'confirmation'> | undefined {
    const { valid, message } = validatePassword(password, t);
    if (!valid) return { field: 'password', text: message };
    const isSame = confirmation === password;
    return isSame ? undefined : { field: 'confirmation', text: t.passwordMatchError };
  }
  const check = useCheck(problem());

  function handleSubmit() {
    if (!check.passes()) return;
    run(t.savingPassword, async () => {
      await save();
      // Skipped when `save` throws, so the form keeps both entries for another try.
      setUpdated(true);
    });
  }

  if (isUpdated) {
    return (
      <RecoveryFrame
        // A frame of its own begins at the top, however far the form was scrolled.
        key="updated"
        title={t.passwordUpdated}
        subtitle={t.passwordUpdatedSubtitle}
      >
        <SubmitButton text={t.continueToLoginBtn} handleClick={() => leave('Login', params)} />
      </RecoveryFrame>
    );
  }
  // The two fields share a View so that the frame's gap does not come between them; the margins of
  // their labels space them instead.
  return (
    <RecoveryFrame title={t.setNewPassword} subtitle={t.createPasswordSubtitle} doing={doing}>
      <View>
        <PasswordInput
          label={t.newPasswordLabel}
          wrong={check.wrong('password')}
          value={password}
          onChangeText={setPassword}
          autoComplete="new-password"
          next={second}
        />
        <PasswordInput
          ref={second}
          label={t.confirmPasswordLabel}
          wrong={check.wrong('confirmation')}
          value={confirmation}
          onChangeText={setConfirmation}
          autoComplete="new-password"
          returnKeyType="go"
          onSubmitEditing={handleSubmit}
        />
      </View>
      <SubmitButton text={t.savePasswordBtn} handleClick={handleSubmit} />
    </RecoveryFrame>
  );
}
