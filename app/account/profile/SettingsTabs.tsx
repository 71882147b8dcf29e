/*
 * Draws the tab row of the settings page from a fixed list, while the caller holds the chosen key.
 */
import Feather from '@expo/vector-icons/Feather';
import { StyleSheet } from 'react-native';
import { Card } from '../../ui/Card';
import { TabBar, type TabKey, type TabTitle } from '../../ui/TabBar';
import type { IconName } from '../cards';

const tab = (key: string, title: string, icon: IconName): TabTitle => ({
  key,
  title,
  icon: (color) => <Feather name={icon} size={22} color={color} />,
});
/**
 * AboutMe compares the chosen key with these same strings. A key changed here alone would leave
 * its tab without content.
 */
const tabs = [
  tab('profile', 'Profile Information', 'user'),
  tab('security', 'Security Settings', 'shield'),
  tab('notifications', 'Notification preferences', 'bell'),
];

/** Signs alone: the titles would not stand side by side on a phone. */
export const SettingsTabs = (choice: { chosen: TabKey; onChoose: (key: TabKey) => void }) => (
  <Card style={styles.card}>
    <TabBar {...choice} tabs={tabs} />
  </Card>
);

const styles = StyleSheet.create({ card: { padding: 0, overflow: 'hidden' } });
