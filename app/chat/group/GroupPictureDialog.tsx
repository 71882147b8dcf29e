import Ionicons from '@expo/vector-icons/Ionicons';
import { useQueryClient } from '@tanstack/react-query';
import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { messageOf } from '../../core/http/errors';
import { chatActions, store } from '../../core/store';
import { Dialog } from '../../ui/Dialog';
import type { PickedFile } from '../../ui/filePickers';
import { Press } from '../../ui/Press';
import { showSnackbar } from '../../ui/snackbar';
import { Small } from '../../ui/text';
import { SPACE } from '../../ui/theme';
import { pictureSources } from '../fileSources';
import { roomOf } from '../roomOf';
import { groupKeys, type RoomId, updateProfile } from './api';

const storedPicture = (roomId: RoomId) => roomOf(roomId)?.img ?? '';

/** Gives what sends a new picture of the group. */
export function useGroupPicture(roomId: RoomId) {
  const cache = useQueryClient();
  return async (picture: PickedFile) => {
    const former = storedPicture(roomId);
    // The chat and the lists show it while it is still on its way.
    store.dispatch(chatActions.updateRoom(roomId, { img: picture.uri }));
    try {
      await updateProfile({ roomId, profileImg: picture });
      showSnackbar('Profile Img updated successfully');
      await cache.invalidateQueries({ queryKey: groupKeys.details(roomId) });
    } catch (error) {
      // Another picture may have come meanwhile, from this phone or from another admin.
      if (storedPicture(roomId) === picture.uri) {
        store.dispatch(chatActions.updateRoom(roomId, { img: former }));
      }
      showSnackbar(messageOf(error));
    }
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
      showSnackbar('Something went wrong');
    }
  };

  return (
    <Dialog onClose={onClose} bgColor="white" style={styles.box}>
      {pictureSources.map(({ pick: choose, ...source }) => (
        <Source key={source.label} {...source} onPress={() => void pick(choose)} />
      ))}
    </Dialog>
  );
}

const Source = (props: {
  icon: ComponentProps<typeof Ionicons>['name'];
  label: string;
  color: string;
  onPress: () => void;
}) => (
  <Press accessibilityLabel={props.label} onPress={props.onPress} style={styles.source}>
    <View style={[styles.disc, { backgroundColor: props.color }]}>
      <Ionicons name={props.icon} size={26} color="white" />
    </View>
    <Small poppins>{props.label}</Small>
  </Press>
);

const styles = StyleSheet.create({
  box: { flexDirection: 'row', justifyContent: 'space-evenly', padding: SPACE.xl },
  source: { alignItems: 'center', gap: SPACE.sm },
  disc: {
    width: 60,
    height: 60,
    borderRadius: 30,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
