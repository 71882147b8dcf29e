/*
 * Loads a group's details and lays out its profile, with each edit made in a dialog of its own.
 * `ChatProfile` holds the query and a single `change`; `Profile` sets it through `onChange`, and
 * `ChangeDialog` turns it into the matching dialog, so at most one is open. Rights are applied in
 * `Profile`, by which callbacks it passes down. Leaving the group takes another path: `ExitGroup`
 * asks the server first and then takes the room out of the store.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import { useParams } from '../../core/navigation/useParams';
import { chatActions, store } from '../../core/store';
import { Loaded } from '../../ui/Loaded';
import { Page } from '../../ui/Page';
import { Press } from '../../ui/Press';
import { HomeBarGap } from '../../ui/Screen';
import { DefaultText } from '../../ui/text';
import { PALETTE, SPACE } from '../../ui/theme';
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
  // The result is dropped: the call is here for what the hook does when the group is gone, which
  // `ExitGroup` relies on.
  useGroup(roomId);
  const details = useQuery({
    queryKey: groupKeys.details(roomId),
    queryFn: () => get_chat_room(roomId),
  });
  // Undefined while no dialog is open. One state for all of them means that opening a dialog
  // replaces the one before.
  const [change, setChange] = useState<Change>();
  return (
    <>
      <Page title={null}>
        <Loaded query={details}>
          {(data) => <Profile details={data} roomId={roomId} onChange={setChange} />}
        </Loaded>
      </Page>
      {details.data && change ? (
        <ChangeDialog details={details.data} change={change} onClose={() => setChange(undefined)} />
      ) : null}
    </>
  );
}

/** What the viewer is about to change: a part of the group, or one of its members. */
type Change = 'picture' | 'texts' | 'link' | 'email' | GroupMember;

function ChangeDialog(props: { details: GroupDetails; change: Change; onClose: () => void }) {
  const { details, change, onClose } = props;
  // The dialogs get the id from the loaded details, not the one from the navigation parameters.
  const at = { roomId: details.id, onClose };
  switch (change) {
    case 'picture':
      return <GroupPictureDialog {...at} />;
    case 'texts':
      return <UpdateProfile details={details} onClose={onClose} />;
    case 'link':
      return <InvitePop {...at} />;
    case 'email':
      return <AddMemberPop {...at} />;
    // Only a `GroupMember` is left here, as the four words have their cases above. A new word in
    // `Change` needs a case too, or it would arrive here as a `member`.
    default:
      return <MemberOptionsDialog member={change} {...at} />;
  }
}

interface Props {
  details: GroupDetails;
  /**
   * The id from the navigation parameters, passed on for the store; requests to the server use
   * `details.id`.
   */
  roomId: RoomId;
  onChange: (change: Change) => void;
}

function Profile({ details, roomId, onChange }: Props) {
  // Takes the same kind of save function as `GroupPictureDialog` uses, so a picture that comes
  // this way is shown, sent and put back on failure alike. It needs the group's id, hence its
  // place here, where the details are loaded.
  useLeftPhoto(useGroupPicture(details.id));
  const isAdmin = details.is_admin;
  const isProviderGroup = details.type === 'provider_group';
  // On a phone held sideways, or with large letters, nothing would be left for the members.
  const { height, fontScale } = useWindowDimensions();
  // Dividing by the letter size measures how much text fits. A height of 800 at scale 1 stays 800,
  // and the head is fixed above the list; at scale 1.5 it is about 533, and the head scrolls with
  // the members.
  const isLow = height / fontScale < 600;

  const about = (
    <AboutGroup
      details={details}
      onEditPicture={isAdmin ? () => onChange('picture') : undefined}
      onEditTexts={isAdmin ? () => onChange('texts') : undefined}
    />
  );

  // In a `provider_group` whoever sees the profile may invite, but is not offered the exit; in
  // other groups only admins invite. Editing the group and its members is for admins in both.
  return (
    <>
      {!isLow && about}
      <GroupMembersSection
        details={details}
        above={isLow && about}
        onInviteByLink={isAdmin || isProviderGroup ? () => onChange('link') : undefined}
        onAddMember={isAdmin || isProviderGroup ? () => onChange('email') : undefined}
        onMember={isAdmin ? onChange : undefined}
      />
      {!isProviderGroup && <ExitGroup groupId={details.id} roomId={roomId} />}
      <HomeBarGap />
    </>
  );
}

/**
 * Needs both ids: `groupId` goes to the server, `roomId` to the store.
 */
function ExitGroup({ groupId, roomId }: { groupId: number; roomId: RoomId }) {
  const leave = useChange({
    mutationFn: async () => {
      // Leaving is removing oneself as a member. The user is read at the press, and without one
      // the error ends the mutation before a request is sent.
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
