import Feather from '@expo/vector-icons/Feather';
import { StyleSheet, View } from 'react-native';
import { COLORS, PALETTE } from '../../core/config/constants/colors';
import { Press } from '../../ui/Press';
import { RADIUS, SHADOW, SPACE } from '../../ui/theme';
import type { IconName } from '../cards';

export type TabKey = 'profile' | 'security' | 'notifications';

const tabs: { key: TabKey; title: string; icon: IconName }[] = [
  { key: 'profile', title: 'Profile Information', icon: 'user' },
  { key: 'security', title: 'Security Settings', icon: 'shield' },
  { key: 'notifications', title: 'Notification preferences', icon: 'bell' },
];

/** Signs alone: the titles would not stand side by side on a phone. */
export const SettingsTabs = ({
  chosen,
  onChoose,
}: {
  chosen: TabKey;
  onChoose: (key: TabKey) => void;
}) => (
  <View accessibilityRole="tablist" style={styles.bar}>
    {tabs.map(({ key, title, icon }) => {
      const isChosen = key === chosen;
      return (
        <Press
          key={key}
          accessibilityRole="tab"
          accessibilityLabel={title}
          aria-selected={isChosen}
          onPress={() => onChoose(key)}
          style={[styles.tab, isChosen && styles.chosen]}
        >
          <Feather
            name={icon}
            size={22}
            color={isChosen ? COLORS.blueDark : COLORS.textColorLight}
          />
        </Press>
      );
    })}
  </View>
);

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    overflow: 'hidden',
    borderRadius: RADIUS.md,
    backgroundColor: 'white',
    ...SHADOW.card,
  },
  tab: {
    flex: 1,
    alignItems: 'center',
    paddingVertical: SPACE.md,
    borderBottomWidth: 3,
    borderBottomColor: 'transparent',
  },
  chosen: { backgroundColor: PALETTE.blue[50], borderBottomColor: COLORS.blueDark },
});
