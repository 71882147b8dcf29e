import Ionicons from '@expo/vector-icons/Ionicons';
import type { ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import Animated, {
  interpolate,
  type SharedValue,
  useAnimatedScrollHandler,
  useAnimatedStyle,
  useSharedValue,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { Portrait } from './Portrait';
import { RevealingPage } from './RevealingPage';
import { ToolButton } from './ToolButton';
import { BoldText, DefaultText } from './text';
import { COLORS, COLUMN, PALETTE, SPACE, TOUCH } from './theme';
import { useGoBack } from './useGoBack';

interface Props {
  picture?: string | null;
  name?: string;
  title?: string;
  /** At the right of the head. */
  aside?: ReactNode;
  look?: keyof typeof LOOKS;
  /** The user comes near the end of what is there so far: for a long list at the foot of the page. */
  onNearEnd?: () => void;
  children: ReactNode;
}

const PICTURE = { large: 100, small: 45 };
const ABOVE = 5;
const SMALL = ABOVE + PICTURE.small + ABOVE;
/** The offsets at which the name under the picture has gone, and the one beside it comes. */
const LOOKS = {
  /** Cards on the screen's ground. */
  cards: { ground: COLORS.screenBg, above: 30, gone: 30, comes: [0, 80], size: 15 },
  /** White from edge to edge. */
  bands: { ground: 'white', above: 50, gone: 40, comes: [70, 100], size: 18 },
};
/** How far to scroll until the head is small. */
const WAY = 99;

/** A page about a person. While it scrolls, picture and name move into a small bar at its top. */
export function ScreenWHeaderAnimation({
  picture,
  name,
  title,
  aside,
  look = 'cards',
  onNearEnd,
  children,
}: Props) {
  const { above, gone } = LOOKS[look];
  const offset = useSharedValue(0);
  /** The height whose end has been told of. */
  const told = useSharedValue(0);
  const onScroll = useAnimatedScrollHandler(({ contentOffset, contentSize, layoutMeasurement }) => {
    offset.set(Math.max(0, contentOffset.y));
    const left = contentSize.height - contentOffset.y - layoutMeasurement.height;
    if (!onNearEnd || left > layoutMeasurement.height || told.get() === contentSize.height) return;
    told.set(contentSize.height);
    scheduleOnRN(onNearEnd);
  });
  const fading = useAnimatedStyle(() => ({
    opacity: interpolate(offset.get(), [0, gone], [1, 0], 'clamp'),
  }));
  return (
    <View style={styles.page}>
      <RevealingPage
        bottomOffset={72}
        onScroll={onScroll}
        scrollEventThrottle={16}
        bounces={false}
        overScrollMode="never"
        contentContainerStyle={look === 'cards' ? styles.cards : styles.bands}
      >
        <View
          style={[
            { paddingTop: above + PICTURE.large + SPACE.sm },
            look === 'cards' ? styles.names : styles.whiteNames,
          ]}
        >
          <Animated.View style={fading}>
            <BoldText size={20} accessibilityRole="header" style={styles.centred}>
              {name}
            </BoldText>
            {title ? (
              <DefaultText size={14} color={COLORS.textColorMid} style={styles.centred}>
                {title}
              </DefaultText>
            ) : null}
          </Animated.View>
        </View>
        {children}
      </RevealingPage>
      <Head offset={offset} picture={picture} name={name} aside={aside} look={look} />
    </View>
  );
}

const BackArrow = () => {
  const goBack = useGoBack();
  return (
    <ToolButton label="Back" isFree onPress={goBack}>
      <Ionicons name="arrow-back-sharp" size={24} color="black" />
    </ToolButton>
  );
};

/** Holds the head's place while the person is not known yet. */
export const EmptyHead = () => (
  <View style={styles.bar}>
    <BackArrow />
  </View>
);

function Head({
  offset,
  picture,
  name,
  aside,
  look,
}: Pick<Props, 'picture' | 'name' | 'aside'> & {
  offset: SharedValue<number>;
  look: keyof typeof LOOKS;
}) {
  const { ground: backgroundColor, above, comes, size } = LOOKS[look];
  const large = above + PICTURE.large;
  const { width } = useWindowDimensions();
  // Which is round, and widest further below.
  const besidePicture = (width - PICTURE.large) / 2;
  const ground = useAnimatedStyle(() => ({
    transform: [{ translateY: interpolate(offset.get(), [0, WAY], [0, SMALL - large], 'clamp') }],
  }));
  const portrait = useAnimatedStyle(() => {
    const between = (from: number, to: number) =>
      interpolate(offset.get(), [0, WAY], [from, to], 'clamp');
    return {
      transform: [
        { translateX: between((width - PICTURE.large) / 2, TOUCH) },
        { translateY: between(above, ABOVE) },
        { scale: between(1, PICTURE.small / PICTURE.large) },
      ],
    };
  });
  // Stays beside the picture while that moves.
  const start = (width + PICTURE.large) / 2 - TOUCH - PICTURE.small;
  const smallName = useAnimatedStyle(() => ({
    opacity: interpolate(offset.get(), comes, [0, 1], 'clamp'),
    transform: [{ translateX: interpolate(offset.get(), [0, WAY], [start, 0], 'clamp') }],
  }));
  return (
    <View style={[styles.bar, styles.head]}>
      <Animated.View style={[styles.ground, { height: large, backgroundColor }, ground]} />
      <Animated.View style={[styles.portrait, portrait]}>
        <Portrait uri={picture} size={PICTURE.large} />
      </Animated.View>
      <BackArrow />
      {/* The large name says the same to a screen reader. */}
      <View aria-hidden style={styles.window}>
        <Animated.View style={[styles.smallName, smallName]}>
          <BoldText size={size} numberOfLines={1}>
            {name}
          </BoldText>
        </Animated.View>
      </View>
      {aside && <View style={[styles.aside, { width: besidePicture }]}>{aside}</View>}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  cards: { ...COLUMN, gap: SPACE.md, paddingHorizontal: SPACE.lg, paddingBottom: SPACE.xl },
  bands: { gap: 1, backgroundColor: PALETTE.gray[200] },
  names: { alignItems: 'center', marginBottom: SPACE.xs },
  whiteNames: {
    alignItems: 'center',
    paddingHorizontal: SPACE.lg,
    paddingBottom: SPACE.xl,
    backgroundColor: 'white',
  },
  centred: { textAlign: 'center' },
  bar: { height: SMALL, flexDirection: 'row', alignItems: 'center' },
  // What scrolls beneath it can be touched as soon as it is seen.
  head: { position: 'absolute', top: 0, left: 0, right: 0, pointerEvents: 'box-none' },
  ground: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    pointerEvents: 'none',
  },
  portrait: {
    position: 'absolute',
    top: 0,
    left: 0,
    transformOrigin: 'top left',
    pointerEvents: 'none',
  },
  window: { flex: 1, overflow: 'hidden', pointerEvents: 'none' },
  smallName: { paddingLeft: PICTURE.small + SPACE.sm, paddingRight: SPACE.sm },
  aside: { alignItems: 'flex-end', paddingRight: SPACE.sm },
});
