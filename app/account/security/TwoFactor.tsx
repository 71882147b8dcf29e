/*
 * Shows the switch for two-factor sign-in and, once it is on, the choice of method below it. Both
 * work on one object from useSecondFactor, so they share its preferences and its running request.
 */
import { StyleSheet, View } from 'react-native';
import { FactorMethod, useSecondFactor } from '../../auth';
import { Card } from '../../ui/Card';
import { RetryLine, useFreshQuery } from '../../ui/Loaded';
import { SPACE } from '../../ui/theme';
import { Setting } from '../cards';

/** The code that is asked for beside the password. */
export function TwoFactor() {
  const factor = useSecondFactor();
  const { query, preferences } = factor;
  useFreshQuery(query);
  // Until then "Off" would be a claim.
  const isKnown = query.data !== undefined;
  // The switch is locked until the preferences are read and while a change runs. The retry line
  // appears only if nothing was ever read: a failed refresh keeps the known value on show.
  return (
    <Card>
      <Setting
        icon="shield"
        title="Two-Factor Authentication"
        subtitle="Add an extra layer of security"
        isNamed={isKnown}
        value={preferences.mfa_enabled}
        disabled={!isKnown || factor.doing !== undefined}
        onChange={factor.enable}
      />
      {query.error && !isKnown && (
        <RetryLine error={query.error} retry={() => void query.refetch()} />
      )}
      {preferences.mfa_enabled && (
        <View style={styles.method}>
          <FactorMethod factor={factor} />
        </View>
      )}
    </Card>
  );
}

const styles = StyleSheet.create({ method: { marginTop: SPACE.lg } });
