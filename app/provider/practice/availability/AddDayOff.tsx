/*
 * Collects a day, a time range and a yearly repeat, and sends them through `takeOff`. The range
 * alone tells the server how much of the day is meant; the Full Day tick is not sent but sets the
 * range to midnight to midnight and holds it there. When the server has accepted, a message is
 * shown and the dialog closes.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { today } from '../../../core/dates/day';
import { timezone } from '../../../core/dates/zones';
import { DateTimePicker } from '../../../ui/dates/DateTimePicker';
import { pickDay } from '../../../ui/dates/pickDay';
import { showSnackbar } from '../../../ui/snackbar';
import { Tick } from '../../../ui/Tick';
import { BoldText } from '../../../ui/text';
import { PALETTE, SPACE } from '../../../ui/theme';
import { useChange } from '../../../ui/useChange';
import { useLeave } from '../../../ui/useGoBack';
import { dayOffOn } from './daysOff';
import { FormDialog } from './FormDialog';
import { takeOff } from './lists';
import { TimeRange } from './TimeRange';

/** From midnight to midnight. */
const WHOLE_DAY = { from: '00:00', to: '00:00' };

/** Takes a day off, or some hours of it, on the clocks of the phone. */
export function AddDayOff() {
  const leave = useLeave();
  // `today` is handed over uncalled, so React calls it for the first render and the day then stays
  // as picked.
  const [day, setDay] = useState(today);
  const [range, setRange] = useState(WHOLE_DAY);
  const [isFullDay, setFullDay] = useState(false);
  const [repeat, setRepeat] = useState(false);
  const add = useChange({
    lost: 'Your day off was not added',
    // `dayOffOn` gets the phone's zone along with the day and the clock times, which would not fix
    // a moment without it.
    mutationFn: () => takeOff({ ...dayOffOn(timezone(), day, range.from, range.to), repeat }),
    onSuccess: () => {
      showSnackbar('Successfully added');
      leave();
    },
  });

  // Ticking replaces the range: 10:00 to 12:00 becomes 00:00 to 00:00. Without that, a full day
  // would be sent with the hours picked before.
  const toggleFullDay = () => {
    setFullDay(!isFullDay);
    // `isFullDay` is still the value from before the press, so true means that the tick was just
    // removed. The range then stays at midnight to midnight until it is changed by hand.
    if (isFullDay) return;
    setRange(WHOLE_DAY);
    showSnackbar('Time selection is disabled for full day off');
  };

  return (
    <FormDialog
      title="Add Day Off"
      submit={{ label: 'Add Day Off', isBusy: add.isPending, onPress: () => add.mutate() }}
    >
      <View style={styles.field}>
        <BoldText size={13}>Date</BoldText>
        <DateTimePicker
          pickerProps={pickDay({ day, onPick: setDay, earliest: today() })}
          textColor="black"
          borderColor={PALETTE.gray[300]}
        />
      </View>
      <View>
        <Tick
          label="Repeat every year"
          isTicked={repeat}
          onPress={() => setRepeat((isOn) => !isOn)}
        />
        <Tick label="Full Day" isTicked={isFullDay} onPress={toggleFullDay} />
      </View>
      <View style={[styles.field, isFullDay && styles.off]} aria-disabled={isFullDay}>
        <BoldText size={13}>Time Range</BoldText>
        {/* A keyboard and a screen reader still reach the fields of a full day. */}
        <TimeRange range={range} onChange={(next) => !isFullDay && setRange(next)} />
      </View>
    </FormDialog>
  );
}

/**
 * `off` dims the fields and stops touches; changes that arrive by other ways are dropped in
 * `onChange`.
 */
const styles = StyleSheet.create({
  field: { gap: SPACE.xs },
  off: { opacity: 0.4, pointerEvents: 'none' },
});
