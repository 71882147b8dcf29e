/*
 * Lists a group's members, with the heading and the offers to invite scrolling along as the list's
 * header. `usePages` fetches the pages and `PagedList` draws them, one `GroupMemberRow` for each
 * member. Rights are not judged here: a missing callback takes away its offer, or leaves the rows
 * without an action.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Disc } from '../../ui/Disc';
import { RetryLine } from '../../ui/Loaded';
import { PagedList } from '../../ui/PagedList';
import { Press } from '../../ui/Press';
import { Tag } from '../../ui/Tag';
import { BoldText, DefaultText } from '../../ui/text';
import { COLORS, PALETTE, SPACE } from '../../ui/theme';
import { usePages } from '../../ui/usePages';
import { Avatar } from '../Avatar';
import { type GroupDetails, type GroupMember, get_chat_room_members, groupKeys } from './api';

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
  // The heading has figures only when both are present and not zero: 12 and 50 give `Members 12 /
  // 50`, a missing limit gives plain `Members`. The count is taken from the details because the
  // rows loaded so far may be just the first page.
  const { active_participant_count: count, participant_limit: limit } = details;
  // Pages are numbered from 0 on this side, so the first read asks the server for page 1 and the
  // next for page 2.
  const members = usePages({
    queryKey: groupKeys.members(details.id),
    // The server counts from 1.
    read: (page) => get_chat_room_members(details.id, page + 1),
  });

  return (
    <PagedList
      query={members}
      keyOf={({ user }) => user.id}
      renderItem={({ item }) => (
        <GroupMemberRow member={item} onPress={onMember && (() => onMember(item))} />
      )}
      failed={(error, retry) => <RetryLine error={error} retry={retry} />}
      style={styles.section}
      ListHeaderComponent={
        <>
          {above}
          <BoldText size={14} color={PALETTE.gray[500]} style={styles.heading}>
            {`Members${count && limit ? ` ${count} / ${limit}` : ''}`}
          </BoldText>
          {onInviteByLink && <Offer icon="link" text="Invite via link" onPress={onInviteByLink} />}
          {onAddMember && <Offer icon="person-add" text="Add member" onPress={onAddMember} />}
        </>
      }
    />
  );
}

/**
 * A line above the members that starts an invitation. It shares the `row` style with them, so both
 * keep the same height and indent.
 */
const Offer = (props: {
  icon: ComponentProps<typeof Ionicons>['name'];
  text: string;
  onPress: () => void;
}) => (
  <Press isRow onPress={props.onPress} style={styles.row}>
    <Disc>
      <Ionicons name={props.icon} size={20} color="white" />
    </Disc>
    <DefaultText size={15} color={COLORS.blueDark}>
      {props.text}
    </DefaultText>
  </Press>
);

/**
 * `onPress` is undefined for a viewer who may not change members; the row still shows the same
 * picture, name and tag.
 */
function GroupMemberRow({ member, onPress }: { member: GroupMember; onPress?: () => void }) {
  const { user, admin } = member;
  return (
    <Press isRow onPress={onPress} style={styles.row}>
      <Avatar uri={user.img} />
      <DefaultText size={15} numberOfLines={1} style={styles.name}>
        {user.name}
      </DefaultText>
      {admin && <Tag label="Admin" hue="green" />}
    </Press>
  );
}

/**
 * `section` fills the height that is left, so the members scroll within it while what the profile
 * puts below stays in place. `name` takes the spare width of a row, which pushes the admin tag to
 * the far end and cuts a long name short before it.
 */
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
  name: { flex: 1 },
});
