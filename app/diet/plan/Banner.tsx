/*
 * Draws one of two promotional cards, with two lines of text on the left and a picture on the
 * right that rises above the card's edge. The number chooses the colours, the texts, the bundled
 * picture and the address of the server's picture.
 */
import { memo } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { api } from '../../core/config/servers';
import { ServerPicture } from '../../ui/ServerPicture';
import { BoldText } from '../../ui/text';
import { COLORS, FILL, PALETTE, RADIUS, SPACE } from '../../ui/theme';

/** So far the pictures stand out above their card. */
const RISE = 16;
/**
 * With the rise of 16 this makes a BANNER_HEIGHT of 165. The carousel gives its pages that height
 * and sets the card at the bottom, which leaves the room above for the picture.
 */
const CARD = 149;
export const BANNER_HEIGHT = RISE + CARD;

/**
 * The keys also go into the server's file names. The bundled images need literal paths, because
 * Metro resolves require when it bundles.
 */
const BANNERS = {
  1: {
    color: PALETTE.teal[700],
    texts: ['We Will Select', 'Diet Plan For You'],
    own: require('../../images/diet/banner1.png'),
    place: { maxWidth: 195, height: 176, top: -RISE, right: 15 },
  },
  2: {
    color: COLORS.blueDark,
    texts: ["Let's Achieve Your", 'Diet Together'],
    own: require('../../images/diet/banner2.png'),
    place: { maxWidth: 190, height: 156, top: -RISE, right: 10 },
  },
} as const;

/**
 * The carousel renders again with each new page; memo spares the banners whose number has stayed
 * the same.
 */
export const Banner = memo(({ bannerNumber }: { bannerNumber: 1 | 2 }) => {
  const { color, texts, own, place } = BANNERS[bannerNumber];
  return (
    <View style={[styles.card, { backgroundColor: color }]}>
      <Image source={require('../../images/diet/pattern.png')} style={styles.pattern} />
      <ServerPicture
        uri={`${api}/static/images/banner${bannerNumber}.png`}
        own={own}
        fit="contain"
        style={[styles.picture, place]}
      />
      <View style={styles.texts}>
        <BoldText size={14} color="white" maxFontSizeMultiplier={1.2}>
          {texts[0]}
        </BoldText>
        <BoldText size={19} color="white" maxFontSizeMultiplier={1.2}>
          {texts[1]}
        </BoldText>
      </View>
    </View>
  );
});

/**
 * The card must not clip, or the rising part of the picture would be cut; so the pattern rounds
 * its own corners.
 */
const styles = StyleSheet.create({
  card: { width: '100%', height: CARD, borderRadius: RADIUS.lg },
  pattern: { ...FILL, width: '100%', height: '100%', borderRadius: RADIUS.lg, opacity: 0.8 },
  picture: { position: 'absolute', width: '48%' },
  texts: { flex: 1, width: '48%', justifyContent: 'center', paddingLeft: SPACE.lg },
});
