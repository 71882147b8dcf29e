/*
 * Draws one pressable tile, a small picture beside a white bold label on a coloured ground, and
 * leaves what a press does to the caller's `onPress`. An empty `lang` counts as missing, because
 * `||` falls back to `text` for it too.
 */
import { Image, type ImageSourcePropType, StyleSheet } from 'react-native';
import { Press } from '../../ui/Press';
import { BoldText } from '../../ui/text';
import { RADIUS, SPACE, type TextColor } from '../../ui/theme';

interface Props {
  color: TextColor;
  image: ImageSourcePropType;
  text: string;
  /** Takes the place of `text`. */
  lang?: string;
  onPress: () => void;
}

/** A coloured tile that leads to recordings. */
export const MindFulTile = ({ color, image, text, lang, onPress }: Props) => (
  <Press onPress={onPress} style={[styles.tile, { backgroundColor: color }]}>
    <Image source={image} resizeMode="contain" style={styles.image} />
    <BoldText size={14} color="white" style={styles.text}>
      {lang || text}
    </BoldText>
  </Press>
);

/**
 * Two tiles of 49% fit on one row and leave 2% as the gutter; at 50% they would touch. The text
 * may shrink, so a long label wraps beside the 40 by 40 picture.
 */
const styles = StyleSheet.create({
  tile: {
    width: '49%',
    minHeight: 60,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: SPACE.sm,
    padding: SPACE.xs,
    borderRadius: RADIUS.md,
  },
  image: { width: 40, height: 40 },
  text: { flexShrink: 1 },
});
