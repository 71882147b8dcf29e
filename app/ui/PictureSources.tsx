import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { openCamera, openGallery, type PickedFile } from '../core/files/filePickers';
import { DiscButton } from './Disc';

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

const LARGE_ICONS = { camera: 'camera-outline', image: 'images-outline' } as const;

interface Props {
  /** Gets what opens the camera or the gallery. */
  onChoose: (pick: () => Promise<PickedFile | undefined>) => void;
  /** For a sheet that holds nothing else. */
  isLarge?: boolean;
  style?: StyleProp<ViewStyle>;
  /** Other ways than a picture, after them. */
  children?: ReactNode;
}

/** The sources side by side, each as a round button. */
export const PictureSources = ({ onChoose, isLarge, style, children }: Props) => (
  <View style={[styles.row, style]}>
    {pictureSources.map(({ pick, ...source }) => (
      <DiscButton
        key={source.label}
        {...source}
        {...(isLarge && { icon: LARGE_ICONS[source.icon], size: 70 })}
        onPress={() => onChoose(pick)}
      />
    ))}
    {children}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-evenly' },
});
