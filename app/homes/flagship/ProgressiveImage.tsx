/*
 * Lays a blurred thumbnail under the full picture and crossfades from one to the other as they
 * load. Two flags, set by the pictures' load events, drive the opacities; until the first of them
 * is set, the frame's own background shows.
 */
import { useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Animated, { type CSSTransitionProperties } from 'react-native-reanimated';
import { Picture } from '../../core/platform/picture';
import { FILL } from '../../ui/theme';

interface Props {
  /** The address of a small picture that fills in, blurred, until the full one has loaded. */
  thumbnailSource?: string;
  source: string;
  style?: StyleProp<ViewStyle>;
  resizeMode?: 'cover' | 'contain';
}

export function ProgressiveImage({ thumbnailSource, source, style, resizeMode = 'cover' }: Props) {
  // On a wide screen the feet go rather than the heads.
  const fit = { contentFit: resizeMode, contentPosition: 'top' } as const;
  // If the full picture loads first, the thumbnail stays hidden, since it shows only while
  // `isLoaded` is false. Otherwise it fades in over 250 ms, then out over 300 ms while the full
  // one fades in.
  const [isLoaded, setLoaded] = useState(false);
  const [isThumbnailLoaded, setThumbnailLoaded] = useState(false);
  // A thumbnail with the same address as the picture would gain nothing. Without one, the picture
  // gets no fading style and so is not held at opacity 0 until it loads.
  const hasThumbnail = Boolean(thumbnailSource) && thumbnailSource !== source;
  return (
    <View style={[styles.frame, style]}>
      {hasThumbnail && (
        <Animated.View style={[FILL, fading(isThumbnailLoaded && !isLoaded, isLoaded ? 300 : 250)]}>
          <Picture
            source={thumbnailSource}
            {...fit}
            blurRadius={2}
            onLoad={() => setThumbnailLoaded(true)}
            style={FILL}
          />
        </Animated.View>
      )}
      <Animated.View style={[FILL, hasThumbnail && fading(isLoaded, 300)]}>
        <Picture source={source} {...fit} onLoad={() => setLoaded(true)} style={FILL} />
      </Animated.View>
    </View>
  );
}

const fading = (
  isShown: boolean,
  transitionDuration: number,
): CSSTransitionProperties & ViewStyle => ({
  opacity: isShown ? 1 : 0,
  transitionProperty: 'opacity',
  transitionDuration,
});

const styles = StyleSheet.create({
  frame: { backgroundColor: '#e1e4e8', overflow: 'hidden' },
});
