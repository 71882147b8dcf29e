/*
 * Draws a row of four equal buttons below the profile: three open pages of the web app, and the
 * last hands over to the caller's onDelete. Nothing is fetched or kept here; the first button's
 * icon, colour and text are derived from the verification status on each render.
 */
import Feather from '@expo/vector-icons/Feather';
import Ionicons from '@expo/vector-icons/Ionicons';
import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { open } from '../../../core/navigation/navigationRef';
import { BankIcon } from '../../../icons/glyphs';
import { Press } from '../../../ui/Press';
import { Small } from '../../../ui/text';
import { COLORS, PALETTE, RADIUS, SHADOW, SPACE } from '../../../ui/theme';
import { getVerifiedBranding } from './listing';

interface Props {
  verification?: string;
  /**
   * Runs on the tap itself, with no question asked here, so the caller has to confirm before
   * anything is deleted.
   */
  onDelete: () => void;
}

/**
 * Returns a handler instead of opening at once, so that calling it during render is harmless and
 * the screen opens only on a press.
 */
const webApp = (path: string) => () => void open({ screen: 'WebApp', params: { path } });

/** What an expert does about the profile elsewhere, and the way to its end. */
export function ActionRow({ verification, onDelete }: Props) {
  // The status is undefined when the chosen service has no listing, and the button is drawn then
  // as well.
  const badge = getVerifiedBranding(verification);
  return (
    <View style={styles.row}>
      <Action
        icon={<Ionicons name={badge.icon} size={24} color={badge.color} />}
        label={badge.text}
        onPress={webApp('/verification')}
      />
      <Action
        icon={<BankIcon size={24} />}
        label="Bank & Tax"
        onPress={webApp('/billing?tab=bank-tax')}
      />
      <Action
        icon={<Feather name="user" size={24} color={COLORS.blueDark} />}
        label="Edit Profile"
        onPress={webApp('/onboarding')}
      />
      <Action
        icon={<Feather name="trash-2" size={24} color={PALETTE.red[600]} />}
        label="Delete"
        onPress={onDelete}
      />
    </View>
  );
}

/**
 * The label doubles as the accessibility label. Its growth with the system font stops at 1.3
 * times, since four cells share the width of one row.
 */
const Action = ({
  icon,
  label,
  onPress,
}: {
  icon: ReactElement;
  label: string;
  onPress: () => void;
}) => (
  <Press accessibilityLabel={label} onPress={onPress} style={styles.action}>
    <View style={styles.icon}>{icon}</View>
    <Small poppins size={11} maxFontSizeMultiplier={1.3} style={styles.label}>
      {label}
    </Small>
  </Press>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: SPACE.xs },
  action: {
    flex: 1,
    alignItems: 'center',
    gap: SPACE.xs,
    paddingVertical: SPACE.md,
    paddingHorizontal: 2,
    borderRadius: RADIUS.lg,
    backgroundColor: 'white',
    ...SHADOW.card,
  },
  icon: { height: 28, justifyContent: 'center' },
  label: { textAlign: 'center' },
});
