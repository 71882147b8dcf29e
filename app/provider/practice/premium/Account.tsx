/*
 * Lays out a premium expert's page for one service: an optional banner for an active account, the
 * editable preferences, an optional card with health figures, and a way to support. It loads
 * nothing itself; the status comes in as a prop, and Preferences does the saving. The banner and
 * the health card each depend on their own field of the status, so either can appear without the
 * other.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { KeyboardAwareScrollView } from 'react-native-keyboard-controller';
import { Card } from '../../../ui/Card';
import { FormButton } from '../../../ui/FormButton';
import { BoldText, DefaultText } from '../../../ui/text';
import { COLORS, PALETTE, RADIUS, SPACE } from '../../../ui/theme';
import type { AccountHealth, PremiumProviderStatus } from './api';
import { Preferences } from './Preferences';

interface Props {
  /**
   * Handed on to Preferences, which needs it to say which service a change is for.
   */
  serviceId: number;
  status: PremiumProviderStatus;
}

/** A premium expert's settings for one service, and how the account does. */
export function Account({ serviceId, status }: Props) {
  const navigation = useNavigation();
  return (
    <KeyboardAwareScrollView
      // The field stays clear of a snackbar, which stands on the keyboard.
      bottomOffset={72}
      contentContainerStyle={styles.content}
    >
      {status.account_active && <Active />}
      <Preferences serviceId={serviceId} preferences={status.preferences} />
      {status.account_health && <Health {...status.account_health} />}
      <FormButton
        isOutlined
        label="Facing issues? Contact Us"
        onPress={() => navigation.navigate('Support', { app_specific: true })}
      />
    </KeyboardAwareScrollView>
  );
}

/**
 * The texts take the width left by the icon, so the long sentence wraps instead of running past
 * the edge.
 */
const Active = () => (
  <View style={styles.active}>
    <Ionicons name="trending-up" size={26} color={PALETTE.green[700]} />
    <View style={styles.texts}>
      <BoldText size={15} color={PALETTE.green[700]}>
        Account Active
      </BoldText>
      <DefaultText size={13} color={PALETTE.green[700]}>
        Your premium status is active and you're receiving client requests
      </DefaultText>
    </View>
  </View>
);

/**
 * Looked up by the server's exact wording, capital included. The undefined in the type makes the
 * reader provide for other words, for which Health falls back to blue.
 */
const HEALTH: Record<string, string | undefined> = {
  Poor: PALETTE.red[600],
  Fair: PALETTE.orange[700],
  Good: PALETTE.green[700],
};

/**
 * status is split off for the heading, and an empty one reads "N/A". The counts use ??, so 0
 * requests show as 0 and only a missing count becomes "N/A". The rates behave alike: 0 gives "0%",
 * undefined gives "N/A".
 */
const Health = ({ status, ...figures }: AccountHealth) => (
  <Card style={styles.health}>
    <BoldText size={17} color={HEALTH[status] ?? COLORS.blueDark} accessibilityRole="header">
      {`Account Health: ${status || 'N/A'}`}
    </BoldText>
    <View style={styles.grid}>
      <Figure label="Renewal Rate" value={percent(figures.renewal_rate)} />
      <Figure label="Switch Rate" value={percent(figures.switch_rate)} />
      <Figure label="Requests processed" value={figures.requests_processed ?? 'N/A'} />
      <Figure label="Requests received in premium" value={figures.requests_received ?? 'N/A'} />
    </View>
  </Card>
);

/** Of no requests there is no rate yet. */
const percent = (rate?: number) => (rate === undefined ? 'N/A' : `${rate}%`);

/**
 * accessible makes a screen reader read value and label as one piece, rather than a number without
 * its meaning.
 */
const Figure = ({ label, value }: { label: string; value: string | number }) => (
  <View accessible style={styles.figure}>
    <BoldText size={18}>{value}</BoldText>
    <DefaultText size={12} color={PALETTE.gray[600]}>
      {label}
    </DefaultText>
  </View>
);

/**
 * Two figures of 40% fit in a line and a third would need 120%, so it wraps; flexGrow then
 * stretches each pair over the full width. The four figures make two lines.
 */
const styles = StyleSheet.create({
  content: { gap: SPACE.lg, padding: SPACE.lg },
  texts: { flex: 1 },
  active: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.md,
    padding: SPACE.lg,
    borderRadius: RADIUS.lg,
    backgroundColor: PALETTE.green[100],
  },
  health: { gap: SPACE.md },
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: SPACE.sm },
  figure: {
    flexGrow: 1,
    // Two in a line.
    flexBasis: '40%',
    padding: SPACE.md,
    borderRadius: RADIUS.md,
    backgroundColor: COLORS.screenBg,
  },
});
