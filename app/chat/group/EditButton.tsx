import MaterialIcons from '@expo/vector-icons/MaterialIcons';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { COLORS } from '../../core/config/constants/colors';
import { ToolButton } from '../../ui/ToolButton';

/** The pencil beside what an admin may change. */
export const EditButton = (props: {
  label: string;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
}) => (
  <ToolButton label={props.label} onPress={props.onPress} style={props.style}>
    <View style={styles.disc}>
      <MaterialIcons name="edit" size={16} color="white" />
    </View>
  </ToolButton>
);

const styles = StyleSheet.create({
  disc: {
    width: 30,
    height: 30,
    borderRadius: 15,
    borderWidth: 2,
    borderColor: 'white',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: COLORS.blueDark,
  },
});
