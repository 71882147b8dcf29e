import { StyleSheet, View } from 'react-native';
import { Loaded } from '../../ui/Loaded';
import { ScrollableScreen } from '../../ui/Screen';
import { TitleBar } from '../../ui/TitleBar';
import { SwitchRow } from '../../ui/Toggle';
import { COLUMN, PALETTE, RADIUS, SHADOW, SPACE } from '../../ui/theme';
import { FactorMethod } from './FactorMethod';
import { useSecondFactor } from './useSecondFactor';

/** The second factor of the account. */
export function Security() {
  const factor = useSecondFactor();
  const { mfa_enabled } = factor.preferences;
  return (
    <ScrollableScreen style={styles.screen} header={<TitleBar title="Security" />}>
      <Loaded query={factor.query}>
        {() => (
          <View style={styles.content}>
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
          </View>
        )}
      </Loaded>
    </ScrollableScreen>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: PALETTE.slate[100] },
  content: {
    gap: SPACE.lg,
    ...COLUMN,
    padding: SPACE.lg,
  },
  card: {
    padding: SPACE.lg,
    borderRadius: RADIUS.lg,
    backgroundColor: 'white',
    ...SHADOW.card,
  },
});
