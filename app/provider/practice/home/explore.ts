import Feather from '@expo/vector-icons/Feather';
import FontAwesome from '@expo/vector-icons/FontAwesome';
import Ionicons from '@expo/vector-icons/Ionicons';
import type { ComponentProps } from 'react';
import type { KeyServicesHomeCard } from '../../../homes';
import { FaCoins, RiUserAddFill } from '../../../icons/glyphs';

/** All that belongs to a practice. Made once, since the card folds up when it is given other data. */
export const explore: ComponentProps<typeof KeyServicesHomeCard>['data'] = {
  title: 'Explore',
  content: [
    {
      title: 'Clients',
      content: { iconComponent: Ionicons, icon: 'people', color: 'teal' },
      screen: 'EHRClients',
    },
    {
      title: 'Requests',
      content: { iconComponent: RiUserAddFill, color: 'blue' },
      screen: 'ClientRequests',
    },
    {
      title: 'Sessions',
      content: { iconComponent: Ionicons, icon: 'videocam', color: 'sky' },
      screen: 'Sessions',
    },
    {
      title: 'My Profile',
      content: { iconComponent: Ionicons, icon: 'person', color: 'red' },
      screen: 'ViewProfile',
    },
    {
      title: 'Billing',
      content: { iconComponent: FontAwesome, icon: 'money', color: 'purple' },
      screen: 'Billing',
    },
    {
      title: 'Availability',
      content: { iconComponent: Feather, icon: 'calendar', color: 'yellow' },
      screen: 'Availability',
    },
    {
      title: 'Grow',
      content: { iconComponent: Feather, icon: 'trending-up', color: 'pink' },
      screen: 'Grow',
    },
    {
      title: 'Premium',
      content: { iconComponent: FontAwesome, icon: 'star', color: 'green' },
      screen: 'Premium',
    },
    {
      title: 'Refer and Earn',
      content: { iconComponent: FaCoins, color: 'fuchsia' },
      screen: 'ComingSoon',
    },
  ],
};
