import Ionicons from '@expo/vector-icons/Ionicons';
import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { useMutation, useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { ActivityIndicator, Pressable, StatusBar, StyleSheet, View } from 'react-native';
import { COLORS } from '../../core/config/constants/colors';
import { messageOf } from '../../core/http/errors';
import { chatActions, store } from '../../core/store';
import { DefaultHeader } from '../../ui/DefaultHeader';
import { ErrorFallback } from '../../ui/ErrorFallback';
import { LoadingFullScreen } from '../../ui/loaders';
import { Screen } from '../../ui/Screen';
import { showSnackbar } from '../../ui/snackbar';
import { BoldText, DefaultText } from '../../ui/text';
import { SHADES, SPACE, TOUCH } from '../../ui/theme';
import { Avatar } from '../Avatar';
import { defaultGroupImg } from '../pictures';
import { AddMemberPop } from './AddMemberPop';
import {
  type GroupDetails,
  type GroupMember,
  get_chat_room,
  groupKeys,
  type RoomId,
  removeRoom,
} from './api';
import { EditButton } from './EditButton';
import { GroupMembersSection } from './GroupMembersSection';
import { GroupPictureDialog } from './GroupPictureDialog';
import { InvitePop } from './InvitePop';
import { MemberOptionsDialog } from './MemberOptionsDialog';
import { UpdateProfile } from './UpdateProfile';

/** A group's picture, name, description and members, with what the viewer may change of them. */
export function ChatProfile() {
  const { params } = useRoute<RouteProp<{ ChatProfile: { roomId: RoomId } }>>();
  const { roomId } = params;
  const { data, error, refetch } = useQuery({
    queryKey: groupKeys.details(roomId),
    queryFn: () => get_chat_room(roomId),
  });
  return (
    <Screen style={styles.screen}>
      <StatusBar barStyle="dark-content" />
      <DefaultHeader bgColor="white" iconColor="black" />
      {data ? (
        <Profile details={data} roomId={roomId} />
      ) : error ? (
        <ErrorFallback
          message={messageOf(error)}
          action={{ label: 'Retry', action: () => void refetch() }}
        />
      ) : (
        <LoadingFullScreen />
      )}
    </Screen>
  );
}

type OpenDialog = 'picture' | 'texts' | 'link' | 'email';

function Profile({ details, roomId }: { details: GroupDetails; roomId: RoomId }) {
  const navigation = useNavigation();
  const [dialog, setDialog] = useState<OpenDialog>();
  const close = () => setDialog(undefined);
  const [member, setMember] = useState<GroupMember>();
  const { name, desc, img, is_admin: isAdmin } = details;
  const isProviderGroup = details.type === 'provider_group';

  return (
    <>
      <View style={styles.head}>
        <View>
          <Pressable
            accessibilityRole="imagebutton"
            accessibilityLabel="Group picture"
            onPress={() =>
              navigation.navigate('ViewImage', { attachment: { preview: img || defaultGroupImg } })
            }
          >
            <Avatar of="group" uri={img} size={100} />
          </Pressable>
          {isAdmin && (
            <EditButton
              label="Change picture"
              style={styles.onPicture}
              onPress={() => setDialog('picture')}
            />
          )}
        </View>
        <BoldText size={20} numberOfLines={2} accessibilityRole="header" style={styles.name}>
          {name}
        </BoldText>
      </View>
      <View style={styles.section}>
        <View style={styles.heading}>
          <BoldText size={14} color={SHADES.mutedText}>
            Description
          </BoldText>
          {isAdmin && (
            <EditButton label="Edit name and description" onPress={() => setDialog('texts')} />
          )}
        </View>
        {desc ? <DefaultText size={14}>{desc}</DefaultText> : null}
      </View>
      <GroupMembersSection
        details={details}
        onInviteByLink={isAdmin || isProviderGroup ? () => setDialog('link') : undefined}
        onAddMember={isAdmin || isProviderGroup ? () => setDialog('email') : undefined}
        onMember={isAdmin ? setMember : undefined}
      />
      {!isProviderGroup && <ExitGroup groupId={details.id} roomId={roomId} />}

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
  const navigation = useNavigation();
  const leave = useMutation({
    mutationFn: async () => {
      const me = store.getState().user?.id;
      if (me === undefined) throw new Error('Something went wrong');
      await removeRoom({ roomId: groupId, memberId: me });
    },
    onSuccess: () => {
      // The chat beneath finds its room gone, and closes too.
      store.dispatch(chatActions.removeRoom(roomId));
      if (navigation.canGoBack()) navigation.goBack();
    },
    onError: (error) => showSnackbar(messageOf(error)),
  });
  return (
    <Pressable
      accessibilityRole="button"
      aria-busy={leave.isPending}
      disabled={leave.isPending}
      onPress={() => leave.mutate()}
      style={({ pressed }) => [styles.section, styles.exit, pressed && styles.pressed]}
    >
      <Ionicons name="exit-outline" size={24} color={SHADES.red} />
      <DefaultText size={15} color={SHADES.red}>
        Exit Group
      </DefaultText>
      {leave.isPending && <ActivityIndicator color={SHADES.red} accessibilityLabel="Leaving" />}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: COLORS.screenBg },
  head: {
    alignItems: 'center',
    gap: SPACE.md,
    paddingHorizontal: SPACE.xl,
    paddingBottom: SPACE.lg,
    backgroundColor: 'white',
  },
  onPicture: { position: 'absolute', right: -SPACE.sm, bottom: -SPACE.sm },
  name: { textAlign: 'center' },
  section: {
    marginTop: SPACE.sm,
    paddingHorizontal: SPACE.lg,
    paddingVertical: SPACE.sm,
    backgroundColor: 'white',
  },
  heading: {
    minHeight: TOUCH,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  exit: { minHeight: 56, flexDirection: 'row', alignItems: 'center', gap: SPACE.md },
  pressed: { backgroundColor: COLORS.lightGrey },
});
