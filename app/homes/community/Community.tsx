/*
 * Shows the community page: private groups if there are any, public groups, and tiles that lead to
 * the user's own pages. One query brings the groups and the links together, by topic for clients
 * and as one list for experts. Until its first answer or failure a spinner takes the whole screen;
 * after that the page stands, with or without data.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { useQuery } from '@tanstack/react-query';
import { ScrollView, StyleSheet, View } from 'react-native';
import { isProviderEdition } from '../../core/config/bundle';
import { useParams } from '../../core/navigation/useParams';
import { FriendsMan, MessageIcon } from '../../icons/cards';
import { Spinner } from '../../ui/loaders';
import { Page } from '../../ui/Page';
import { Screen } from '../../ui/Screen';
import { DefaultText } from '../../ui/text';
import { PALETTE, SPACE } from '../../ui/theme';
import { useFreshData } from '../../ui/useRefetchOnFocus';
import { CardHeading } from '../cards/CardHeading';
import { GUTTER } from '../look';
import { getGroups, getGroupsPartner } from './api';
import { CommunityTabs } from './CommunityTabs';
import { GroupGrid } from './GroupGrid';
import { ProfileTile } from './ProfileTile';

/**
 * Fixed when the module loads, as the edition is a constant.
 */
const SUBTITLE = isProviderEdition
  ? 'Engage with your clients and other community members'
  : 'Express yourself to like minded people';

/** Clients see the groups on a topic, experts those for experts. */
export function Community() {
  // An empty tag falls back to "therapy" just like a missing one.
  const tag = useParams<'Community'>().tag || 'therapy';
  // The topic is part of the key, so each has its own cached groups, and a topic not fetched
  // before brings the spinner back. Experts have one entry, "partner", whatever the tag, because
  // their request does not use it.
  const { data, isFetched, refetch } = useQuery({
    queryKey: ['groups', isProviderEdition ? 'partner' : tag],
    queryFn: isProviderEdition ? getGroupsPartner : () => getGroups(tag),
  });
  useFreshData(refetch);
  // After a failure the page stands, also while it asks again.
  if (!isFetched) {
    // `isPending` would not do as the condition: it turns true again when a query without data is
    // refetched, and the spinner would then replace the page.
    return (
      <Screen style={styles.waiting}>
        <Spinner size={50} />
        <DefaultText>Fetching data</DefaultText>
      </Screen>
    );
  }
  // After a failure without earlier data, `data` is undefined. The group grids are then left out,
  // while the headings and tiles stay, the tiles with no `url`.
  const links = data?.links;
  return (
    <Page title="Community" isWide>
      <ScrollView style={styles.fill} contentContainerStyle={styles.body}>
        {data && data.private.length > 0 && (
          <View>
            <CardHeading title="Private Groups" />
            <GroupGrid groups={data.private} />
          </View>
        )}
        <View>
          <CardHeading title="Groups" />
          <DefaultText size={12} color={PALETTE.gray[500]} style={styles.subtitle}>
            {SUBTITLE}
          </DefaultText>
          {data && data.public.length > 0 && <GroupGrid groups={data.public} />}
        </View>
        <View>
          <CardHeading title="Your Profile" />
          <View style={styles.tiles}>
            <ProfileTile
              title="Friends"
              icon={<FriendsMan size={20} />}
              color={PALETTE.sky[100]}
              url={links?.friends}
            />
            <ProfileTile
              title="Activity"
              icon={<Ionicons name="options-outline" size={20} color={PALETTE.violet[600]} />}
              color={PALETTE.violet[100]}
              url={links?.activity}
            />
            <ProfileTile
              title="Message"
              icon={<MessageIcon size={20} />}
              color={PALETTE.orange[100]}
              url={links?.messages}
            />
          </View>
        </View>
      </ScrollView>
      <CommunityTabs />
    </Page>
  );
}

/**
 * `fill` gives the scroll view the height that `CommunityTabs` leaves, so the groups scroll and
 * the tabs do not.
 */
const styles = StyleSheet.create({
  waiting: { alignItems: 'center', justifyContent: 'center', gap: SPACE.md },
  fill: { flex: 1 },
  body: {
    gap: SPACE.xl,
    paddingTop: SPACE.lg,
    paddingBottom: SPACE.xl,
    paddingHorizontal: GUTTER,
  },
  subtitle: { marginBottom: SPACE.md },
  tiles: { flexDirection: 'row', justifyContent: 'center', gap: SPACE.sm },
});
