/*
 * Shows one picture from the route's params on a black screen, with a title bar to close the
 * viewer or download the file. The picture's load events drive a small state that picks the
 * spinner, the failure notice or neither. Loading hides the bar, and a press on the picture
 * toggles it. The slide runs on a shared value, while React state records where the bar came to
 * rest.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { Image, Pressable, StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { useParams } from '../../core/navigation/useParams';
import { LightStatusBar } from '../../ui/LightStatusBar';
import { Spinner } from '../../ui/loaders';
import { Screen } from '../../ui/Screen';
import { ToolButton } from '../../ui/ToolButton';
import { DefaultText } from '../../ui/text';
import { COLORS, FILL, SPACE } from '../../ui/theme';
import { useGoBack } from '../../ui/useGoBack';
import { openLink } from '../openLink';

export interface ViewedImage {
  name?: string;
  /** The address of the picture to show. */
  preview?: string;
  /** The address to download it from. */
  download?: string;
}

/**
 * Height of the bar, size of its buttons and distance of its slide in one, so that it leaves the
 * screen exactly.
 */
const BAR = 48;

/** One picture, as large as the screen allows. Its title bar gets out of the way. */
export function ImageViewer() {
  const { attachment } = useParams<'ViewImage'>();
  const { name = '', preview, download } = attachment;
  const navigation = useNavigation();
  const goBack = useGoBack();
  // Without an address no image is mounted and no load event would ever come, so it starts as
  // failed.
  const [picture, setPicture] = useState<'loading' | 'loaded' | 'failed'>(
    preview ? 'loading' : 'failed',
  );
  // Changes only when a slide has finished, and decides which way the next press moves the bar.
  const [isBarHidden, setBarHidden] = useState(false);
  /** 0 while the bar is shown, 1 while it is hidden. */
  const slid = useSharedValue(0);
  // Upwards: at 0.5 the bar stands at -24, at 1 it is at -48, just out of sight.
  const sliding = useAnimatedStyle(() => ({ transform: [{ translateY: slid.value * -BAR }] }));

  const slideBar = (hide: boolean) => {
    // Beneath another screen it stays as it is, so that it is not gone when the viewer shows again.
    if (!navigation.isFocused()) return;
    // The callback runs on the UI thread, so the state setter has to be scheduled on the React
    // Native one. A slide that another one cuts short reports `finished` as false and leaves the
    // state alone.
    slid.value = withTiming(hide ? 1 : 0, { duration: 200 }, (finished) => {
      if (finished) scheduleOnRN(setBarHidden, hide);
    });
  };

  return (
    <Screen style={styles.screen}>
      <LightStatusBar />
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={name || 'Picture'}
        accessibilityHint="Shows or hides the title bar"
        style={styles.fill}
        onPress={() => slideBar(!isBarHidden)}
      >
        {preview ? (
          <Image
            source={{ uri: preview, cache: 'force-cache' }}
            resizeMode="contain"
            style={styles.fill}
            onLoad={() => {
              // After a failure the bar is not moved, so the name and the close button stay at
              // hand.
              setPicture('loaded');
              slideBar(true);
            }}
            onError={() => setPicture('failed')}
          />
        ) : null}
      </Pressable>
      {picture === 'loading' && (
        <View style={[styles.over, styles.veil]}>
          <Spinner size={50} />
        </View>
      )}
      {picture === 'failed' && (
        <View style={styles.over}>
          <Ionicons name="image-outline" size={48} color={COLORS.textColorLight} />
          <DefaultText size={15} color={COLORS.lightText} accessibilityRole="alert">
            The picture could not be loaded
          </DefaultText>
        </View>
      )}
      <Animated.View style={[styles.bar, sliding]}>
        <BarButton icon="close" label="Close" onPress={goBack} />
        <DefaultText size={18} color="white" numberOfLines={1} style={styles.name}>
          {name}
        </DefaultText>
        <BarButton
          icon="download-outline"
          label="Download"
          onPress={() => void openLink(download)}
        />
      </Animated.View>
    </Screen>
  );
}

interface BarButtonProps {
  icon: 'close' | 'download-outline';
  label: string;
  onPress: () => void;
}
const BarButton = ({ icon, ...button }: BarButtonProps) => (
  <ToolButton {...button} style={styles.button}>
    <Ionicons name={icon} size={26} color="white" />
  </ToolButton>
);

/**
 * `over` lets touches through, so a press on the spinner or the failure notice still reaches the
 * picture's area and toggles the bar.
 */
const styles = StyleSheet.create({
  screen: { backgroundColor: 'black', overflow: 'hidden' },
  fill: { flex: 1 },
  over: {
    ...FILL,
    alignItems: 'center',
    justifyContent: 'center',
    gap: SPACE.md,
    pointerEvents: 'none',
  },
  veil: { backgroundColor: 'rgba(255, 255, 255, 0.1)' },
  bar: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    height: BAR,
    flexDirection: 'row',
    alignItems: 'center',
    backgroundColor: `${COLORS.blueDark}E6`,
  },
  name: { flex: 1 },
  button: { width: BAR, height: BAR },
});
