import { useQueryClient } from '@tanstack/react-query';
import { OptionsDialog } from '../../ui/OptionsDialog';
import { showSnackbar } from '../../ui/snackbar';
import { PALETTE } from '../../ui/theme';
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
    <OptionsDialog
      title={member.user.name}
      onClose={isBusy ? stay : onClose}
      options={[
        ...(member.admin ? [] : [option('Make Admin', makeAdmin)]),
        { ...option('Remove', remove), color: PALETTE.red[600] },
      ]}
    />
  );
}

const option = (label: string, change: { mutate: () => void; isPending: boolean }) => ({
  label,
  isBusy: change.isPending,
  onPress: () => change.mutate(),
});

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
