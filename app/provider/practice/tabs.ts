import { ChatIcon, HomeIcon, ProfileIcon } from '../../icons/navigation';
import type { Tab } from '../../ui/BottomNav';

const tabsWith = (chat: Pick<Tab, 'name' | 'langToken'>): Tab[] => [
  { name: 'Home', langToken: 'home', Icon: HomeIcon, screen: 'Home' },
  { ...chat, Icon: ChatIcon, screen: 'Chat' },
  { name: 'Profile', langToken: 'profile', Icon: ProfileIcon, screen: 'Profile' },
];

/** The tabs of the home and of the account, made once so that the bar looks its texts up once. */
export const practiceTabs = {
  home: tabsWith({ name: 'Chats', langToken: 'chats' }),
  account: tabsWith({ name: 'Chat', langToken: 'Chat' }),
};
