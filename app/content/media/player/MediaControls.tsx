/*
 * Draws the panel of controls for a medium: a row for like, share, language and speed, a row for
 * playing, skipping and stopping, and a slider with the times. It plays nothing itself. The state
 * of the playback comes in through props, and each touch goes out through a callback. The only
 * state kept here is the position under the finger while the slider is held.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Lucide } from '../../../icons/lucide';
import { Slider } from '../../../ui/inputs/Slider';
import { useKeptFree } from '../../../ui/keptFree';
import { ToolButton } from '../../../ui/ToolButton';
import { BoldText, DefaultText } from '../../../ui/text';
import { SPACE } from '../../../ui/theme';
import type { MediaDetail, MediaVersion } from '../api';
import { Heart } from '../Heart';
import { formatTime } from './formatTime';
import type { PlaybackState } from './playback';

interface Props {
  media: MediaDetail;
  /**
   * May be undefined; the language button then reads EN and is announced as English.
   */
  version: MediaVersion | undefined;
  /**
   * Progress and duration are in seconds, the unit in which the slider reports a new position to
   * onSeek.
   */
  playback: PlaybackState;
  /** A new player is on its way. */
  isBusy: boolean;
  /**
   * Except for onSeek, which goes straight to the slider, the component gathers these callbacks in
   * one object named on.
   */
  onLike: (is_liked: boolean) => void;
  onShare: () => void;
  /**
   * This one and onSpeed only report the touch; which language or speed follows is up to the
   * owner.
   */
  onLanguage: () => void;
  onSpeed: () => void;
  onPlayPause: () => void;
  /** By so many seconds, also back. */
  onForward: (seconds: number) => void;
  onStop: () => void;
  onSeek: (seconds: number) => void;
}

/**
 * In seconds. It is the jump of both skip buttons, the number drawn in them and the step of the
 * slider. The spoken labels of the two buttons spell out 15 themselves and have to be changed
 * along with it.
 */
const SKIP = 15;

/** Everything that can be done with the medium, at the foot of the player. */
export function MediaControls({ media, version, playback, isBusy, onSeek, ...on }: Props) {
  // Added to the panel's own padding, so the gradient reaches the screen's edges while the buttons
  // stay clear of notches and system bars.
  const { bottom, left, right } = useSafeAreaInsets();
  // The slider sets this through onHold. Undefined means that nobody holds it.
  const [held, hold] = useState<number>();
  const { isPaused, isBuffering, duration, speed } = playback;
  // While held, the slider and both texts follow the finger: held at 120 with playback moving from
  // 60 to 61, they stay at 120. It needs ?? and not ||, since 0 is a valid place to hold.
  const progress = held ?? playback.progress;
  return (
    <View
      ref={useKeptFree()}
      style={[
        styles.panel,
        {
          paddingBottom: bottom + SPACE.md,
          paddingLeft: left + SPACE.xl,
          paddingRight: right + SPACE.xl,
        },
      ]}
    >
      <View style={styles.row}>
        <Heart media={media} onLike={on.onLike} style={styles.disc} />
        <ToolButton label="Share" onPress={on.onShare} style={styles.disc}>
          <Ionicons name="share-social-outline" size={22} color="white" />
        </ToolButton>
        <ToolButton
          label={`Language: ${version?.language_name ?? 'English'}`}
          onPress={on.onLanguage}
          style={styles.disc}
        >
          <Word text={(version?.language_code ?? 'en').toUpperCase()} />
        </ToolButton>
        <ToolButton label={`Speed: ${speed}`} isFree onPress={on.onSpeed} style={styles.disc}>
          <Word text={`${speed.toFixed(1)}x`} />
        </ToolButton>
      </View>
      <View style={styles.row}>
        <ToolButton
          label={isPaused ? 'Play' : 'Pause'}
          isBusy={isBusy}
          onPress={on.onPlayPause}
          style={styles.play}
        >
          <Ionicons
            name={isPaused ? 'play' : 'pause'}
            size={28}
            color="#01326B"
            style={isPaused && styles.centred}
          />
        </ToolButton>
        <ToolButton
          label="Back 15 seconds"
          onPress={() => on.onForward(-SKIP)}
          style={styles.plain}
        >
          <Skip name="rotate-ccw" />
        </ToolButton>
        <ToolButton label="Stop" onPress={on.onStop} style={styles.plain}>
          <Ionicons name="stop" size={28} color="white" />
        </ToolButton>
        <ToolButton
          label="Forward 15 seconds"
          onPress={() => on.onForward(SKIP)}
          style={styles.plain}
        >
          <Skip name="rotate-cw" />
        </ToolButton>
      </View>
      <Slider
        label="Position"
        isOnDark
        min={0}
        max={duration}
        value={progress}
        step={SKIP}
        text={`${formatTime(progress)} of ${formatTime(duration)}`}
        onHold={hold}
        onChange={onSeek}
      />
      <View style={styles.times}>
        <DefaultText size={13} color="white">
          {isBuffering ? 'Buffering...' : formatTime(progress)}
        </DefaultText>
        <DefaultText size={13} color="white">
          {formatTime(duration)}
        </DefaultText>
      </View>
    </View>
  );
}

/**
 * Does not grow with the system's font size, because the disc around it has a fixed width of 48.
 */
const Word = ({ text }: { text: string }) => (
  <BoldText size={13} color="white" allowFontScaling={false}>
    {text}
  </BoldText>
);

/**
 * The number is positioned absolutely, so it lies over the arrow and takes no room beside it.
 */
const Skip = ({ name }: { name: 'rotate-ccw' | 'rotate-cw' }) => (
  <>
    <Lucide name={name} size={34} color="white" />
    <BoldText size={10} color="white" allowFontScaling={false} style={styles.seconds}>
      {SKIP}
    </BoldText>
  </>
);

/**
 * A disc takes 48 plus twice 6 of margin, which is 60, the width of the play button and the plain
 * ones. With four buttons in each row, space-between then sets both rows in the same columns: at
 * the full 420, with gaps of 60.
 */
const styles = StyleSheet.create({
  panel: {
    paddingTop: SPACE.xxl,
    backgroundImage: 'linear-gradient(to bottom, rgba(0, 10, 30, 0), rgba(0, 10, 30, 0.8) 40%)',
  },
  row: {
    width: '100%',
    maxWidth: 420,
    alignSelf: 'center',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginBottom: SPACE.md,
  },
  // All stand in columns of one width.
  disc: {
    width: 48,
    height: 48,
    marginHorizontal: 6,
    borderRadius: 24,
    borderWidth: 1,
    borderColor: 'rgba(255, 255, 255, 0.25)',
    // Its sign can be read on bright pictures, too.
    backgroundColor: 'rgba(4, 48, 98, 0.6)',
  },
  plain: { width: 60 },
  play: { width: 60, height: 60, borderRadius: 30, backgroundColor: 'white' },
  // The triangle's weight lies at its left.
  centred: { marginLeft: 4 },
  seconds: { position: 'absolute' },
  times: { flexDirection: 'row', justifyContent: 'space-between', marginTop: -SPACE.sm },
});
