/*
 * Draws one session of a billing list as a pressable row: a portrait with a badge for chat or
 * video, the client's name and time, and the outcome at the right edge. The row hands its whole
 * item on to Cost, which decides from the session's state whether an amount or a red cross
 * appears. Pressing the row passes both id and type to the session screen.
 */
import Feather from '@expo/vector-icons/Feather';
import Ionicons from '@expo/vector-icons/Ionicons';
import { useNavigation } from '@react-navigation/native';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { readableTimeDateString } from '../../../core/dates/dates';
import { Disc } from '../../../ui/Disc';
import { Portrait } from '../../../ui/Portrait';
import { Press } from '../../../ui/Press';
import { BoldText, DefaultText } from '../../../ui/text';
import { COLORS, PALETTE, SPACE } from '../../../ui/theme';
import { useLocalTimes } from '../../../ui/useClock';
import type { BillingSession } from './api';

/** One session of a month; a press leads to all about it. */
export const BillingSessionRow = memo(({ item }: { item: BillingSession }) => {
  // The result goes unused: the hook is called for its effect on this component. memo skips
  // redraws for an unchanged item, but never those that a hook inside asks for.
  useLocalTimes();
  const navigation = useNavigation();
  const { id, type, user_name, img, time } = item;
  return (
    <Press
      isRow
      onPress={() => navigation.navigate('SessionView', { session_id: id, type })}
      style={styles.row}
    >
      <View>
        <Portrait uri={img} size={50} />
        <Disc size={20} style={styles.badge}>
          <Feather name={type === 'video' ? 'video' : 'message-circle'} size={12} color="white" />
        </Disc>
      </View>
      <View style={styles.details}>
        <BoldText size={14} numberOfLines={1}>
          {user_name || 'Client'}
        </BoldText>
        <DefaultText size={12} color={PALETTE.gray[500]}>
          {readableTimeDateString(time)}
        </DefaultText>
      </View>
      <Cost {...item} />
    </Press>
  );
});

/**
 * The state decides first, so a cost on a session that is not "valid" stays hidden behind the
 * cross. Only undefined gives "N / A"; a cost of 0 still reads "+ $0".
 */
const Cost = ({ state, cost }: BillingSession) =>
  state === 'valid' ? (
    <BoldText size={14} color={PALETTE.green[700]}>
      {cost === undefined ? 'N / A' : `+ $${cost}`}
    </BoldText>
  ) : (
    <Ionicons
      name="close-circle"
      size={22}
      color={PALETTE.red[600]}
      accessibilityRole="image"
      accessibilityLabel="Not billed"
    />
  );

/**
 * details takes all the free width, which pushes Cost to the right edge.
 */
const styles = StyleSheet.create({
  row: { minHeight: 65, flexDirection: 'row', alignItems: 'center', gap: SPACE.md },
  badge: {
    position: 'absolute',
    right: -4,
    bottom: -2,
    borderWidth: 1,
    borderColor: 'white',
    backgroundColor: COLORS.blueLight,
  },
  details: { flex: 1 },
});
