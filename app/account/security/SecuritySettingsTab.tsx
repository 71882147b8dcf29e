/*
 * Lays out the security tab: two-factor sign-in, screen capture and active sessions, followed by
 * the way to delete the account. The three sections fetch and keep their own state, so nothing is
 * passed to them and their order here is purely visual.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { Card } from '../../ui/Card';
import { FormButton } from '../../ui/FormButton';
import { PALETTE, SPACE } from '../../ui/theme';
import { CardHead, TabHead } from '../cards';
import { ActiveSessions } from './ActiveSessions';
import { ScreenCapture } from './ScreenCapture';
import { TwoFactor } from './TwoFactor';

/** What keeps the account to its owner. */
export function SecuritySettingsTab() {
  // Needed for the last card alone. Its button only opens the DeleteAccount screen; nothing is
  // deleted from this tab.
  const navigation = useNavigation();
  return (
    <View style={styles.tab}>
      <TabHead title="Security Settings" subtitle="Manage your account security" />
      <TwoFactor />
      <ScreenCapture />
      <ActiveSessions />
      <Card style={styles.danger}>
        <CardHead
          icon="x"
          color={PALETTE.red[600]}
          title="Delete Account"
          subtitle="Permanently delete your account and all data"
        >
          <FormButton
            isSmall
            isOutlined
            label="Delete"
            tone="danger"
            onPress={() => navigation.navigate('DeleteAccount')}
          />
        </CardHead>
      </Card>
    </View>
  );
}

/**
 * The extra margin adds to the gap, setting the red-bordered card apart from the settings above.
 */
const styles = StyleSheet.create({
  tab: { gap: SPACE.md },
  danger: { marginTop: SPACE.md, borderWidth: 1, borderColor: PALETTE.red[200] },
});
