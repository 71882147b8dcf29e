import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { arrive } from '../../core/http/arrive';
import { once } from '../../core/http/once';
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

/** Makes a change of which the server may have taken note though its answer got lost. */
const ensure = (wanted: Partial<MfaPreferences>, send: () => Promise<unknown>) =>
  arrive(send, async () => {
    const stored = await getMfaPreferences();
    return Object.entries(wanted).every(
      ([key, value]) => value === stored[key as keyof typeof stored],
    );
  });

/** Another phone may have an authenticator app of its own, which is not the one of this secret. */
const enable = once({
  send: ({ code }: { secret?: string; code: () => string }) => enableTotp(code()),
  alike: async () => ((await getMfaPreferences()).totp_configured ? ['app'] : []),
  // The codes change while somebody tries again.
  about: ({ secret = '' }) => secret,
  isTakenOnce: true,
});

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
  const [setup, setSetup] = useState<TotpSetup>();
  const { run, doing } = useTask();
  const preferences = { ...unknown, ...data, ...draft };

  async function readAgain() {
    if ((await refetch()).isSuccess) setDraft({});
  }

  /** Makes a change on the server, says so, and shows what the server then holds. */
  const change = (step: string, work: () => Promise<unknown>, done: string) =>
    run(step, async () => {
      await work();
      showSnackbar(done, { tone: 'success' });
      await readAgain();
    });

  type Preference = Parameters<typeof updateMfaPreferences>[0];
  /** What the server does not take does not stay on show. */
  const store = (preference: Preference) =>
    ensure(preference, () => updateMfaPreferences(preference)).catch((failure) => {
      setDraft({});
      throw failure;
    });

  function update(preference: Preference) {
    setDraft({ ...draft, ...preference });
    change('update', () => store(preference), 'Preferences updated successfully');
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
      // Without an authenticator app there is nothing to prefer yet.
      setDraft({ ...draft, mfa_type: 'TOTP' });
      generate();
    },
    generate,
    verify: (code: string) =>
      run('verify', async () => {
        await enable({ secret: setup?.secret, code: () => code });
        setSetup(undefined);
        showSnackbar('TOTP configured successfully', { tone: 'success' });
        const { data: stored } = await refetch();
        // The user chose it, and the server may know only that there is an app now.
        if (stored && stored.mfa_type !== 'TOTP') await store({ mfa_type: 'TOTP' });
        await readAgain();
      }),
    disable: () =>
      change(
        'disable',
        () => ensure({ totp_configured: false }, disableTotp),
        'TOTP disabled successfully',
      ),
  };
}
export type SecondFactor = ReturnType<typeof useSecondFactor>;
