/*
 * Finds out which service of a client to show and hands it to the page's content. The route gives
 * the client and perhaps a service, and the client's services are loaded for the picker and for
 * the name in the title. Both levels are keyed, so another client or another service starts with
 * fresh state.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useParams } from '../../core/navigation/useParams';
import { NotLoaded, useFreshQuery } from '../../ui/Loaded';
import { DefaultText } from '../../ui/text';
import { PALETTE, SPACE } from '../../ui/theme';
import { fetchClientServices, pathwayKeys } from '../api';
import { RowsWaiting } from '../RowsWaiting';
import { PathwayHeader } from '../sections/PathwayHeader';
import { PathwayPage } from '../sections/PathwayPage';
import { ClientPathway } from './ClientPathway';

/** One client's pathways, for their expert, who may choose others for the client. */
export function ProviderClientPathwayView() {
  const { userId, serviceId } = useParams<'ProviderClientPathwayView'>();
  // Another client for the open screen is a new opening.
  return <Client key={`${userId} ${serviceId}`} userId={userId} first={serviceId} />;
}

/**
 * Without a service in the route, first is undefined and the loaded list decides.
 */
function Client({ userId, first }: { userId: number; first?: number }) {
  const client = useQuery({
    queryKey: pathwayKeys.clientServices(userId),
    queryFn: () => fetchClientServices(userId),
  });
  useFreshQuery(client);
  const { data: services = [], client_name: name } = client.data ?? {};
  // React reads first only when the component mounts. A changed route parameter takes effect
  // through the key set by the parent.
  const [chosen, choose] = useState(first);
  // A choice wins over the list. With services 7 and 9 and none in the route, 7 is shown, and
  // after a tap on 9, 9. A service given by the route is shown without waiting for the list. With
  // neither, this stays undefined and the page shows that it is loading, has failed or has no
  // services.
  const serviceId = chosen ?? services[0]?.id;
  return (
    <PathwayPage
      title={name ? `${name}'s Pathway` : 'Client Pathway'}
      choice={
        services.length > 1 && (
          <PathwayHeader
            availableServices={services.map(({ id, display_name, service_name }) => ({
              value: String(id),
              label: display_name || service_name,
            }))}
            selectedServiceId={serviceId ?? 0}
            setSelectedServiceId={choose}
          />
        )
      }
    >
      {serviceId !== undefined ? (
        <ClientPathway key={serviceId} userId={userId} serviceId={serviceId} />
      ) : client.data ? (
        <DefaultText size={15} color={PALETTE.gray[500]} style={styles.none}>
          No services available for this client
        </DefaultText>
      ) : (
        <NotLoaded query={client} waiting={<RowsWaiting />} />
      )}
    </PathwayPage>
  );
}

const styles = StyleSheet.create({
  none: { marginTop: SPACE.xxl, textAlign: 'center' },
});
