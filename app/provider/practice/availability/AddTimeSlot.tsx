/*
 * Collects a timezone, a time range and some weekdays, and sends them through `addHours` as one
 * request. Days are held as positions in `WEEKDAYS`, the same numbers that are sent, so the order
 * of that list matters. `submit` stands between the button and the request and holds it back while
 * no day is chosen. On success a message is shown and the dialog closes.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { WEEKDAYS } from '../../../core/dates/dates';
import { timezone, timezoneOptions } from '../../../core/dates/zones';
import { Press } from '../../../ui/Press';
import { Select } from '../../../ui/selects/Select';
import { showSnackbar } from '../../../ui/snackbar';
import { BoldText, DefaultText } from '../../../ui/text';
import { COLORS, PALETTE, RADIUS, SPACE, TOUCH } from '../../../ui/theme';
import { useChange } from '../../../ui/useChange';
import { useLeave } from '../../../ui/useGoBack';
import { FormDialog } from './FormDialog';
import { addHours } from './lists';
import { TimeRange } from './TimeRange';

/**
 * The positions themselves: 0 for the first weekday, 1 for the second and so on.
 */
const ALL_DAYS = WEEKDAYS.map((_, day) => day);

/** Opens hours on some days of every week. */
export function AddTimeSlot() {
  const leave = useLeave();
  // Starts as the phone's zone; the user may pick another, and the hours are then meant on its
  // clocks.
  const [zone, setZone] = useState(timezone);
  const [range, setRange] = useState({ from: '09:00', to: '17:00' });
  const [days, setDays] = useState<number[]>([]);
  const save = useChange({
    lost: 'Your hours were not added',
    // The pickers give hours and minutes, and the request wants seconds too: 09:00 is sent as
    // 09:00:00.
    mutationFn: () =>
      addHours({
        startTime: `${range.from}:00`,
        endTime: `${range.to}:00`,
        days,
        timezone: zone,
      }),
    onSuccess: () => {
      showSnackbar('Added successfully');
      leave();
    },
  });

  const submit = () =>
    days.length > 0 ? save.mutate() : showSnackbar('Please select at least one day');
  // Builds a new array, as `setDays` may have been given `ALL_DAYS` itself, which must not be
  // changed. With [2, 4], pressing 4 leaves [2] and pressing 0 gives [2, 4, 0], so days stand in
  // the order they were pressed.
  const toggle = (day: number) =>
    setDays(days.includes(day) ? days.filter((one) => one !== day) : [...days, day]);
  // Comparing lengths is enough because `toggle` never adds a day twice. With three days chosen
  // this chooses all; with all chosen it clears them.
  const toggleAll = () => setDays(days.length === ALL_DAYS.length ? [] : ALL_DAYS);

  return (
    <FormDialog
      title="Add Time Slot"
      submit={{ label: 'Save', isBusy: save.isPending, onPress: submit }}
    >
      {/* Its list is as wide, and some names are long. */}
      <Select
        label="Timezone"
        options={timezoneOptions}
        value={zone}
        onChange={setZone}
        fontSize={14}
      />
      <TimeRange range={range} onChange={setRange} />
      <View>
        <View style={styles.heading}>
          <BoldText size={13}>Days</BoldText>
          <Press onPress={toggleAll} style={styles.all}>
            <BoldText size={13} color={COLORS.blueDark}>
              Select All
            </BoldText>
          </Press>
        </View>
        <View style={styles.days}>
          {WEEKDAYS.map((name, day) => (
            <Day key={name} name={name} isChosen={days.includes(day)} onPress={() => toggle(day)} />
          ))}
        </View>
      </View>
    </FormDialog>
  );
}

/**
 * One weekday as a checkbox. It keeps no state: `isChosen` comes from the form's `days`, and a
 * press goes back to `toggle`.
 */
function Day({
  name,
  isChosen,
  onPress,
}: {
  name: string;
  isChosen: boolean;
  onPress: () => void;
}) {
  // The capital letter is needed, as JSX takes a lower-case name for a built-in element. The limit
  // on font scaling below helps a name fit into a quarter of the row.
  const Text = isChosen ? BoldText : DefaultText;
  return (
    <View style={styles.cell}>
      <Press
        accessibilityRole="checkbox"
        accessibilityLabel={name}
        aria-checked={isChosen}
        onPress={onPress}
        style={[styles.day, isChosen && styles.chosen]}
      >
        <Text size={14} color={isChosen ? 'white' : COLORS.blueDark} maxFontSizeMultiplier={1.3}>
          {name}
        </Text>
      </Press>
    </View>
  );
}

/**
 * Four cells of 25% fill a row. The gaps are padding inside the cells, since margins would add to
 * the width and push the fourth into the next row. The negative margin on `days` offsets that
 * padding at the outer edges, so the boxes line up with the heading.
 */
const styles = StyleSheet.create({
  heading: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  all: { minHeight: TOUCH, justifyContent: 'center' },
  days: { flexDirection: 'row', flexWrap: 'wrap', margin: -SPACE.xs },
  cell: { width: '25%', padding: SPACE.xs },
  day: {
    minHeight: TOUCH,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: PALETTE.gray[300],
    borderRadius: RADIUS.md,
  },
  chosen: { borderColor: COLORS.blueDark, backgroundColor: COLORS.blueDark },
});
