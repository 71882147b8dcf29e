import { useVideoPlayer, type VideoPlayer, VideoView } from 'expo-video';
import { StyleSheet } from 'react-native';

/** Plays one file, sound or film, also while the app is in the background or the phone is locked. */
export type MediaPlayer = Pick<
  VideoPlayer,
  | 'addListener'
  | 'currentTime'
  | 'duration'
  | 'pause'
  | 'play'
  | 'playbackRate'
  | 'playing'
  | 'status'
>;

interface Media {
  address: string;
  /** These stand on the lock screen. */
  title: string;
  artist?: string;
  artwork?: string;
  isFilm: boolean;
}

/** A player for as long as the component is there. Another file needs another component: give it a key. */
export const useMediaPlayer = ({ address, isFilm, ...metadata }: Media): VideoPlayer =>
  useVideoPlayer({ uri: address, metadata }, (player) => {
    player.staysActiveInBackground = true;
    // Without its notification Android would end the sound after some minutes in the background.
    player.showNowPlayingNotification = true;
    player.timeUpdateEventInterval = 1;
    player.preservesPitch = true;
    // The screen may go dark over mere sound.
    player.keepScreenOnWhilePlaying = isFilm;
  });

/** The film, over the whole of its parent. In a browser sounds need it, too, though there is nothing to see. */
export const MediaView = ({ player }: { player: VideoPlayer }) => (
  <VideoView
    player={player}
    nativeControls={false}
    allowsPictureInPicture={false}
    playsInline
    contentFit="contain"
    style={styles.whole}
  />
);

const styles = StyleSheet.create({
  whole: { position: 'absolute', width: '100%', height: '100%' },
});
