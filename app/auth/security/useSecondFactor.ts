import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { showSnackbar } from '../../ui/snackbar';
import { useTask } from '../../ui/useTask';
import {
  disableTotp,
  enableTotp,
  generateTotpSecret,
  getMfaPreferences,
  type MfaPreferences,
  type MfaType,
  type TotpSetup,
  updateMfaPreferences,
} from '../api';

const unknown: MfaPreferences = { mfa_enabled: false, mfa_type: null, totp_configured: false };

/** The second factor of the account: whether, which, and the authenticator app. */
export function useSecondFactor() {
  const query = useQuery({
    queryKey: ['mfaPreferences'],
    queryFn: getMfaPreferences,
    retry: false,
  });
  const { data, refetch } = query;
  /** What the user has chosen and the server has not confirmed yet. */
  const [draft, setDraft] = useState<Partial<MfaPreferences>>({});
  /** Chosen, but there is no authenticator app to prefer yet. */
  const [isLinking, setLinking] = useState(false);
  const [setup, setSetup] = useState<TotpSetup>();
  const { run, doing } = useTask();
  const stored = { ...unknown, ...data };
  const linking = isLinking && !stored.totp_configured && ({ mfa_type: 'TOTP' } as const);
  const preferences: MfaPreferences = { ...stored, ...linking, ...draft };

  /** Makes a change on the server, says so, and shows what the server then holds. */
  const change = (step: string, work: () => Promise<unknown>, done: string) =>
    run(step, async () => {
      try {
        await work();
      } catch (failure) {
        // What the server does not take does not stay on show. It may have taken it all the same.
        setDraft({});
        // A set-up stays for another try.
        if (step !== 'verify') void refetch();
        throw failure;
      }
      showSnackbar(done);
      if ((await refetch()).isSuccess) setDraft({});
      setSetup(undefined);
    });

  function update(preference: Parameters<typeof updateMfaPreferences>[0]) {
    setLinking(false);
    setDraft({ ...draft, ...preference });
    change('update', () => updateMfaPreferences(preference), 'Preferences updated successfully');
  }

  const generate = () => run('generate', async () => setSetup(await generateTotpSecret()));

  return {
    query,
    preferences,
    setup,
    /** Which step is under way; the next has to wait for it. */
    doing,
    enable: (isOn: boolean) => update({ mfa_enabled: isOn }),
    choose(method: MfaType | '') {
      if (method !== 'TOTP' || preferences.totp_configured) {
        return update({ mfa_type: method || null });
      }
      setLinking(true);
      generate();
    },
    generate,
    verify: (code: string) =>
      change('verify', () => enableTotp(code), 'TOTP configured successfully'),
    disable: () => change('disable', disableTotp, 'TOTP disabled successfully'),
  };
}
export type SecondFactor = ReturnType<typeof useSecondFactor>;
