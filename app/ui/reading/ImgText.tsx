import type { ImageSourcePropType } from 'react-native';
import { Image, StyleSheet } from 'react-native';
import { Press } from '../Press';
import { DefaultText } from '../text';
import { COLORS, PALETTE, RADIUS, SPACE } from '../theme';

interface Props {
  issue: string;
  /** Takes the place of `issue`. */
  lang?: string;
  img: ImageSourcePropType;
  width: number;
  height: number;
  onPress: () => void;
}

/** A picture with its name beneath. */
export const ImgText = ({ issue, lang, img, width, height, onPress }: Props) => (
  <Press onPress={onPress} style={[styles.tile, { width }]}>
    <Image source={img} style={[styles.picture, { width, height }]} />
    <DefaultText size={13} color={COLORS.textColorMid} style={styles.name}>
      {lang || issue}
    </DefaultText>
  </Press>
);

const styles = StyleSheet.create({
  tile: { alignItems: 'center', gap: SPACE.xs, marginBottom: SPACE.sm + 2 },
  // Keeps its place in sight while the picture loads.
  picture: { borderRadius: RADIUS.md, backgroundColor: PALETTE.slate[200] },
  name: { textAlign: 'center' },
});
