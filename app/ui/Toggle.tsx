import { Switch } from 'react-native';
import { COLORS, PALETTE } from '../core/config/constants/colors';

interface Props {
  /** What it turns on and off. */
  label: string;
  value: boolean;
  disabled?: boolean;
  onChange: (isOn: boolean) => void;
}

export const Toggle = ({ label, onChange, ...rest }: Props) => (
  <Switch
    {...rest}
    accessibilityLabel={label}
    onValueChange={onChange}
    trackColor={{ true: COLORS.blueLight, false: PALETTE.gray[300] }}
    thumbColor="white"
    {...inBrowser}
  />
);

// The browser's switch has a second colour for "on", which React Native's types do not know.
const inBrowser = { activeThumbColor: 'white' };
