/*
 * Covers the player with a picture and a hint on how to leave. The whole layer is one button, so a
 * touch anywhere calls onUserInteraction; whether the layer is shown is up to its owner, as it
 * keeps no state.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { Picture } from '../../../core/platform/picture';
import { DefaultText } from '../../../ui/text';
import { FILL, RADIUS, SPACE } from '../../../ui/theme';

interface Props {
  image?: string;
  onUserInteraction: () => void;
}

/** Lies over the whole player while somebody only listens. */
export const MediaScreenSaver = ({ image, onUserInteraction }: Props) => (
  <Pressable accessibilityRole="button" onPress={onUserInteraction} style={styles.layer}>
    <Picture source={image} style={FILL} />
    <View style={styles.hint}>
      <DefaultText size={14} color="white">
        Tap to exit screen saver
      </DefaultText>
    </View>
  </Pressable>
);

/**
 * Black shows wherever the picture is missing or not yet drawn.
 */
const styles = StyleSheet.create({
  layer: { ...FILL, alignItems: 'center', justifyContent: 'center', backgroundColor: 'black' },
  hint: {
    paddingVertical: SPACE.sm,
    paddingHorizontal: SPACE.lg,
    borderRadius: RADIUS.pill,
    backgroundColor: 'rgba(0, 10, 30, 0.55)',
  },
});
