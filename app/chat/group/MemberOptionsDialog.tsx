import { useQueryClient } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';
import { PALETTE } from '../../core/config/constants/colors';
import { Dialog } from '../../ui/Dialog';
import { Press } from '../../ui/Press';
import { showSnackbar } from '../../ui/snackbar';
import { BoldText, DefaultText } from '../../ui/text';
import { SPACE } from '../../ui/theme';
import { useChange } from '../../ui/useChange';
import { type GroupMember, groupKeys, type RoomId, removeRoom, setAdmin } from './api';

interface Props {
  member: GroupMember;
  roomId: RoomId;
  onClose: () => void;
}

/** Takes the back key, too, which would leave the profile otherwise. */
const stay = () => {};

/** What an admin may do with a member. */
export function MemberOptionsDialog({ member, roomId, onClose }: Props) {
  const membership = { roomId, memberId: member.user.id };
  const makeAdmin = useMemberChange(
    () => setAdmin(membership),
    'Member made admin successfully',
    roomId,
    onClose,
  );
  const remove = useMemberChange(
    () => removeRoom(membership),
    'Member removed successfully',
    roomId,
    onClose,
  );
  const isBusy = makeAdmin.isPending || remove.isPending;
  return (
    <Dialog onClose={isBusy ? stay : onClose} bgColor="white" style={styles.box}>
      <BoldText size={15} numberOfLines={1} style={styles.name}>
        {member.user.name}
      </BoldText>
      {!member.admin && <Option text="Make Admin" change={makeAdmin} isDisabled={isBusy} />}
      <Option text="Remove" color={PALETTE.red[600]} change={remove} isDisabled={isBusy} />
    </Dialog>
  );
}

function useMemberChange(
  change: () => Promise<unknown>,
  success: string,
  roomId: RoomId,
  onClose: () => void,
) {
  const cache = useQueryClient();
  return useChange({
    mutationFn: change,
    onSuccess: () => {
      showSnackbar(success);
      onClose();
    },
    // After a refusal too: another admin may have been quicker.
    onSettled: () => {
      void cache.invalidateQueries({ queryKey: groupKeys.members(roomId) });
      // They hold the number of members.
      void cache.invalidateQueries({ queryKey: groupKeys.details(roomId) });
    },
  });
}

const Option = (props: {
  text: string;
  color?: string;
  change: { mutate: () => void; isPending: boolean };
  isDisabled: boolean;
}) => (
  <Press
    isRow
    isBusy={props.change.isPending}
    disabled={props.isDisabled}
    onPress={() => props.change.mutate()}
    style={styles.option}
  >
    <View style={styles.text}>
      <DefaultText size={15} color={props.color}>
        {props.text}
      </DefaultText>
    </View>
  </Press>
);

const styles = StyleSheet.create({
  box: { paddingVertical: SPACE.md },
  name: { paddingHorizontal: SPACE.lg, paddingVertical: SPACE.sm },
  option: {
    minHeight: 48,
    paddingHorizontal: SPACE.lg,
    flexDirection: 'row',
    alignItems: 'center',
  },
  text: { flex: 1 },
});
