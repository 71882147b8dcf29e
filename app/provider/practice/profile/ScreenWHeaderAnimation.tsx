/*
 * Lays a scrolling page under a head that is positioned over it, and shrinks that head as the page
 * moves. The scroll handler writes one shared value, offset, and the animated styles of the large
 * name, the ground, the portrait and the small name all read it. Scrolling therefore moves them
 * together without rendering React again. The styles rest on the same few sizes, so a changed size
 * has to stay in step with the paddings and the bar height derived from it.
 */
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
import { COLORS } from '../../../core/config/constants/colors';
import { Portrait } from '../../../ui/Portrait';
import { ToolButton } from '../../../ui/ToolButton';
import { BoldText, DefaultText } from '../../../ui/text';
import { SPACE, TOUCH } from '../../../ui/theme';
import { useGoBack } from '../../../ui/useGoBack';

interface Props {
  picture?: string | null;
  name?: string;
  title?: string;
  /** At the right of the head. */
  aside?: ReactNode;
  children: ReactNode;
}

/**
 * The portrait is laid out at the large size and only scaled down, to 45 / 100 = 0.45 at the end.
 */
const PICTURE = { large: 100, small: 45 };
const ABOVE = { large: 30, small: 5 };
/**
 * 30 + 100 = 130, the height of the full head. The content's top padding is built on it, since the
 * head lies over the scroll view and would otherwise cover the large name.
 */
const LARGE = ABOVE.large + PICTURE.large;
/**
 * 5 + 45 + 5 = 55, the height of the bar that remains. The empty head has it too.
 */
const SMALL = ABOVE.small + PICTURE.small + ABOVE.small;
/** How far to scroll until the head is small. */
const WAY = 99;

/** A page about a person. While it scrolls, picture and name move into a small bar at its top. */
export function ScreenWHeaderAnimation({ picture, name, title, aside, children }: Props) {
  const offset = useSharedValue(0);
  const onScroll = useAnimatedScrollHandler(({ contentOffset }) => {
    // A negative offset counts as the top of the page.
    offset.set(Math.max(0, contentOffset.y));
  });
  // The large name is gone after 30 points of scrolling, while the small one is still faint: it
  // reaches full opacity at 80.
  const fading = useAnimatedStyle(() => ({
    opacity: interpolate(offset.get(), [0, 30], [1, 0], 'clamp'),
  }));
  return (
    <View style={styles.page}>
      <Animated.ScrollView
        onScroll={onScroll}
        scrollEventThrottle={16}
        bounces={false}
        overScrollMode="never"
        contentContainerStyle={styles.content}
      >
        <Animated.View style={[styles.names, fading]}>
          <BoldText size={20} accessibilityRole="header" style={styles.centred}>
            {name}
          </BoldText>
          {title ? (
            <DefaultText size={14} color={COLORS.textColorMid} style={styles.centred}>
              {title}
            </DefaultText>
          ) : null}
        </Animated.View>
        {children}
      </Animated.ScrollView>
      <Head offset={offset} picture={picture} name={name} aside={aside} />
    </View>
  );
}

const BackArrow = () => {
  const goBack = useGoBack();
  return (
    <ToolButton label="Back" onPress={goBack}>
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

/**
 * Paint order follows the order of the children: the ground hides the content that scrolls by, the
 * portrait lies on it, and the back button comes after both.
 */
function Head({
  offset,
  picture,
  name,
  aside,
}: Pick<Props, 'picture' | 'name' | 'aside'> & { offset: SharedValue<number> }) {
  const { width } = useWindowDimensions();
  // The free space at one side of the centred large picture. On a width of 390 that is 145 less
  // the gap, so a wide aside cannot run into the picture.
  const besidePicture = (width - PICTURE.large) / 2 - SPACE.sm;
  // The ground keeps its height of 130 and slides up by 75, which leaves its lower edge at 55,
  // level with the small bar.
  const ground = useAnimatedStyle(() => ({
    transform: [{ translateY: interpolate(offset.get(), [0, WAY], [0, SMALL - LARGE], 'clamp') }],
  }));
  const portrait = useAnimatedStyle(() => {
    const between = (from: number, to: number) =>
      interpolate(offset.get(), [0, WAY], [from, to], 'clamp');
    // The scale has to come last: put first, it would shrink the two translations as well. With
    // the origin at the top left, the translations give the corner of the picture at any size. On
    // a width of 390 it goes from (145, 30) to (TOUCH, 5).
    return {
      transform: [
        { translateX: between((width - PICTURE.large) / 2, TOUCH) },
        { translateY: between(ABOVE.large, ABOVE.small) },
        { scale: between(1, PICTURE.small / PICTURE.large) },
      ],
    };
  });
  // Stays beside the picture while that moves.
  const start = (width + PICTURE.large) / 2 - TOUCH - PICTURE.small;
  // The padding of smallName leaves room for the small picture, and start adds the rest of the way
  // to the large one's right edge. Both edges move linearly over the same distance, so the gap
  // between them stays equal as long as the back button is TOUCH wide.
  const smallName = useAnimatedStyle(() => ({
    opacity: interpolate(offset.get(), [0, 80], [0, 1], 'clamp'),
    transform: [{ translateX: interpolate(offset.get(), [0, WAY], [start, 0], 'clamp') }],
  }));
  return (
    <View style={[styles.bar, styles.head]}>
      <Animated.View style={[styles.ground, ground]} />
      <Animated.View style={[styles.portrait, portrait]}>
        <Portrait uri={picture} size={PICTURE.large} />
      </Animated.View>
      <BackArrow />
      {/* The large name says the same to a screen reader. */}
      <View aria-hidden style={styles.window}>
        <Animated.View style={[styles.smallName, smallName]}>
          <BoldText size={15} numberOfLines={1}>
            {name}
          </BoldText>
        </Animated.View>
      </View>
      <View style={[styles.aside, { width: besidePicture }]}>{aside}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: {
    gap: SPACE.md,
    paddingTop: LARGE + SPACE.sm,
    paddingHorizontal: SPACE.lg,
    paddingBottom: SPACE.xl,
  },
  names: { alignItems: 'center', marginBottom: SPACE.xs },
  centred: { textAlign: 'center' },
  bar: { height: SMALL, flexDirection: 'row', alignItems: 'center' },
  // What scrolls beneath it can be touched as soon as it is seen.
  head: { position: 'absolute', top: 0, left: 0, right: 0, pointerEvents: 'box-none' },
  ground: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    height: LARGE,
    backgroundColor: COLORS.screenBg,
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
