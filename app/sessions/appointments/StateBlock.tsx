/*
 * Draws the lower part of an appointment card: a sentence naming the other side, a coloured pill
 * for the status and, once accepted, a note on the cancelling limit. The status picks text, icon
 * and colour family from STATES, and the app's edition decides whose name is shown.
 */
import MaterialIcons from '@expo/vector-icons/MaterialIcons';
import { StyleSheet, View } from 'react-native';
import { isProviderEdition } from '../../core/config/editions';
import { BoldText, DefaultText } from '../../ui/text';
import { PALETTE, RADIUS, SPACE } from '../../ui/theme';
import type { Appointment } from '../records';

/**
 * Each hue is a whole family of shades: 100 fills the pill, 700 colours its icon and text. "as
 * const" keeps the icon names as literals, so that they fit the name prop of MaterialIcons.
 */
const STATES = {
  pending: { text: 'Awaiting approval', icon: 'pending-actions', hue: PALETTE.orange },
  accepted: { text: 'Confirmed', icon: 'check-circle', hue: PALETTE.blue },
  cancelled: { text: 'Cancelled', icon: 'close', hue: PALETTE.red },
  rejected: { text: 'Rejected', icon: 'close', hue: PALETTE.red },
} as const;

/** With whom it is, and how it stands. Nothing for a state that the app does not know. */
export function StateBlock({ appointment }: { appointment: Appointment }) {
  const { status, User, Provider, Service } = appointment;
  if (!status) return null;
  // Comes after the check for a missing status, since taking fields out of an absent entry would
  // throw. A new status therefore needs its entry in STATES.
  const { text, icon, hue } = STATES[status];
  const service = Service?.display_name;
  // Outside the provider edition the service follows the name in brackets, as in "name (Yoga)".
  // The filter drops whichever part is missing, so no stray space or empty brackets remain. A
  // missing user name stays undefined and becomes empty text in the sentence below.
  const other = isProviderEdition
    ? User?.name
    : [Provider?.name, service && `(${service})`].filter(Boolean).join(' ');
  return (
    <View style={styles.block}>
      <DefaultText size={15} style={styles.centred}>
        {`Appointment with ${other ?? ''}`}
      </DefaultText>
      <View style={[styles.pill, { backgroundColor: hue[100] }]}>
        <MaterialIcons name={icon} size={18} color={hue[700]} />
        <BoldText size={14} color={hue[700]}>
          {text}
        </BoldText>
      </View>
      {status === 'accepted' ? (
        <View style={styles.info}>
          <MaterialIcons name="info" size={18} color={PALETTE.blue[600]} />
          <DefaultText size={12} color={PALETTE.blue[800]} style={styles.infoText}>
            Appointment cannot be canncelled with less than 3 hours remaining.
          </DefaultText>
        </View>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { alignSelf: 'stretch', alignItems: 'center', gap: SPACE.md, marginTop: SPACE.lg },
  centred: { textAlign: 'center' },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.xs,
    paddingHorizontal: SPACE.md,
    paddingVertical: SPACE.xs,
    borderRadius: RADIUS.pill,
  },
  info: {
    alignSelf: 'stretch',
    flexDirection: 'row',
    gap: SPACE.sm,
    padding: SPACE.md,
    borderRadius: RADIUS.md,
    backgroundColor: PALETTE.blue[50],
  },
  infoText: { flex: 1 },
});
