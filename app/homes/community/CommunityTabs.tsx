/*
 * Draws the bottom bar of the community screen with Community marked as the open tab. The route's
 * params go both into that tab's entry and to the bar itself, so the two describe the same place.
 */
import AntDesign from '@expo/vector-icons/AntDesign';
import Ionicons from '@expo/vector-icons/Ionicons';
import { useMemo } from 'react';
import { useParams } from '../../core/navigation/useParams';
import { HomeIcon, ProfileIcon } from '../../icons/navigation';
import { BottomNav, type Tab } from '../../ui/BottomNav';

/**
 * Wrapped so that the bar can hand over a colour alone; the glyph and its size are settled here.
 */
const ExpertsIcon = ({ color }: { color?: string }) => (
  <Ionicons name="chatbubbles-outline" size={20} color={color} />
);
const TeamIcon = ({ color }: { color?: string }) => (
  <AntDesign name="team" size={20} color={color} />
);

export function CommunityTabs() {
  const params = useParams<'Community'>();
  // The list keeps its identity until the params change, since they are the one value in it that
  // can differ between renders.
  const tabs = useMemo(
    (): Tab[] => [
      { name: 'Home', langToken: 'home', Icon: HomeIcon, screen: 'Home' },
      { name: 'Experts', langToken: 'experts', Icon: ExpertsIcon, screen: 'Chat' },
      // A press on the tab that is on show must not take its topic away.
      { name: 'Community', langToken: 'community', Icon: TeamIcon, screen: 'Community', params },
      { name: 'Profile', langToken: 'profile', Icon: ProfileIcon, screen: 'Profile' },
    ],
    [params],
  );
  return <BottomNav tabs={tabs} active="Community" activeParams={params} />;
}
