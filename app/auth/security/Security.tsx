/*
 * Puts the switch for two-factor authentication on a page, with the method card below it while the
 * switch is on. Both cards work on the result of one useSecondFactor call, so they see the same
 * preferences and wait for the same running step.
 */
import { StyleSheet, View } from 'react-native';
import { Loaded } from '../../ui/Loaded';
import { Page } from '../../ui/Page';
import { RevealingPage } from '../../ui/RevealingPage';
import { SwitchRow } from '../../ui/Toggle';
import { RADIUS, SHADOW, SPACE } from '../../ui/theme';
import { FactorMethod } from './FactorMethod';
import { useSecondFactor } from './useSecondFactor';

/** The second factor of the account. */
export function Security() {
  // Called once and handed down. A second call in FactorMethod would hold its own draft and
  // set-up, and the two cards could disagree.
  const factor = useSecondFactor();
  // Includes the user's unconfirmed choice, so the second card opens at the press; a refused
  // change clears that choice and the stored value shows again.
  const { mfa_enabled } = factor.preferences;
  return (
    <Page title="Security">
      <Loaded query={factor.query}>
        {() => (
          <RevealingPage contentContainerStyle={styles.content}>
            <View style={styles.card}>
              <SwitchRow
                label="Two-Factor Authentication"
                note="Add an extra layer of security to your account"
                value={mfa_enabled}
                disabled={factor.doing !== undefined}
                onChange={factor.enable}
              />
            </View>
            {mfa_enabled && (
              <View style={styles.card}>
                <FactorMethod factor={factor} />
              </View>
            )}
          </RevealingPage>
        )}
      </Loaded>
    </Page>
  );
}

const styles = StyleSheet.create({
  content: { gap: SPACE.lg, padding: SPACE.lg },
  card: {
    padding: SPACE.lg,
    borderRadius: RADIUS.lg,
    backgroundColor: 'white',
    ...SHADOW.card,
  },
});
