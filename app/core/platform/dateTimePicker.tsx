import NativePicker, {
  DateTimePickerAndroid,
  type IOSNativeProps,
} from '@react-native-community/datetimepicker';
import { useEffect, useRef } from 'react';
import { Platform } from 'react-native';

export type PickerEvent = { type: 'set' | 'dismissed' };

export interface DateTimePickerProps {
  value: Date;
  mode?: 'date' | 'time' | 'datetime';
  minimumDate?: Date;
  maximumDate?: Date;
  is24Hour?: boolean;
  minuteInterval?: IOSNativeProps['minuteInterval'];
  display?: 'default' | 'spinner';
  /** Without a date when the user left the picker. */
  onChange: (event: PickerEvent, date?: Date) => void;
}

/**
 * The picker opens a window of its own and tells once what the user did there. Otherwise it stands
 * in the app's page and tells each change.
 */
export const hasOwnWindow: boolean = Platform.OS === 'android';

/** The system's picker of dates and times. */
export const DateTimePickerView: (props: DateTimePickerProps) => React.ReactNode = hasOwnWindow
  ? AndroidWindows
  : ({ onChange, display = 'default', ...settings }) => (
      <NativePicker
        {...settings}
        display={display === 'default' && settings.mode !== 'time' ? 'inline' : 'spinner'}
        onValueChange={(_, date) => onChange({ type: 'set' }, date)}
      />
    );

/** Android asks for a day or for a time, never for both, so the second window follows the first. */
function AndroidWindows(props: DateTimePickerProps) {
  const latest = useRef(props);
  useEffect(() => {
    latest.current = props;
  });
  useEffect(() => {
    const { value, mode = 'date', onChange: _, ...settings } = latest.current;
    let open: 'date' | 'time' | undefined;
    const leave = () => {
      // Also told when the window closes because its owner went away.
      if (open) latest.current.onChange({ type: 'dismissed' });
      open = undefined;
    };
    const ask = (what: 'date' | 'time', from: Date, next: (date: Date) => void) => {
      open = what;
      DateTimePickerAndroid.open({
        ...settings,
        mode: what,
        value: from,
        onValueChange: (_event, date) => {
          open = undefined;
          next(date);
        },
        onDismiss: leave,
        // A window that cannot open must not keep its field from trying again.
        onError: leave,
      });
    };
    const finish = (date: Date) => latest.current.onChange({ type: 'set' }, date);
    if (mode === 'datetime') ask('date', value, (day) => ask('time', day, finish));
    else ask(mode, value, finish);
    return () => {
      if (open) void DateTimePickerAndroid.dismiss(open);
      open = undefined;
    };
  }, []);
  return null;
}
