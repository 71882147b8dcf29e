import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useMutation } from '@tanstack/react-query';
import { useCallback, useEffect, useState, useSyncExternalStore } from 'react';
import { ConnectivityError, isAfterSession } from '../../../core/http/errors';
import { backKey } from '../../../core/platform/backKey';
import type { MediaPlayer } from '../../../core/platform/mediaPlayer';
import { refreshPathways } from '../../../pathways';
import { addEntry, LISTENING } from '../../../trackers';
import { showSnackbar } from '../../../ui/snackbar';
import { completePathwayActivity } from '../api';
import type { PathwayActivityParams } from './pathwayParams';
import { createPlayback, type PlaybackState } from './playback';

/** How a player begins: the one before it may have broken off, or spoken another language. */
export interface Start {
  state?: Partial<PlaybackState>;
  /** Goes on by itself, since the user has asked for it. */
  plays?: boolean;
}

/** Steers the player while its screen is on show. Leaving it ends the listening. */
export function usePlayback(
  player: MediaPlayer,
  { upaId, uid }: PathwayActivityParams,
  { state: before, plays = false }: Start,
) {
  const navigation = useNavigation();
  const { mutate: complete } = useMutation({
    mutationFn: completePathwayActivity,
    // A phone that lay aside may need a moment to find its network.
    retry: (failures, error) => error instanceof ConnectivityError && failures < 3,
    onSuccess: refreshPathways,
    onError: (error) => isAfterSession(error) || showSnackbar('Failed to complete activity'),
  });
  const [playback] = useState(() =>
    createPlayback(
      player,
      {
        onListened: (start, end) => void addEntry(LISTENING, { start, end }).catch(() => {}),
        onEnd: () => {
          if (upaId && uid) complete({ upaId, uid });
        },
        // What the player itself says of it is for developers, and in their words.
        onFailure: () => showSnackbar('Media playback failed. Please try again.'),
      },
      before,
    ),
  );
  useEffect(() => playback.watch(), [playback]);
  useEffect(() => {
    if (plays && navigation.isFocused()) playback.play();
  }, [playback, plays, navigation]);
  useFocusEffect(
    useCallback(() => {
      // On the first screen the key leads out of the app, where the sound would go on.
      const stopListening = backKey.onPress(() => {
        playback.pause();
        return false;
      });
      return () => {
        stopListening();
        playback.pause();
      };
    }, [playback]),
  );
  return { playback, state: useSyncExternalStore(playback.subscribe, playback.state) };
}
