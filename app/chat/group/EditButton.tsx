/*
 * Draws a pencil on a small disc inside a `ToolButton`, which takes the press and the label.
 * `style` goes to that outer button, so a caller can place the whole, for instance over the corner
 * of a picture.
 */
import MaterialIcons from '@expo/vector-icons/MaterialIcons';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Disc } from '../../ui/Disc';
import { ToolButton } from '../../ui/ToolButton';
import { COLORS } from '../../ui/theme';

/** The pencil beside what an admin may change. */
export const EditButton = (props: {
  label: string;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
}) => (
  <ToolButton label={props.label} onPress={props.onPress} style={props.style}>
    <Disc size={30} color={COLORS.blueDark} style={styles.edge}>
      <MaterialIcons name="edit" size={16} color="white" />
    </Disc>
  </ToolButton>
);

/**
 * The white rim sets the disc off from a picture beneath it.
 */
const styles = StyleSheet.create({
  edge: { borderWidth: 2, borderColor: 'white' },
});
