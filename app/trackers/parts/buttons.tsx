import MaterialIcons from '@expo/vector-icons/MaterialIcons';
import { StyleSheet, Switch, View } from 'react-native';
import { Press } from '../../ui/Press';
import { ToolButton } from '../../ui/ToolButton';
import { Small } from '../../ui/text';
import { COLORS, PALETTE, SPACE, TOUCH } from '../../ui/theme';

interface EditProps {
  /** What it changes. */
  label: string;
  handleChange: () => void;
  size?: number;
  darkMode?: boolean;
  color?: string;
}

/** A pencil beside what can be changed. */
export const EditButton = ({ label, handleChange, size = 16, darkMode, color }: EditProps) => (
  <ToolButton label={label} onPress={handleChange}>
    <MaterialIcons
      name="edit"
      size={size}
      color={darkMode ? COLORS.lightText : (color ?? 'black')}
    />
  </ToolButton>
);

interface ToggleProps {
  /** Whether the first of the two is chosen. */
  isActive: boolean;
  text1: string;
  text2: string;
  toggleFunc: () => void;
}

/** Two units with a switch between them. */
export const ToggleButton = ({ isActive, text1, text2, toggleFunc }: ToggleProps) => (
  <View accessibilityRole="radiogroup" style={styles.units}>
    <Unit text={text1} isChosen={isActive} onPress={toggleFunc} />
    <Switch
      // The units beside it say all that it could.
      aria-hidden
      importantForAccessibility="no"
      tabIndex={-1}
      value={!isActive}
      onValueChange={toggleFunc}
      trackColor={{ true: TRACK, false: TRACK }}
      thumbColor={isActive ? 'white' : COLORS.lightBg}
      {...inBrowser}
    />
    <Unit text={text2} isChosen={!isActive} onPress={toggleFunc} />
  </View>
);

const TRACK = '#81b0ff';
// The browser's switch has a second colour for "on", which React Native's types do not know.
const inBrowser = { activeThumbColor: COLORS.lightBg };

const Unit = ({
  text,
  isChosen,
  onPress,
}: {
  text: string;
  isChosen: boolean;
  onPress: () => void;
}) => (
  <Press accessibilityRole="radio" aria-checked={isChosen} onPress={onPress} style={styles.unit}>
    <Small poppins color={isChosen ? COLORS.blueDark : PALETTE.gray[500]}>
      {text}
    </Small>
  </Press>
);

const styles = StyleSheet.create({
  units: { flexDirection: 'row', alignItems: 'center', gap: SPACE.sm },
  unit: { minHeight: TOUCH, minWidth: 28, alignItems: 'center', justifyContent: 'center' },
});
