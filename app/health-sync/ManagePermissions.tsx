import { ScrollView, StyleSheet } from 'react-native';
import { MenuSection } from '../ui/MenuSection';
import { Page } from '../ui/Page';
import { SPACE } from '../ui/theme';
import { health_data_items } from './healthItems';

/** The kinds of data that can be synced, each with a screen of its own. */
export const ManagePermissions = () => (
  <Page title="Health Permissions">
    <ScrollView contentContainerStyle={styles.content}>
      <MenuSection
        rows={health_data_items.map(({ name, data_type, Icon }) => ({
          text: name,
          icon: <Icon size={30} />,
          opens: { screen: 'ViewPermissionStatus', params: { type: data_type } },
        }))}
      />
    </ScrollView>
  </Page>
);

const styles = StyleSheet.create({
  content: { padding: SPACE.lg },
});
