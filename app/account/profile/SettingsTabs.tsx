import Feather from '@expo/vector-icons/Feather';
import { StyleSheet } from 'react-native';
import { COLORS, PALETTE } from '../../core/config/constants/colors';
import { TabBar, type TabKey, type TabTitle } from '../../ui/TabBar';
import { RADIUS, SHADOW } from '../../ui/theme';
import type { IconName } from '../cards';

const tab = (key: string, title: string, icon: IconName): TabTitle => ({
  key,
  title,
  icon: (color) => <Feather name={icon} size={22} color={color} />,
});
const tabs = [
  tab('profile', 'Profile Information', 'user'),
  tab('security', 'Security Settings', 'shield'),
  tab('notifications', 'Notification preferences', 'bell'),
];

/** Signs alone: the titles would not stand side by side on a phone. */
export const SettingsTabs = (choice: { chosen: TabKey; onChoose: (key: TabKey) => void }) => (
  <TabBar
    {...choice}
    tabs={tabs}
    color={COLORS.blueDark}
    idleColor={COLORS.textColorLight}
    barStyle={styles.bar}
    chosenStyle={styles.chosen}
  />
);

const styles = StyleSheet.create({
  bar: {
    minHeight: 50,
    borderBottomWidth: 0,
    borderRadius: RADIUS.md,
    overflow: 'hidden',
    backgroundColor: 'white',
    ...SHADOW.card,
  },
  chosen: { backgroundColor: PALETTE.blue[50] },
});
