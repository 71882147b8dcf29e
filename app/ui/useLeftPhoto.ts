import { useRoute } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { cameraSince } from '../core/files/cameraPlace';
import { type PickedFile, photoSince } from '../core/files/filePickers';

/**
 * Hands over the photo that the user took from this screen while Android ended the app. Every screen
 * that calls `openCamera` wants this, too.
 */
export function useLeftPhoto(take: (photo: PickedFile) => void): void {
  const { name: route, params } = useRoute();
  const give = useEffectEvent(take);
  useEffect(() => {
    const since = cameraSince({ route, params });
    if (since === undefined) return;
    photoSince(since).then(
      (photo) => photo && give(photo),
      () => {},
    );
  }, [route, params]);
}
