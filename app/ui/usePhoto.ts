import { openCamera, type PickedFile } from '../core/files/filePickers';
import { useTask } from './useTask';

/** Gives what opens the camera or the gallery for a photo. Without one nothing happens. */
export function usePhoto(onPhoto: (photo: PickedFile) => void) {
  const camera = useTask('Failed to capture image');
  const gallery = useTask('Failed to select image');
  return (pick: () => Promise<PickedFile | undefined>) =>
    (pick === openCamera ? camera : gallery).run('', async () => {
      const photo = await pick();
      if (photo) onPhoto(photo);
    });
}
