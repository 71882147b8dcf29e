/*
 * Draws the rows of a session list and the legend that explains their signs. Both take icon,
 * colour and label from one table keyed by session state, so a change there shows in rows and
 * legend alike. A row shows the other side of the session, the client in the provider edition and
 * the provider otherwise, and a press opens that session by its id and type.
 */
import Feather from '@expo/vector-icons/Feather';
import { useNavigation } from '@react-navigation/native';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { isProviderEdition } from '../../core/config/editions';
import { Press } from '../../ui/Press';
import { DefaultText } from '../../ui/text';
import { PALETTE } from '../../ui/theme';
import type { SessionRow, SessionState } from '../records';
import { SessionCard, type Sign } from './SessionCard';

/**
 * Partial, because a state may come without a sign: the card then gets undefined, just as a row
 * with an empty state passes no sign on. Pending and expired share the clock, so colour and label
 * must keep them apart.
 */
const SIGNS: Partial<Record<NonNullable<SessionState>, Sign>> = {
  valid: { icon: 'check-circle', color: PALETTE.green[600], label: 'Valid' },
  invalid: { icon: 'x-circle', color: PALETTE.gray[500], label: 'Invalid' },
  disputed: { icon: 'alert-circle', color: PALETTE.red[600], label: 'Dispute' },
  pending: { icon: 'clock', color: PALETTE.orange[500], label: 'Pending' },
  expired: { icon: 'clock', color: PALETTE.gray[500], label: 'Expired' },
  active: { icon: 'activity', color: PALETTE.yellow[500], label: 'Active' },
};

/** One session of a list. */
export const SessionListItem = memo(function SessionListItem({ session }: { session: SessionRow }) {
  const navigation = useNavigation();
  const { id, type, state } = session;
  return (
    <Press onPress={() => navigation.navigate('SessionView', { session_id: id, type })}>
      <SessionCard
        participant={isProviderEdition ? session.User : session.Provider}
        service={session.Service}
        type={type}
        time={session.time}
        duration={session.duration}
        sign={state && SIGNS[state]}
      />
    </Press>
  );
});

/**
 * The legend follows this order. 'active' has a sign for the cards but is not explained here.
 */
const EXPLAINED = ['valid', 'invalid', 'disputed', 'pending', 'expired'] as const;

/** What the signs at the ends of the cards mean. */
export const Legend = () => (
  <View style={styles.legend}>
    {EXPLAINED.map((state) => {
      const sign = SIGNS[state];
      return sign ? (
        <View key={state} style={styles.meaning}>
          <Feather name={sign.icon} size={20} color={sign.color} />
          <DefaultText size={11}>{sign.label}</DefaultText>
        </View>
      ) : null;
    })}
  </View>
);

const styles = StyleSheet.create({
  legend: { flexDirection: 'row', justifyContent: 'space-between' },
  // One above the other, so that five of them fit side by side on the smallest phones.
  meaning: { alignItems: 'center', gap: 2 },
});
