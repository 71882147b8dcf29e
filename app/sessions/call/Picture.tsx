/*
 * Shows one person's video, with a note over it when sound or picture is off. The video view is
 * keyed by stay and uid: when the user comes back, the key of their own picture goes from `1/0` to
 * `2/0`, say, and a fresh view is mounted instead of one bound to the channel that was left.
 * Without a stay the empty frame remains and keeps its place in the layout.
 */
import Feather from '@expo/vector-icons/Feather';
import Ionicons from '@expo/vector-icons/Ionicons';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { CallVideo } from '../../core/platform/calls/callEngine';
import { DefaultText } from '../../ui/text';
import { BACKDROP, FILL, SPACE } from '../../ui/theme';

interface Props {
  /** In the channel; 0 for the user's own. */
  uid: number;
  /** The stay that it belongs to; without one there is nothing to see. */
  stay: number | undefined;
  /**
   * For the others these two follow the events of the channel, for the user's own picture the
   * switches in the bar.
   */
  audio: boolean;
  video: boolean;
  isSmall?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** One person of a call. */
export const Picture = ({ uid, stay, audio, video, isSmall = false, style }: Props) => (
  <View style={[styles.frame, style]}>
    {stay !== undefined && (
      <>
        <CallVideo key={`${stay}/${uid}`} uid={uid} style={styles.video} />
        {!(audio && video) && <Off audio={audio} video={video} isSmall={isSmall} />}
      </>
    )}
  </View>
);

function Off({ audio, video, isSmall }: Pick<Props, 'audio' | 'video' | 'isSmall'>) {
  const size = isSmall ? 14 : 25;
  // `Picture` shows this only if at least one of the two is off, so with `video` on it must be the
  // sound. Sound on and picture off gives 'Video'; both off gives 'Audio & Video'.
  const what = video ? 'Audio' : audio ? 'Video' : 'Audio & Video';
  return (
    <View style={styles.off}>
      {video ? (
        <Ionicons name="volume-mute-outline" size={size} color="white" />
      ) : (
        <Feather name="video-off" size={size} color="white" />
      )}
      <DefaultText
        size={isSmall ? 10 : 14}
        color="white"
        maxFontSizeMultiplier={isSmall ? 1.2 : undefined}
        style={styles.centred}
      >
        {what} is off
      </DefaultText>
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { overflow: 'hidden' },
  video: { width: '100%', height: '100%' },
  off: {
    ...FILL,
    alignItems: 'center',
    justifyContent: 'center',
    gap: SPACE.xs,
    padding: SPACE.xs,
    backgroundColor: BACKDROP,
  },
  centred: { textAlign: 'center' },
});
