/*
 * Plays one medium on a full screen and lays the controls over it. The player made here goes to
 * usePlayback, which steers it and gives back the state that the controls show, while useIdle
 * tells when nobody has touched the screen for a while. An idle video hides its controls behind a
 * button that brings them back; an idle sound keeps them and is covered by a screen saver. A
 * broken player and a change of language are passed up to the parent, together with the present
 * state.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { webApp } from '../../../core/config/servers';
import { messageOf } from '../../../core/http/errors';
import { MediaView, useMediaPlayer } from '../../../core/platform/mediaPlayer';
import { Picture } from '../../../core/platform/picture';
import { share } from '../../../core/platform/share';
import { showFailure } from '../../../ui/snackbar';
import { FILL } from '../../../ui/theme';
import { useGoBack } from '../../../ui/useGoBack';
import type { MediaDetail, MediaVersion } from '../api';
import { useLike } from '../useLike';
import { MediaControls } from './MediaControls';
import { MediaHeader } from './MediaHeader';
import { MediaLanguagePicker } from './MediaLanguagePicker';
import { MediaScreenSaver } from './MediaScreenSaver';
import type { PathwayActivityParams } from './pathwayParams';
import type { PlaybackState } from './playback';
import { useIdle } from './useIdle';
import { type Start, usePlayback } from './usePlayback';

export type { Start };

interface Props {
  media: MediaDetail;
  version: MediaVersion | undefined;
  address: string;
  activity: PathwayActivityParams;
  start: Start;
  /** Asks for a new player: this one has broken off there. */
  onRenew: (state: PlaybackState) => void;
  isRenewing: boolean;
  /**
   * The state goes along with the version, so that a player for the other language can be started
   * from the same position and speed.
   */
  onLanguage: (version: MediaVersion, state: PlaybackState) => void;
}

/** A medium that can be played. Another address needs another one: give it a key. */
export function Player({ media, version, address, activity, start, isRenewing, ...on }: Props) {
  const { id, title, subtitle, image, media_type } = media;
  const isAudio = media_type === 'audio';
  const backdrop = media.bg_image || image;
  // Kept from the first render on, so the player is given the same object each time. A later
  // address or title does not get through, which is why another address needs another key.
  const [source] = useState({
    address,
    title,
    artist: subtitle ?? undefined,
    artwork: image ?? undefined,
    isFilm: !isAudio,
  });
  const player = useMediaPlayer(source);
  const { playback, state } = usePlayback(player, activity, start);
  const { isIdle, interact } = useIdle(media_type, state.isPaused);
  const [isChoosing, setChoosing] = useState(false);
  const like = useLike();
  const goBack = useGoBack();

  const playOrPause = () => {
    // The order matters: play() returns at once on a broken player, so that case has to ask the
    // parent for a new one before play() is tried.
    if (!state.isPaused) playback.pause();
    else if (state.isBroken) on.onRenew(state);
    else playback.play();
  };
  const tell = () => {
    // The last part of the path is 1 for a sound and 0 for anything else: a sound with the id 12
    // ends in /media/12/1.
    const link = `${webApp}/meditation/media/${id}/${isAudio ? 1 : 0}`;
    // Whether sharing works or fails, the wait for idleness begins anew afterwards, so the
    // controls do not vanish as the user comes back to them.
    share(`Check out this out from Zevanor: ${link}`, link)
      .catch((error) => showFailure(messageOf(error, 'Failed to share content')))
      .finally(interact);
  };
  const areControlsHidden = isIdle && !isAudio;

  return (
    <View
      style={styles.screen}
      // Every touch counts, whatever it is meant for.
      onStartShouldSetResponderCapture={() => {
        // Returning false leaves the touch to the button or bar beneath. With true this view would
        // take it, and nothing inside would react.
        interact();
        return false;
      }}
    >
      <MediaView player={player} />
      {isAudio ? (
        <>
          <Picture source={backdrop} style={FILL} />
          <View style={styles.shade} />
        </>
      ) : null}
      {media_type === 'video' && !state.hasBegun ? (
        <Picture source={image} contentFit="contain" style={styles.poster} />
      ) : null}
      {areControlsHidden ? (
        <Pressable
          accessibilityRole="button"
          accessibilityLabel="Show controls"
          onPress={interact}
          style={FILL}
        />
      ) : (
        <View style={styles.over}>
          <MediaHeader
            title={title}
            subtitle={subtitle}
            onBack={() => {
              // Pausing closes the open window of listening before the screen goes. The pause that
              // follows when the screen loses focus then finds no window left to tell.
              playback.pause();
              goBack();
            }}
          />
          <MediaControls
            media={media}
            version={version}
            playback={state}
            isBusy={isRenewing}
            onLike={(is_liked) => like.mutate({ id, is_liked })}
            onShare={tell}
            onLanguage={() => setChoosing(true)}
            onSpeed={playback.changeSpeed}
            onPlayPause={playOrPause}
            onForward={(seconds) => playback.seek(state.progress + seconds)}
            onStop={playback.stop}
            onSeek={playback.seek}
          />
        </View>
      )}
      <MediaLanguagePicker
        visible={isChoosing}
        onClose={() => setChoosing(false)}
        media_versions={media.media_versions}
        selected={version}
        onSelect={(chosen) => on.onLanguage(chosen, state)}
      />
      {isIdle && isAudio ? <MediaScreenSaver image={image} onUserInteraction={interact} /> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: 'black' },
  poster: { ...FILL, backgroundColor: 'black' },
  shade: { ...FILL, backgroundColor: 'rgba(0, 10, 30, 0.25)' },
  over: { flex: 1, justifyContent: 'space-between', pointerEvents: 'box-none' },
});
