/*
 * Gives date fields one picker for systems with and without a picker window of their own. With
 * one, the props go straight to `DateTimePickerView`; without, `PickerBox` puts that view in a
 * modal and keeps the changes as a draft. The owner then gets `set` with the draft, or `dismissed`
 * without a date. The box does not hide itself: the owner has to stop drawing it on either event.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  type DateTimePickerProps,
  DateTimePickerView,
  hasOwnWindow,
} from '../../core/platform/dateTimePicker';
import { ModalLayout } from '../ModalLayout';
import { Press } from '../Press';
import { DefaultText } from '../text';
import { COLORS, RADIUS, SPACE, TOUCH } from '../theme';

/** What a date field is given for its picker. */
export type PickerProps = Omit<DateTimePickerProps, 'value' | 'onChange'> & {
  /**
   * May be left out here though the picker needs one; `usePicker` fills in the present moment.
   */
  value?: Date;
  onChange?: DateTimePickerProps['onChange'];
};

/** The system's date-time picker in a window that tells once what was chosen there. */
export function PlatformPicker(props: DateTimePickerProps) {
  return hasOwnWindow ? <DateTimePickerView {...props} /> : <PickerBox {...props} />;
}

function PickerBox({ onChange, ...settings }: DateTimePickerProps) {
  // The draft starts from the value at mount. Below, `value` and `onChange` come after the spread,
  // so that the view shows the draft and changes nothing else.
  const [date, setDate] = useState(settings.value);
  // Serves "Cancel" and the closing of the modal alike. No date goes along, so an owner that
  // checks for one, as `pickDay` does, picks nothing.
  const leave = () => onChange({ type: 'dismissed' });
  return (
    <ModalLayout modalVisible changeVisibility={leave}>
      <View style={styles.box}>
        <DateTimePickerView
          {...settings}
          value={date}
          onChange={(_, next) => next && setDate(next)}
        />
        <View style={styles.footer}>
          <FooterButton label="Cancel" onPress={leave} />
          <FooterButton label="OK" onPress={() => onChange({ type: 'set' }, date)} />
        </View>
      </View>
    </ModalLayout>
  );
}

export const FooterButton = ({ label, onPress }: { label: string; onPress: () => void }) => (
  <Press onPress={onPress} style={styles.button}>
    <DefaultText size={15} color={COLORS.blueDark}>
      {label}
    </DefaultText>
  </Press>
);

const styles = StyleSheet.create({
  box: {
    padding: SPACE.lg,
    paddingBottom: SPACE.sm,
    borderRadius: RADIUS.lg,
    backgroundColor: 'white',
  },
  footer: { flexDirection: 'row', justifyContent: 'flex-end', marginTop: SPACE.sm },
  button: {
    minHeight: TOUCH,
    minWidth: 64,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: SPACE.md,
  },
});
