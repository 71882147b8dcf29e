/*
 * Offers an admin two changes to one member, promotion and removal; the first is left out for
 * somebody who is admin already. Both run through `useMemberChange`, which sends the request,
 * calls `onClose` on success alone, and has the group's cached data fetched anew whatever the
 * outcome. `option` turns each of them into an entry of the menu.
 */
import { queryClient } from '../../core/http/queryClient';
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

/** What an admin may do with a member. */
export function MemberOptionsDialog({ member, roomId, onClose }: Props) {
  const membership = { roomId, memberId: member.user.id };
  const makeAdmin = useMemberChange({
    change: () => setAdmin(membership),
    done: 'Member made admin successfully',
    roomId,
    onClose,
  });
  const remove = useMemberChange({
    change: () => removeRoom(membership),
    done: 'Member removed successfully',
    roomId,
    onClose,
  });
  return (
    <OptionsDialog
      title={member.user.name}
      onClose={onClose}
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
  // The arrow lets no argument of the press reach `mutate`, which would take it for its variables.
  onPress: () => change.mutate(),
});

function useMemberChange({
  change,
  done,
  roomId,
  onClose,
}: Omit<Props, 'member'> & { change: () => Promise<unknown>; done: string }) {
  return useChange({
    mutationFn: change,
    onSuccess: () => {
      showSnackbar(done);
      onClose();
    },
    // After a refusal too: another admin may have been quicker.
    onSettled: () => {
      // Queries in use fetch again at once, others when they are next needed.
      void queryClient.invalidateQueries({ queryKey: groupKeys.members(roomId) });
      // They hold the number of members.
      void queryClient.invalidateQueries({ queryKey: groupKeys.details(roomId) });
    },
  });
}
