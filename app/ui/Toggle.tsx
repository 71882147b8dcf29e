import { StyleSheet, Switch, View } from 'react-native';
import { BoldText, Small } from './text';
import { COLORS, PALETTE, SPACE, TOUCH } from './theme';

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

/** A switch at the end of the words that say what it does. */
export const SwitchRow = ({ note, ...toggle }: Props & { note?: string }) => (
  <View style={styles.row}>
    <View style={styles.words}>
      <BoldText size={15} color={COLORS.textColorDark}>
        {toggle.label}
      </BoldText>
      {note && (
        <Small poppins color={PALETTE.gray[600]}>
          {note}
        </Small>
      )}
    </View>
    <Toggle {...toggle} />
  </View>
);

const styles = StyleSheet.create({
  row: { minHeight: TOUCH, flexDirection: 'row', alignItems: 'center', gap: SPACE.md },
  words: { flex: 1 },
});
