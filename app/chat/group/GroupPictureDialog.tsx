import { StyleSheet } from 'react-native';
import type { PickedFile } from '../../core/files/filePickers';
import { queryClient, tellFailure } from '../../core/http/queryClient';
import { chatActions, store } from '../../core/store';
import { Dialog } from '../../ui/Dialog';
import { PictureSources } from '../../ui/PictureSources';
import { showFailure, showSnackbar } from '../../ui/snackbar';
import { SPACE } from '../../ui/theme';
import { roomOf } from '../roomOf';
import { groupKeys, type RoomId, updateProfile } from './api';

const storedPicture = (roomId: RoomId) => roomOf(roomId)?.img ?? '';

/** Gives what sends a new picture of the group. */
export function useGroupPicture(roomId: RoomId) {
  return async (picture: PickedFile) => {
    const former = storedPicture(roomId);
    // The chat and the lists show it while it is still on its way.
    store.dispatch(chatActions.updateRoom(roomId, { img: picture.uri }));
    try {
      await updateProfile({ roomId, profileImg: picture });
      showSnackbar('Profile Img updated successfully');
    } catch (error) {
      // Another picture may have come meanwhile, from this phone or from another admin.
      if (storedPicture(roomId) === picture.uri) {
        store.dispatch(chatActions.updateRoom(roomId, { img: former }));
      }
      tellFailure(error as Error);
    }
    // Also after a failure: only the answer may be lost.
    await queryClient.invalidateQueries({ queryKey: groupKeys.details(roomId) });
  };
}

/** Takes or picks a new picture for the group. */
export function GroupPictureDialog({ roomId, onClose }: { roomId: RoomId; onClose: () => void }) {
  const save = useGroupPicture(roomId);

  const pick = async (choose: () => Promise<PickedFile | undefined>) => {
    try {
      const picture = await choose();
      if (!picture) return;
      void save(picture);
      onClose();
    } catch {
      showFailure('Something went wrong');
    }
  };

  return (
    <Dialog onClose={onClose} style={styles.box}>
      <PictureSources onChoose={(choose) => void pick(choose)} />
    </Dialog>
  );
}

const styles = StyleSheet.create({ box: { padding: SPACE.xl } });
