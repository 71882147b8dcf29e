import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback, useState, useSyncExternalStore } from 'react';
import { useParams } from '../../core/navigation/useParams';
import { backKey } from '../../core/platform/backKey';
import { useLeave } from '../../ui/useGoBack';
import { Call } from './Call';

/** The call of this route: it runs while the screen is shown, and the screen goes when it is over. */
export function useCall() {
  const params = useParams<'InAppSession'>();
  const [call] = useState(() => {
    const { uuid, uid, accessToken, audioEnabled, videoEnabled } = params;
    return new Call(
      { uuid, uid, token: accessToken },
      { audio: audioEnabled, video: videoEnabled },
    );
  });
  const state = useSyncExternalStore(call.changes.on, () => call.state);

  useFocusEffect(
    useCallback(() => {
      void call.enter();
      const stopListening = backKey.onPress(() => {
        call.hangUp();
        return true;
      });
      return () => {
        stopListening();
        call.leave();
      };
    }, [call]),
  );

  const navigation = useNavigation();
  const leave = useLeave();
  const { isOver } = state;
  useFocusEffect(
    useCallback(() => {
      if (!isOver) return;
      const isFirst = !navigation.canGoBack();
      leave();
      // Android keeps the app: whoever comes back finds the home, and no dead call.
      if (isFirst && backKey.canExit) backKey.exitApp();
    }, [isOver, navigation, leave]),
  );
  return { call, state };
}
