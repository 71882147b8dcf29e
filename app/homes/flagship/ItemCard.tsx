/*
 * Draws one tile as a pressable picture with its name at the bottom and a heart tag in the upper
 * right corner. A press hands the tile to `open`, which chooses between a screen of the app and a
 * web address. The layers are drawn in order: picture, dark shade, then name and tag, so that the
 * white name stays readable on a bright picture.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { StyleSheet, View } from 'react-native';
import { safeParse } from '../../core/flow/json';
import { openAddress } from '../../core/links/openAddress';
import { openFromOutside } from '../../core/navigation/navigationRef';
import type { Tile } from '../../core/store';
import { Press } from '../../ui/Press';
import { BoldText } from '../../ui/text';
import { COLORS, FILL, RADIUS, SHADOW } from '../../ui/theme';
import { ProgressiveImage } from './ProgressiveImage';

/**
 * The screen wins when a tile has both a screen and an address. The parameters arrive as JSON text
 * and are parsed only at the press. `void` marks that nobody waits for the address to open.
 */
function open({ screen_name, screen_params, web_url }: Tile): void {
  if (screen_name) openFromOutside(screen_name, safeParse(screen_params) as object | null);
  // An address that no app takes leads nowhere.
  else void openAddress(web_url);
}

/** A programme: its picture opens its screen or its page. */
export const ItemCard = ({ program, second }: { program: Tile; second: boolean }) => (
  <Press
    accessibilityLabel={program.name}
    onPress={() => open(program)}
    style={[styles.card, { height: second ? 180 : 160 }]}
  >
    <View style={styles.clip}>
      <ProgressiveImage
        thumbnailSource={program.fallback_img}
        source={program.img || program.image}
        style={styles.picture}
      />
      <View style={styles.shade} />
      <BoldText
        size={16}
        // Larger words would break, and the third line is cut.
        maxFontSizeMultiplier={1.3}
        color="white"
        numberOfLines={2}
        style={styles.name}
      >
        {program.name}
      </BoldText>
      <View style={styles.tag}>
        <Ionicons name="heart-circle-outline" size={20} color={COLORS.lightGrey} />
      </View>
    </View>
  </Press>
);

/**
 * The shadow sits on `card` and the clipping on `clip`, because on iOS a view that hides its
 * overflow cuts off its own shadow. The tag reaches 10 past the right edge, where `clip` cuts its
 * round end, so it seems to grow out of the side; its wider right padding makes up for the part
 * that is lost.
 */
const styles = StyleSheet.create({
  card: { width: '95%', marginVertical: 10, borderRadius: RADIUS.md, ...SHADOW.raised },
  clip: { flex: 1, borderRadius: RADIUS.md, overflow: 'hidden' },
  // On a slow network the colour is all that shows for a while.
  picture: { ...FILL, backgroundColor: COLORS.blueDark },
  shade: { ...FILL, backgroundColor: 'rgba(0, 0, 0, 0.5)' },
  name: {
    position: 'absolute',
    left: 10,
    right: 10,
    bottom: 10,
    textShadowColor: 'rgba(0, 0, 0, 0.75)',
    textShadowOffset: { width: 0, height: 1 },
    textShadowRadius: 4,
  },
  tag: {
    position: 'absolute',
    top: 12,
    right: -10,
    paddingVertical: 3,
    paddingLeft: 8,
    paddingRight: 16,
    borderRadius: RADIUS.pill,
    backgroundColor: '#fd4b28',
  },
});
