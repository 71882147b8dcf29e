import { StyleSheet, View } from 'react-native';
import { Card } from '../../../ui/Card';
import { InputDropMenu } from '../../../ui/inputs/InputDropMenu';
import { RetryLine } from '../../../ui/Loaded';
import { ScrollableScreen } from '../../../ui/Screen';
import { TitleBar } from '../../../ui/TitleBar';
import { DefaultText, Small } from '../../../ui/text';
import { COLORS, RADIUS, SPACE, TOUCH } from '../../../ui/theme';
import { ClientBatch } from './ClientBatch';
import { SingleClient } from './SingleClient';
import { type AddClients, useAddClients } from './useAddClients';

/** Where an expert enters new clients, who are invited at once. */
export function AddClient() {
  const form = useAddClients();
  return (
    <ScrollableScreen style={styles.screen} header={<TitleBar title="Add New Client" />}>
      <Card style={styles.form}>
        <ServiceField {...form} />
        {form.mode === 'single' ? <SingleClient {...form} /> : <ClientBatch {...form} />}
      </Card>
    </ScrollableScreen>
  );
}

function ServiceField({ services, only, serviceId, setService, isSaving }: AddClients) {
  if (services.error && !services.data && !services.isFetching) {
    return <RetryLine error={services.error} retry={() => void services.refetch()} />;
  }
  if (only) {
    return (
      <View>
        <Small poppins>Service *</Small>
        <View style={styles.only}>
          <DefaultText size={14}>{only.service_name}</DefaultText>
        </View>
      </View>
    );
  }
  return (
    <InputDropMenu
      label="Service *"
      placeholder={services.isLoading ? 'Loading services...' : 'Select service'}
      options={(services.data ?? []).map(({ id, service_name }) => ({
        label: service_name,
        value: id,
      }))}
      value={serviceId}
      onChange={(id) => setService(Number(id))}
      disabled={services.isLoading || isSaving}
    />
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: COLORS.screenBg },
  form: { gap: SPACE.lg, margin: SPACE.lg },
  only: {
    minHeight: TOUCH,
    justifyContent: 'center',
    marginTop: SPACE.xs,
    paddingHorizontal: SPACE.md,
    borderRadius: RADIUS.sm,
    backgroundColor: COLORS.lightGrey,
  },
});
