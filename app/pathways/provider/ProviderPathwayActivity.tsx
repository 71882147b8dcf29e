/*
 * Shows an expert their own figures, open tasks and completed activities. The chosen service
 * drives the page: a change asks the server to assign that service's activities, and gives the two
 * queries new keys. Once the assignment has succeeded a refresh follows, so the queries need not
 * wait for it. The history has its own page number and does not depend on the service.
 */
import { useNavigation } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { useEffect, useState } from 'react';
import { usePageTexts } from '../../core/i18n/useTranslate';
import {
  assignProviderServiceActivities,
  fetchProviderMetadata,
  fetchProviderServiceActivities,
  pathwayKeys,
  updateProviderPathwaySubscription,
} from '../api';
import { refreshExpertsPathway } from '../refresh';
import { ActivitiesCard } from '../sections/ActivitiesCard';
import { CompletedActivities } from '../sections/CompletedActivities';
import { failureOf } from '../sections/failureOf';
import { PathwayHeader, serviceOptions } from '../sections/PathwayHeader';
import { PathwayPage } from '../sections/PathwayPage';
import { ProviderPathwayStats } from '../sections/PathwayStats';
import { useOpenCompletedActivityHandler } from '../sections/useOpenCompletedActivityHandler';
import { pathwayTexts } from '../texts';
import { useDaily } from '../useDaily';

/** An expert's own pathway: what they do here raises their score, and who finds them. */
export function ProviderPathwayActivity() {
  const t = usePageTexts(pathwayTexts);
  const navigation = useNavigation();
  // The page opens on 0, the value that also goes to the server until a service is picked.
  const [serviceId, select] = useState(0);
  const [page, setPage] = useState(1);
  const openCompletedActivity = useOpenCompletedActivityHandler(t);

  // The server gives out a service's activities when it is asked to. Without them the page shows what
  // there is.
  useEffect(() => {
    // Neither request waits for the other, and both run again for each service picked. A failure
    // is swallowed, and a failed assignment also skips the refresh, since it brought nothing new.
    updateProviderPathwaySubscription().catch(() => {});
    assignProviderServiceActivities(serviceId).then(refreshExpertsPathway, () => {});
  }, [serviceId]);

  // The key changes with the service, so there is no data at first for one not seen before. The
  // placeholder then keeps the picker filled, while the missing stats hide the figures of the
  // former service. On the very first load there is no last result, hence no placeholder, and the
  // picker is told that it is loading.
  const standing = useQuery({
    queryKey: pathwayKeys.providerMetadata(serviceId),
    queryFn: () => fetchProviderMetadata(serviceId),
    // The choice of services stays; the figures are another service's.
    placeholderData: (last) => last && { services: last.services, stats: undefined },
  });
  const activities = useQuery({
    queryKey: pathwayKeys.providerActivities(serviceId),
    queryFn: () => fetchProviderServiceActivities(serviceId),
  });
  useDaily(standing);
  useDaily(activities);

  return (
    <PathwayPage
      title={t['your-pathway']}
      choice={
        <PathwayHeader
          availableServices={serviceOptions(standing.data?.services, 'All')}
          selectedServiceId={serviceId}
          setSelectedServiceId={select}
          isLoading={standing.isLoading}
        />
      }
      failure={failureOf(standing, activities)}
    >
      {standing.data?.stats && <ProviderPathwayStats stats={standing.data.stats} />}
      <ActivitiesCard
        title={t['tasks-to-boost-your-score']}
        text={t['tasks-to-boost-your-score-sub']}
        activities={activities}
        empty={[
          t['no-task-available-now-provider'],
          t['stay-tuned-exciting-activities-are-on-the-way-provider'],
        ]}
        viewAll={{
          label: t['view-all'],
          // Opens the full list for the service that is picked at the time of the tap.
          onPress: () => navigation.navigate('PathwayActivityList', { serviceId }),
        }}
      />
      <CompletedActivities
        page={page}
        setPage={setPage}
        openCompletedActivity={openCompletedActivity}
      />
    </PathwayPage>
  );
}
