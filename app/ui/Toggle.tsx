import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, Switch, View, type ViewStyle } from 'react-native';
import { Press } from './Press';
import { BoldText, Small } from './text';
import { COLORS, PALETTE, SPACE, TOUCH } from './theme';

interface Props {
  /** What it turns on and off. */
  label: string;
  value: boolean;
  disabled?: boolean;
  onChange: (isOn: boolean) => void;
}

/** A switch behind the words that it belongs to: a tap on them switches as well. */
export const Toggle = ({
  label,
  onChange,
  style,
  children,
  ...rest
}: Props & { style?: StyleProp<ViewStyle>; children: ReactNode }) => (
  <View style={[styles.row, style]}>
    <Press
      // A screen reader reads the words, and finds one control: the switch.
      accessible={false}
      accessibilityRole="none"
      tabIndex={-1}
      onPress={rest.disabled ? undefined : () => onChange(!rest.value)}
      style={styles.words}
    >
      {children}
    </Press>
    <Switch
      {...rest}
      accessibilityLabel={label}
      onValueChange={onChange}
      trackColor={{ true: COLORS.blueLight, false: PALETTE.gray[300] }}
      thumbColor="white"
      {...inBrowser}
    />
  </View>
);

// The browser's switch has a second colour for "on", which React Native's types do not know.
const inBrowser = { activeThumbColor: 'white' };

/** A switch at the end of the words that say what it does. */
export const SwitchRow = ({ note, ...toggle }: Props & { note?: string }) => (
  <Toggle {...toggle}>
    <BoldText size={15} color={COLORS.textColorDark}>
      {toggle.label}
    </BoldText>
    {note && (
      <Small poppins color={PALETTE.gray[600]}>
        {note}
      </Small>
    )}
  </Toggle>
);

const styles = StyleSheet.create({
  row: { minHeight: TOUCH, flexDirection: 'row', alignItems: 'center', gap: SPACE.md },
  words: { flexGrow: 1, flexShrink: 1, alignSelf: 'stretch', justifyContent: 'center' },
});
