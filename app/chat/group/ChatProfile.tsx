import Ionicons from '@expo/vector-icons/Ionicons';
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { StatusBar, StyleSheet, useWindowDimensions } from 'react-native';
import { useParams } from '../../core/navigation/useParams';
import { chatActions, store } from '../../core/store';
import { DefaultHeader } from '../../ui/DefaultHeader';
import { Loaded } from '../../ui/Loaded';
import { Press } from '../../ui/Press';
import { HomeBarGap, Screen } from '../../ui/Screen';
import { DefaultText } from '../../ui/text';
import { COLORS, PALETTE, SPACE } from '../../ui/theme';
import { useChange } from '../../ui/useChange';
import { useLeftPhoto } from '../../ui/useLeftPhoto';
import { AboutGroup } from './AboutGroup';
import { AddMemberPop } from './AddMemberPop';
import {
  type GroupDetails,
  type GroupMember,
  get_chat_room,
  groupKeys,
  type RoomId,
  removeRoom,
} from './api';
import { GroupMembersSection } from './GroupMembersSection';
import { GroupPictureDialog, useGroupPicture } from './GroupPictureDialog';
import { InvitePop } from './InvitePop';
import { MemberOptionsDialog } from './MemberOptionsDialog';
import { UpdateProfile } from './UpdateProfile';
import { useGroup } from './useGroup';

/** A group's picture, name, description and members, with what the viewer may change of them. */
export function ChatProfile() {
  const { roomId } = useParams<'ChatProfile'>();
  useGroup(roomId);
  const details = useQuery({
    queryKey: groupKeys.details(roomId),
    queryFn: () => get_chat_room(roomId),
  });
  return (
    <Screen style={styles.screen}>
      <StatusBar barStyle="dark-content" />
      <DefaultHeader />
      <Loaded query={details}>{(data) => <Profile details={data} roomId={roomId} />}</Loaded>
    </Screen>
  );
}

type OpenDialog = 'picture' | 'texts' | 'link' | 'email';

function Profile({ details, roomId }: { details: GroupDetails; roomId: RoomId }) {
  const [dialog, setDialog] = useState<OpenDialog>();
  const close = () => setDialog(undefined);
  useLeftPhoto(useGroupPicture(details.id));
  const [member, setMember] = useState<GroupMember>();
  const isAdmin = details.is_admin;
  const isProviderGroup = details.type === 'provider_group';
  // On a phone held sideways, or with large letters, nothing would be left for the members.
  const { height, fontScale } = useWindowDimensions();
  const isLow = height / fontScale < 600;

  const about = (
    <AboutGroup
      details={details}
      onEditPicture={isAdmin ? () => setDialog('picture') : undefined}
      onEditTexts={isAdmin ? () => setDialog('texts') : undefined}
    />
  );

  return (
    <>
      {!isLow && about}
      <GroupMembersSection
        details={details}
        above={isLow && about}
        onInviteByLink={isAdmin || isProviderGroup ? () => setDialog('link') : undefined}
        onAddMember={isAdmin || isProviderGroup ? () => setDialog('email') : undefined}
        onMember={isAdmin ? setMember : undefined}
      />
      {!isProviderGroup && <ExitGroup groupId={details.id} roomId={roomId} />}
      <HomeBarGap />

      {dialog === 'picture' && <GroupPictureDialog roomId={details.id} onClose={close} />}
      {dialog === 'texts' && <UpdateProfile details={details} onClose={close} />}
      {dialog === 'link' && <InvitePop roomId={details.id} onClose={close} />}
      {dialog === 'email' && <AddMemberPop roomId={details.id} onClose={close} />}
      {member && (
        <MemberOptionsDialog
          member={member}
          roomId={details.id}
          onClose={() => setMember(undefined)}
        />
      )}
    </>
  );
}

function ExitGroup({ groupId, roomId }: { groupId: number; roomId: RoomId }) {
  const leave = useChange({
    final: 'Leaving the group…',
    mutationFn: async () => {
      const me = store.getState().user?.id;
      if (me === undefined) throw new Error('Something went wrong');
      await removeRoom({ roomId: groupId, memberId: me });
    },
    // This screen and the chat beneath find their group gone, and close.
    onSuccess: () => void store.dispatch(chatActions.removeRoom(roomId)),
  });
  // Until the screen has closed; a second request would be refused.
  const isLeaving = leave.isPending || leave.isSuccess;
  return (
    <Press isRow isBusy={isLeaving} onPress={() => leave.mutate()} style={styles.exit}>
      <Ionicons name="exit-outline" size={24} color={PALETTE.red[600]} />
      <DefaultText size={15} color={PALETTE.red[600]}>
        Exit Group
      </DefaultText>
    </Press>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: COLORS.screenBg },
  exit: {
    minHeight: 56,
    marginTop: SPACE.sm,
    paddingHorizontal: SPACE.lg,
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.md,
    backgroundColor: 'white',
  },
});
