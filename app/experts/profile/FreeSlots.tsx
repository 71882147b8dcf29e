/*
 * Reads an expert's free hours for a chosen day and zone and shows them as a list that can't be
 * pressed. The hook owns the zone, the day and the query, and its whole result is passed to
 * FreeSlots as props, so the caller can start loading before the section is rendered. Changing the
 * zone or the day changes the query key, which leads to another request.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { useNavigation } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { dateToTimeStr } from '../../core/dates/dates';
import { today } from '../../core/dates/day';
import { inZone, momentIn, timezone } from '../../core/dates/zones';
import { messageOf } from '../../core/http/errors';
import { DatePicker } from '../../ui/dates/DatePicker';
import { ZoneSelect } from '../../ui/dates/ZoneSelect';
import { NotLoaded, RetryLine, useFreshQuery } from '../../ui/Loaded';
import { Skeleton, Skeletons } from '../../ui/Skeleton';
import { showFailure } from '../../ui/snackbar';
import { BoldText } from '../../ui/text';
import { COLORS, PALETTE, RADIUS, SHADOW, SPACE } from '../../ui/theme';
import { fetchSlotsAsGuest, profileKeys } from './api';
import { CollapsibleSection } from './CollapsibleSection';

/** The hours load beside the profile: neither waits for the other. */
export function useFreeSlots(providerId: number, serviceId: number) {
  const [zone, setZone] = useState(timezone);
  const [day, setDay] = useState(today);
  // The zone belongs in the key because the same calendar day covers other moments elsewhere. Each
  // pair of day and zone is cached on its own.
  const slots = useQuery({
    queryKey: profileKeys.slots(providerId, serviceId, day, zone),
    // The server is asked with a moment, so the day is first placed in the chosen zone. With retry
    // off, a failure is shown at once instead of after the repeats that React Query makes by
    // default.
    queryFn: () => fetchSlotsAsGuest(providerId, serviceId, momentIn(zone, day).toISOString()),
    retry: false,
  });
  useFreshQuery(slots);
  const { error } = slots;
  const navigation = useNavigation();
  // Runs when the error changes, so rendering again with the same error does not repeat the
  // message.
  useEffect(() => {
    // They are read again also while another screen is on show, whose user it would puzzle.
    if (error && navigation.isFocused()) showFailure(messageOf(error));
  }, [error, navigation]);
  return { zone, setZone, day, setDay, slots };
}

/** When the expert is free on a day, to look at. It is booked elsewhere. */
export function FreeSlots({ zone, setZone, day, setDay, slots }: ReturnType<typeof useFreeSlots>) {
  // Data is looked at before the error: if a later read fails, the hours already loaded stay on
  // show and the message of the hook tells of the failure. An empty list counts as data and leads
  // to the text about no slots, not to the retry line.
  return (
    <CollapsibleSection
      title="Timings"
      icon={<Ionicons name="time-outline" size={16} color="white" />}
    >
      <ZoneSelect value={zone} onChange={setZone} />
      <DatePicker value={day} onChange={setDay} />
      {slots.data ? (
        <Times times={slots.data.map((moment) => dateToTimeStr(inZone(zone, moment)))} />
      ) : (
        <NotLoaded
          query={slots}
          waiting={<SlotsSkeleton />}
          // Must not read like an expert without free times.
          failed={(failure, retry) => <RetryLine error={failure} retry={retry} />}
        />
      )}
    </CollapsibleSection>
  );
}

/**
 * The times arrive as finished texts in the chosen zone. Where clocks go back at night, two
 * different moments can give the same text, so the text can't serve as key.
 */
const Times = ({ times }: { times: string[] }) => (
  <View style={styles.slots}>
    <BoldText
      size={15}
      color={times.length > 0 ? 'black' : PALETTE.gray[500]}
      style={styles.centred}
    >
      {times.length > 0 ? 'Available Slots' : 'No available slots on this date.'}
    </BoldText>
    <View style={styles.cells}>
      {times.map((time, i) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a night may have the same time twice
        <View key={i} style={styles.cell}>
          <BoldText size={16} color={COLORS.blueDark}>
            {time}
          </BoldText>
        </View>
      ))}
    </View>
  </View>
);

/**
 * Uses the same slots, cells and cell styles as the loaded list, so that little moves when the
 * hours arrive.
 */
const SlotsSkeleton = () => (
  <Skeletons style={styles.slots}>
    <Skeleton style={styles.titleBone} />
    <View style={styles.cells}>
      {[1, 2, 3].map((cell) => (
        <View key={cell} style={styles.cell}>
          <Skeleton style={styles.timeBone} />
        </View>
      ))}
    </View>
  </Skeletons>
);

/**
 * Three cells of 30% fill 90% of a row, and the two gaps must fit in the rest, or the third cell
 * wraps.
 */
const styles = StyleSheet.create({
  slots: { gap: SPACE.md },
  centred: { textAlign: 'center' },
  cells: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: SPACE.sm },
  cell: {
    width: '30%',
    minHeight: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: RADIUS.md,
    backgroundColor: 'white',
    ...SHADOW.card,
  },
  titleBone: { width: '40%', height: 21, alignSelf: 'center' },
  timeBone: { width: 70, height: 22 },
});
