import Ionicons from '@expo/vector-icons/Ionicons';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { openCamera, openGallery, type PickedFile } from './filePickers';
import { Press } from './Press';
import { Small } from './text';
import { SPACE } from './theme';

/** Where the user takes a picture from. */
export const pictureSources = [
  { icon: 'camera', label: 'Camera', color: '#7a9bca', pick: openCamera },
  {
    icon: 'image',
    label: 'Gallery',
    color: '#c059d2',
    pick: async () => (await openGallery({ selectionLimit: 1 }))?.[0],
  },
] as const;

interface Props {
  /** Gets what opens the camera or the gallery. */
  onChoose: (pick: () => Promise<PickedFile | undefined>) => void;
  style?: StyleProp<ViewStyle>;
}

/** The sources side by side, each as a round button. */
export const PictureSources = ({ onChoose, style }: Props) => (
  <View style={[styles.row, style]}>
    {pictureSources.map(({ icon, label, color, pick }) => (
      <Press
        key={label}
        accessibilityLabel={label}
        onPress={() => onChoose(pick)}
        style={styles.source}
      >
        <View style={[styles.disc, { backgroundColor: color }]}>
          <Ionicons name={icon} size={26} color="white" />
        </View>
        <Small poppins>{label}</Small>
      </Press>
    ))}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-evenly' },
  source: { alignItems: 'center', gap: SPACE.sm },
  disc: {
    width: 60,
    height: 60,
    borderRadius: 30,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
