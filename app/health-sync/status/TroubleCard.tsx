/*
 * Offers help with a sync: its button opens the troubleshooting page of the content site in the
 * `WebView` screen.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet } from 'react-native';
import { sites } from '../../core/config/servers';
import { Card } from '../../ui/Card';
import { FormButton } from '../../ui/FormButton';
import { DefaultText } from '../../ui/text';
import { PALETTE, SPACE } from '../../ui/theme';
import type { HealthDataType } from '../records';

/**
 * `type` goes into the sentence as it is, not as the name that `itemOf` gives. The address does
 * not depend on it.
 */
export function TroubleCard({ type }: { type: HealthDataType }) {
  const navigation = useNavigation();
  return (
    <Card style={styles.card}>
      <DefaultText size={14} color={PALETTE.gray[600]}>
        {`Having trouble syncing your ${type} or encountering another issue? Try troubleshooting.`}
      </DefaultText>
      <FormButton
        label="Troubleshoot"
        icon="settings-outline"
        onPress={() =>
          navigation.navigate('WebView', { url: `${sites.content}/health-troubleshoot` })
        }
      />
    </Card>
  );
}

const styles = StyleSheet.create({ card: { gap: SPACE.md } });
