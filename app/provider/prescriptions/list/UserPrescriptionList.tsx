/*
 * Lists the prescriptions between the signed-in person and one other, page by page, for both
 * editions of the app. The chosen service is the state that steers it: it is part of the query
 * key, of the request and of the list's own key, so a new choice brings other pages and starts at
 * the top. Clients get the menu of services, while experts get the button that creates a
 * prescription.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { isProviderEdition } from '../../../core/config/editions';
import { useParams } from '../../../core/navigation/useParams';
import { typedUseSelector } from '../../../core/store';
import { FormButton } from '../../../ui/FormButton';
import { KeyboardFoot } from '../../../ui/KeyboardFoot';
import { ChoicePop } from '../../../ui/MenuPop';
import { Page } from '../../../ui/Page';
import { PagedList } from '../../../ui/PagedList';
import { RowGap } from '../../../ui/RowGap';
import { SPACE } from '../../../ui/theme';
import { usePages } from '../../../ui/usePages';
import { useScreensAhead } from '../../../ui/useScreensAhead';
import { get_prescription_list } from '../api';
import { LISTS } from '../queries';
import { useNewPrescription } from '../useNewPrescription';
import { PrescriptionCard } from './PrescriptionCard';

const SIZE = 10;

/** An expert's prescriptions for a client, or what a client has from an expert. */
export function UserPrescriptionList() {
  // The user_id is the other party in both editions: the client when an expert looks, the expert
  // when a client does.
  const { user_id, service_id: first } = useParams<'PrescriptionList'>();
  // The service from the route is only the starting choice. The menu that changes it is absent in
  // the provider edition, so there the list and the Create button keep to the same service.
  const [service_id, setService] = useState(first);
  const pages = usePages({
    queryKey: [...LISTS, user_id, service_id],
    // Pages are counted from 1 in the request, so page 0 here asks for page 1 with up to ten
    // entries. The edition decides under which name the other party's id is sent.
    read: (page) =>
      get_prescription_list({
        page: page + 1,
        size: SIZE,
        service_id,
        ...(isProviderEdition ? { user_id } : { provider_id: user_id }),
      }),
  });
  return (
    <Page
      title="Prescriptions"
      choice={!isProviderEdition && <Services chosen={service_id} onChoose={setService} />}
    >
      <PagedList
        // Another list begins at its top.
        key={service_id}
        query={pages}
        keyOf={({ id }) => id}
        canPull
        empty="No prescriptions found"
        contentContainerStyle={styles.content}
        ItemSeparatorComponent={RowGap}
        renderItem={({ item }) => <PrescriptionCard prescription={item} />}
      />
      {isProviderEdition && <Create userId={user_id} serviceId={first} />}
    </Page>
  );
}

interface ServicesProps {
  chosen: number | undefined;
  onChoose: (serviceId: number) => void;
}

/**
 * Offers the services held in the store by name and reports the id of the chosen one. Without a
 * service in the route, chosen is undefined and no option matches it.
 */
function Services({ chosen, onChoose }: ServicesProps) {
  const services = typedUseSelector((state) => state.services);
  return (
    <View style={styles.menu}>
      <ChoicePop
        options={services.map(({ id, name }) => ({ label: name, value: id }))}
        value={chosen}
        onChange={onChoose}
      />
    </View>
  );
}

/**
 * A component of its own, so that the hooks for starting a prescription run only where the button
 * is shown. The button is busy for as long as the start is pending.
 */
function Create({ userId, serviceId }: { userId: number; serviceId?: number }) {
  useScreensAhead('EditPrescription');
  const { begin, isPending } = useNewPrescription(userId, serviceId);
  return (
    <KeyboardFoot>
      <FormButton label="Create +" isBusy={isPending} onPress={begin} />
    </KeyboardFoot>
  );
}

const styles = StyleSheet.create({
  content: { padding: SPACE.lg },
  menu: { maxWidth: '50%' },
});
