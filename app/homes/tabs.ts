import { ChatIcon, HomeIcon, ProfileIcon } from '../icons/navigation';
import type { Tab } from '../ui/BottomNav';

/** What the homes call the tab of experts and chats. */
const chatTabs = {
  therapy: { name: 'Therapy', langToken: 'experts' },
  therapist: { name: 'Therapist', langToken: 'therapist' },
  experts: { name: 'Experts', langToken: 'experts' },
};
export type ChatTab = keyof typeof chatTabs;

const tabsWith = (chatTab: ChatTab): Tab[] => [
  { name: 'Home', langToken: 'home', Icon: HomeIcon, screen: 'Home' },
  { ...chatTabs[chatTab], Icon: ChatIcon, screen: 'Chat' },
  { name: 'Profile', langToken: 'profile', Icon: ProfileIcon, screen: 'Profile' },
];

/** Made once, so that the tab bar looks its texts up once. */
export const homeTabs: Record<ChatTab, Tab[]> = {
  therapy: tabsWith('therapy'),
  therapist: tabsWith('therapist'),
  experts: tabsWith('experts'),
};
