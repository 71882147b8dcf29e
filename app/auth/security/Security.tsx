import { useQuery } from '@tanstack/react-query';
import { useEffect, useState } from 'react';
import { ActivityIndicator, StyleSheet, Switch, View } from 'react-native';
import { COLORS, PALETTE } from '../../core/config/constants/colors';
import { messageOf } from '../../core/http/errors';
import { DefaultHeader } from '../../ui/DefaultHeader';
import { ErrorFallback } from '../../ui/ErrorFallback';
import { FormButton } from '../../ui/FormButton';
import { InputDropMenu } from '../../ui/inputs/InputDropMenu';
import { ScrollableScreen } from '../../ui/Screen';
import { showSnackbar } from '../../ui/snackbar';
import { BoldText, Small } from '../../ui/text';
import { RADIUS, SHADOW, SPACE } from '../../ui/theme';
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
import { AuthenticatorSetup } from './AuthenticatorSetup';

const METHODS: { label: string; value: MfaType | '' }[] = [
  { label: 'Authenticator App (TOTP)', value: 'TOTP' },
  { label: 'SMS', value: 'SMS' },
  { label: 'Email', value: 'EMAIL' },
  { label: 'None', value: '' },
];

/** The second factor of the account: whether, which, and the authenticator app. */
export function Security() {
  const { data, error, refetch } = useQuery({
    queryKey: ['mfaPreferences'],
    queryFn: getMfaPreferences,
    retry: false,
  });
  /** What the user has chosen and the server has not confirmed yet. */
  const [draft, setDraft] = useState<Partial<MfaPreferences>>({});
  const [setup, setSetup] = useState<TotpSetup>();
  const { run, doing } = useTask();
  const isBusy = doing !== undefined;

  const isKnown = data !== undefined;
  useEffect(() => {
    if (error && isKnown) showSnackbar(messageOf(error, 'Failed to fetch preferences'));
  }, [error, isKnown]);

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

  function update(preference: Parameters<typeof updateMfaPreferences>[0]) {
    setDraft({ ...draft, ...preference });
    const work = () =>
      updateMfaPreferences(preference).catch((failure) => {
        setDraft({});
        throw failure;
      });
    change('update', work, 'Preferences updated successfully');
  }

  function chooseMethod(method: MfaType | '') {
    if (method !== 'TOTP' || data?.totp_configured) return update({ mfa_type: method || null });
    // Without an authenticator app there is nothing to prefer yet.
    setDraft({ ...draft, mfa_type: 'TOTP' });
    run('generate', async () => setSetup(await generateTotpSecret()));
  }

  const verify = (code: string) =>
    change(
      'verify',
      async () => {
        await enableTotp(code);
        setSetup(undefined);
      },
      'TOTP configured successfully',
    );

  const header = (
    <DefaultHeader bgColor={BACKGROUND} iconColor="black">
      <BoldText size={18} accessibilityRole="header">
        Security
      </BoldText>
    </DefaultHeader>
  );
  if (!data) {
    return (
      <ScrollableScreen style={styles.screen} header={header}>
        {error ? (
          <ErrorFallback
            message={messageOf(error, 'Failed to fetch preferences')}
            action={{ action: () => void refetch() }}
          />
        ) : (
          <ActivityIndicator size="large" color={COLORS.blueDark} style={styles.loading} />
        )}
      </ScrollableScreen>
    );
  }

  const { mfa_enabled, mfa_type, totp_configured } = { ...data, ...draft };
  return (
    <ScrollableScreen style={styles.screen} header={header}>
      <View style={styles.content}>
        <View style={[styles.card, styles.row]}>
          <View style={styles.texts}>
            <BoldText size={15}>Two-Factor Authentication</BoldText>
            <Small poppins color={PALETTE.gray[600]}>
              Add an extra layer of security to your account
            </Small>
          </View>
          <Switch
            accessibilityLabel="Two-Factor Authentication"
            value={mfa_enabled}
            disabled={isBusy}
            onValueChange={(isOn) => update({ mfa_enabled: isOn })}
            trackColor={{ true: COLORS.blueLight, false: PALETTE.gray[300] }}
            thumbColor="white"
            {...inBrowser}
          />
        </View>
        {mfa_enabled && (
          <View style={styles.card}>
            <InputDropMenu
              label="Preferred MFA Method"
              options={METHODS}
              value={mfa_type ?? ''}
              onChange={chooseMethod}
              disabled={isBusy}
            />
            {mfa_type === 'TOTP' && (
              <View style={styles.authenticator}>
                {totp_configured ? (
                  <>
                    <BoldText size={14} color={PALETTE.green[700]}>
                      ✓ Authenticator App is Active
                    </BoldText>
                    <FormButton
                      label="Disable Authenticator"
                      color={PALETTE.red[600]}
                      isBusy={doing === 'disable'}
                      disabled={isBusy}
                      onPress={() => change('disable', disableTotp, 'TOTP disabled successfully')}
                    />
                  </>
                ) : setup ? (
                  <AuthenticatorSetup
                    setup={setup}
                    onVerify={verify}
                    isVerifying={doing === 'verify'}
                  />
                ) : (
                  doing === 'generate' && <ActivityIndicator color={COLORS.blueDark} />
                )}
              </View>
            )}
          </View>
        )}
      </View>
    </ScrollableScreen>
  );
}

// The browser's switch has a second colour for "on", which React Native's types do not know.
const inBrowser = { activeThumbColor: 'white' };

const BACKGROUND = PALETTE.slate[100];

const styles = StyleSheet.create({
  screen: { backgroundColor: BACKGROUND },
  loading: { flex: 1 },
  content: {
    gap: SPACE.lg,
    width: '100%',
    maxWidth: 560,
    alignSelf: 'center',
    padding: SPACE.lg,
  },
  card: {
    padding: SPACE.lg,
    borderRadius: RADIUS.lg,
    backgroundColor: 'white',
    ...SHADOW.card,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: SPACE.md },
  texts: { flex: 1 },
  authenticator: {
    gap: SPACE.md,
    marginTop: SPACE.lg,
    paddingTop: SPACE.lg,
    borderTopWidth: 1,
    borderTopColor: PALETTE.gray[200],
  },
});
