/*
 * Lays out the page on which new clients are invited: the service on top and, below it, the form
 * for one client or for a batch, as `mode` says. `useAddClients` is called once here and its
 * result is spread into all the parts, so they work on the same state.
 */
import { StyleSheet, View } from 'react-native';
import { Card } from '../../../ui/Card';
import { InputDropMenu } from '../../../ui/inputs/InputDropMenu';
import { RetryLine } from '../../../ui/Loaded';
import { Page } from '../../../ui/Page';
import { RevealingPage } from '../../../ui/RevealingPage';
import { DefaultText, Small } from '../../../ui/text';
import { COLORS, RADIUS, SPACE, TOUCH } from '../../../ui/theme';
import { ClientBatch } from './ClientBatch';
import { SingleClient } from './SingleClient';
import { type AddClients, useAddClients } from './useAddClients';

/** Where an expert enters new clients, who are invited at once. */
export function AddClient() {
  const form = useAddClients();
  return (
    <Page title="Add New Client">
      <RevealingPage bottomOffset={72} contentContainerStyle={styles.content}>
        <Card style={styles.form}>
          <ServiceField {...form} />
          {form.mode === 'single' ? <SingleClient {...form} /> : <ClientBatch {...form} />}
        </Card>
      </RevealingPage>
    </Page>
  );
}

function ServiceField({ services, only, serviceId, setService, isSaving }: AddClients) {
  // The retry line takes the field's place only when there is nothing to show. A failed refresh
  // with older data keeps the menu, and during a retry `isFetching` brings the menu back with its
  // loading text.
  if (services.error && !services.data && !services.isFetching) {
    return <RetryLine error={services.error} retry={() => void services.refetch()} />;
  }
  // With a single service there is nothing to pick, so its name stands as plain text. This branch
  // does not call `setService`.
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
  // The menu's value is turned into a number before it is stored, as `setService` takes a numeric
  // id. The menu is locked while saving so that the service cannot change under a request already
  // on its way.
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
  content: { padding: SPACE.lg },
  form: { gap: SPACE.lg },
  only: {
    minHeight: TOUCH,
    justifyContent: 'center',
    marginTop: SPACE.xs,
    paddingHorizontal: SPACE.md,
    borderRadius: RADIUS.sm,
    backgroundColor: COLORS.lightGrey,
  },
});
