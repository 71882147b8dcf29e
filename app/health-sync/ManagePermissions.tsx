import { ScrollView, StyleSheet } from 'react-native';
import { MenuSection } from '../ui/MenuSection';
import { Screen } from '../ui/Screen';
import { TitleBar } from '../ui/TitleBar';
import { COLORS, COLUMN, SPACE } from '../ui/theme';
import { health_data_items } from './healthItems';

/** The kinds of data that can be synced, each with a screen of its own. */
export const ManagePermissions = () => (
  <Screen style={styles.screen}>
    <TitleBar title="Health Permissions" />
    <ScrollView contentContainerStyle={styles.content}>
      <MenuSection
        rows={health_data_items.map(({ name, data_type, Icon }) => ({
          text: name,
          icon: <Icon size={30} />,
          opens: { screen: 'ViewPermissionStatus', params: { type: data_type } },
        }))}
      />
    </ScrollView>
  </Screen>
);

const styles = StyleSheet.create({
  screen: { backgroundColor: COLORS.screenBg },
  content: { ...COLUMN, padding: SPACE.lg },
});
