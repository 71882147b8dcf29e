/*
 * Draws the card of one update, for a session that has started or an appointment that is near.
 * UpdateCard picks the variant by type; each variant works out its sentence and icon and leaves
 * the layout, the portrait and the press to the shared Row. Where a press leads is decided by
 * `targetOf`.
 */
import Entypo from '@expo/vector-icons/Entypo';
import Ionicons from '@expo/vector-icons/Ionicons';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Pressable } from 'react-native-gesture-handler';
import { open } from '../../core/navigation/navigationRef';
import { Portrait } from '../../ui/Portrait';
import { BoldText, DefaultText } from '../../ui/text';
import { COLORS, SPACE } from '../../ui/theme';
import { useClock } from '../../ui/useClock';
import type { UserUpdate } from '../api';
import { minutesUntil, targetOf } from './updates';

/** An update's card; one of a kind that the app does not know has none. */
export function UpdateCard({ item }: { item: UserUpdate }) {
  if (item.type === 'session') return <SessionUpdateCard item={item} />;
  if (item.type === 'appointment') return <AppointmentUpdateCard item={item} />;
  return null;
}

/**
 * `filter(Boolean)` drops a missing session type before joining. "Yoga" gives "Your Yoga Session
 * has started", and no type gives "Your Session has started", without a double space.
 */
const SessionUpdateCard = ({ item }: { item: UserUpdate }) => (
  <Row
    item={item}
    nameSize={16}
    icon={<Entypo name="controller-play" size={30} color={COLORS.blueLight} />}
    text={['Your', item.session_type, 'Session has started'].filter(Boolean).join(' ')}
  />
);

function AppointmentUpdateCard({ item }: { item: UserUpdate }) {
  const { time } = item;
  // Computed through the clock, so that the sentence can follow the time. An update without a time
  // yields undefined and gets the sentence without a number. Only values below 0 count as started:
  // 5 reads "in 5 minutes", -1 reads "has started".
  const minutes = useClock(() => (time ? minutesUntil(time, Date.now()) : undefined));
  return (
    <Row
      item={item}
      nameSize={15}
      icon={<Ionicons name="chatbubbles-outline" size={30} color={COLORS.blueLight} />}
      text={
        minutes === undefined
          ? 'Your appointment is going to start soon'
          : minutes < 0
            ? 'Your appointment has started'
            : `Your appointment is going to start in ${minutes} minutes`
      }
    />
  );
}

interface RowProps {
  item: UserUpdate;
  nameSize: number;
  text: string;
  icon: ReactNode;
}
function Row({ item, nameSize, text, icon }: RowProps) {
  // The provider may be missing. The row then has no name line, the label is the sentence alone,
  // and the portrait gets no address.
  const { provider } = item;
  // Without a target the row is plain information: it is disabled and does not announce itself as
  // a button.
  const target = targetOf(item);
  return (
    // This library's button does not count the end of a swipe as a press.
    <Pressable
      accessibilityRole={target && 'button'}
      accessibilityLabel={provider ? `${provider.name}: ${text}` : text}
      disabled={!target}
      onPress={() => target && open(target)}
      style={styles.row}
    >
      <Portrait uri={provider?.img} size={50} />
      <View style={styles.texts}>
        {provider && (
          <BoldText size={nameSize} numberOfLines={2}>
            {provider.name}
          </BoldText>
        )}
        <DefaultText size={12} color={COLORS.textColorMid}>
          {text}
        </DefaultText>
      </View>
      <View style={styles.icon}>{icon}</View>
    </Pressable>
  );
}

/**
 * The row grows to the full height of the card it stands in, so a press beside the texts counts
 * too. The texts take the width that the portrait and the icon column leave.
 */
const styles = StyleSheet.create({
  row: {
    flexGrow: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.md,
    paddingLeft: SPACE.md,
    paddingVertical: 6,
  },
  texts: { flex: 1 },
  icon: { width: '20%', alignItems: 'center' },
});
