import Ionicons from '@expo/vector-icons/Ionicons';
import { useInfiniteQuery } from '@tanstack/react-query';
import type { ComponentProps, ReactNode } from 'react';
import { FlatList, Pressable, StyleSheet, View } from 'react-native';
import { COLORS, PALETTE } from '../../core/config/constants/colors';
import { FooterLoader } from '../../ui/loaders';
import { BoldText, DefaultText, Tiny } from '../../ui/text';
import { RADIUS, SPACE } from '../../ui/theme';
import { Avatar } from '../Avatar';
import {
  type GroupDetails,
  type GroupMember,
  get_chat_room_members,
  groupKeys,
  MEMBERS_PAGE,
} from './api';

interface Props {
  details: GroupDetails;
  /** Scrolls away with the members. */
  above?: ReactNode;
  /** Only for those who may invite. */
  onInviteByLink?: () => void;
  onAddMember?: () => void;
  /** Only for those who may change the members. */
  onMember?: (member: GroupMember) => void;
}

/** The group's members, a page at a time. */
export function GroupMembersSection({
  details,
  above,
  onInviteByLink,
  onAddMember,
  onMember,
}: Props) {
  const members = useInfiniteQuery({
    queryKey: groupKeys.members(details.id),
    queryFn: ({ pageParam }) => get_chat_room_members(details.id, pageParam, MEMBERS_PAGE),
    initialPageParam: 1,
    getNextPageParam: ({ list }, pages) =>
      list.length >= MEMBERS_PAGE ? pages.length + 1 : undefined,
  });
  const { data, isFetching, isFetchingNextPage, isLoading, isError } = members;

  const loadMore = () => {
    if (isFetching) return;
    if (!data) void members.refetch();
    else if (members.hasNextPage) void members.fetchNextPage();
  };

  return (
    <View style={styles.section}>
      <FlatList
        data={data?.pages.flatMap(({ list }) => list)}
        keyExtractor={({ user }) => String(user.id)}
        renderItem={({ item }) => (
          <GroupMemberRow member={item} onPress={onMember && (() => onMember(item))} />
        )}
        // The sign of a failure makes the list longer, which would count as reaching its end again.
        onEndReached={isError ? undefined : loadMore}
        onScrollBeginDrag={isError ? loadMore : undefined}
        onEndReachedThreshold={0.5}
        ListHeaderComponent={
          <>
            {above}
            <BoldText size={14} color={COLORS.textColorLight} style={styles.heading}>
              {`Members ${details.active_participant_count} / ${details.participant_limit}`}
            </BoldText>
            {onInviteByLink && (
              <Offer icon="link" text="Invite via link" onPress={onInviteByLink} />
            )}
            {onAddMember && <Offer icon="person-add" text="Add member" onPress={onAddMember} />}
          </>
        }
        ListFooterComponent={
          isLoading || isFetchingNextPage ? (
            <FooterLoader loadSize={40} />
          ) : isError ? (
            <DefaultText accessibilityRole="button" onPress={loadMore} style={styles.failed}>
              Members could not be loaded. Tap to try again.
            </DefaultText>
          ) : undefined
        }
      />
    </View>
  );
}

const Offer = (props: {
  icon: ComponentProps<typeof Ionicons>['name'];
  text: string;
  onPress: () => void;
}) => (
  <Pressable
    accessibilityRole="button"
    onPress={props.onPress}
    style={({ pressed }) => [styles.row, pressed && styles.pressed]}
  >
    <View style={styles.disc}>
      <Ionicons name={props.icon} size={20} color="white" />
    </View>
    <DefaultText size={15} color={COLORS.blueDark}>
      {props.text}
    </DefaultText>
  </Pressable>
);

function GroupMemberRow({ member, onPress }: { member: GroupMember; onPress?: () => void }) {
  const { user, admin } = member;
  return (
    <Pressable
      accessibilityRole={onPress ? 'button' : undefined}
      disabled={!onPress}
      onPress={onPress}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      <Avatar uri={user.img} />
      <DefaultText size={15} numberOfLines={1} style={styles.name}>
        {user.name}
      </DefaultText>
      {admin && (
        <Tiny poppins color={PALETTE.green[700]} style={styles.tag}>
          Admin
        </Tiny>
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  section: { flex: 1, backgroundColor: 'white' },
  heading: { paddingHorizontal: SPACE.lg, paddingTop: SPACE.md, paddingBottom: SPACE.xs },
  row: {
    minHeight: 56,
    paddingHorizontal: SPACE.lg,
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.md,
  },
  pressed: { backgroundColor: COLORS.lightGrey },
  disc: {
    width: 40,
    height: 40,
    borderRadius: 20,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: COLORS.blueLight,
  },
  name: { flex: 1 },
  tag: {
    paddingHorizontal: SPACE.sm,
    paddingVertical: 2,
    borderRadius: RADIUS.sm,
    backgroundColor: PALETTE.green[100],
  },
  failed: { padding: SPACE.lg, textAlign: 'center', color: PALETTE.red[600] },
});
