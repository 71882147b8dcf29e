/*
 * Draws a pressable card that offers a plan, with a round frame beside the text in which pictures
 * take turns. `PlanCard` fits text and frame to the window's width and takes no presses while
 * `isloading`. `Slides` counts turns on a timer, and each turn mounts its picture anew, which
 * starts the fade again.
 */
import { useEffect, useState } from 'react';
import { Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import Animated, { type CSSAnimationProperties } from 'react-native-reanimated';
import { Picture } from '../../core/platform/picture';
import { BackDropLoader } from '../../ui/loaders';
import { BoldText, DefaultText } from '../../ui/text';
import { COLORS, FILL, PALETTE, RADIUS, SHADOW, SPACE } from '../../ui/theme';

interface Props {
  head: string;
  sub?: string;
  /** Shown in turn. */
  images?: string[];
  onClick: () => void;
  isloading?: boolean;
}

/** Beside the picture larger words would break. */
const LARGEST_TEXT = 1.5;
/** Narrower phones have room for long words only beside a smaller picture. */
const ROOMY = 350;

/** Offers a plan. */
export function PlanCard({ head, sub, images, onClick, isloading = false }: Props) {
  // Read from the window in each render, so it follows a rotation. At 350 the frame is 96 wide and
  // the head 18; at 349 they are 68 and 15.
  const isRoomy = useWindowDimensions().width >= ROOMY;
  const side = isRoomy ? 96 : 68;
  return (
    <Pressable
      accessibilityRole="button"
      aria-busy={isloading}
      aria-disabled={isloading}
      disabled={isloading}
      onPress={onClick}
      style={styles.card}
    >
      <View style={styles.arc} />
      <View style={styles.texts}>
        <BoldText
          size={isRoomy ? 18 : 15}
          maxFontSizeMultiplier={LARGEST_TEXT}
          color={COLORS.textColorDark}
          style={styles.head}
        >
          {head}
        </BoldText>
        {sub ? (
          <DefaultText
            size={12}
            maxFontSizeMultiplier={LARGEST_TEXT}
            color={PALETTE.gray[500]}
            style={isRoomy && styles.sub}
          >
            {sub}
          </DefaultText>
        ) : null}
      </View>
      {images && (
        <View style={[styles.frame, { width: side, height: side, borderRadius: side / 2 }]}>
          <Slides images={images} />
        </View>
      )}
      {isloading && <BackDropLoader />}
    </Pressable>
  );
}

/**
 * The timer and the fade share this length and so keep in step. A picture starts to appear after
 * 90 ms, is fully visible from 510 to 2580 ms, and is gone at 3000.
 */
const TURN_MS = 3000;

/** Each picture comes and goes within its turn. */
const comingAndGoing: CSSAnimationProperties = {
  animationName: { '0%, 3%, 100%': { opacity: 0 }, '17%, 86%': { opacity: 1 } },
  animationDuration: TURN_MS,
  animationFillMode: 'both',
};

function Slides({ images }: { images: string[] }) {
  const [turn, setTurn] = useState(0);
  // The effect depends on this and not on the array. A caller that passes a new array in each
  // render would otherwise restart the timer before it fires.
  const hasPictures = images.length > 0;
  useEffect(() => {
    if (!hasPictures) return;
    // The update is a function because the effect keeps the `turn` of the render that started it.
    // The count is not wrapped here but where a picture is picked: of three images, turn 4 shows
    // index 1.
    const timer = setInterval(() => setTurn((last) => last + 1), TURN_MS);
    return () => clearInterval(timer);
  }, [hasPictures]);
  // Without the new key the view would stay mounted and its animation would play once only. An
  // empty list gives the index NaN, and so no source.
  return (
    <Animated.View key={turn} style={[FILL, comingAndGoing]}>
      <Picture source={images[turn % images.length]} style={styles.picture} />
    </Animated.View>
  );
}

/**
 * The arc starts at -250% and half of its width is 300%, so its centre lies at 50%, the middle of
 * the card. Its top reaches 18 above the lower edge, and the card's `overflow` cuts off the rest.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.md,
    minHeight: 130,
    padding: SPACE.lg,
    paddingBottom: SPACE.xl,
    borderRadius: RADIUS.lg,
    backgroundColor: 'white',
    overflow: 'hidden',
    ...SHADOW.card,
  },
  // Only the top of a large circle shows.
  arc: {
    position: 'absolute',
    left: '-250%',
    width: '600%',
    aspectRatio: 1,
    top: '100%',
    marginTop: -18,
    borderRadius: 9999,
    backgroundColor: COLORS.blueLight,
  },
  texts: { flex: 1, gap: SPACE.xs },
  head: { lineHeight: 24 },
  sub: { maxWidth: '70%' },
  frame: {
    borderWidth: 3,
    borderColor: COLORS.blueLight,
    backgroundColor: PALETTE.sky[50],
    overflow: 'hidden',
  },
  picture: { width: '100%', height: '100%' },
});
