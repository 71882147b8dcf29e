import { queryOptions } from '@tanstack/react-query';
import { call, post } from '../core/http/call';
import { listOf } from '../core/http/listOf';
import { path, query } from '../core/http/path';
import type { Newest } from '../core/http/saveOver';
import type {
  ClientServices,
  CompletedPage,
  Pathway,
  PathwayService,
  ProviderMetadata,
  ProviderService,
  SelectedPathways,
  ServicePathways,
  UncelebratedActivity,
  UserActivity,
} from './records';

/** Query keys by their first word: whoever marks a word stale reaches every service and language. */
export const pathwayKeys = {
  /** Today's activities of a service, or all of them: one must not pass for the other. */
  activities: (service: number, language: string, all = false) =>
    all
      ? ['fetchServiceActivities', service, language, 'all']
      : ['fetchServiceActivities', service, language],
  selected: (service: number, language: string) => ['fetchUserSelectedPathways', service, language],
  catalogue: (service: number, language: string) => ['fetchServicePathway', service, language],
  completed: (page: number, language: string) => [
    'fetchCompletedPathwayUserActivity',
    page,
    language,
  ],
  uncelebrated: () => ['fetchUncelebratedActivity'],
  services: () => ['fetchSubscribedServices'],
  corporate: () => ['hasCorporateActivities'],
  providerServices: () => ['fetchProviderServices'],
  providerCatalogue: (service: number) => ['fetchProviderServicePathway', service],
  providerActivities: (service = 0) => ['fetchProviderServiceActivities', service],
  providerMetadata: (service = 0) => ['fetchProviderMetadata', service],
  clientServices: (client: number) => ['fetchClientServices', client],
  clientSelected: (service: number, client: number) => [
    'fetchUserSelectedPathways',
    'client',
    client,
    service,
  ],
  clientCatalogue: (service: number, client: number) => [
    'fetchServicePathway',
    'client',
    client,
    service,
  ],
  clientActivities: (service: number, client: number) => [
    'fetchServiceActivities',
    'client',
    client,
    service,
  ],
  clientCompleted: (page: number, client: number, language: string) => [
    'fetchCompletedPathwayUserActivity',
    'client',
    client,
    page,
    language,
  ],
};

const failure = 'Something went wrong Pathway';

/** The server wants what says nothing (no service, a switch that is off, no language) left out. */
const given = (values: Record<string, string | number | boolean | undefined>) =>
  query(Object.fromEntries(Object.entries(values).filter(([, value]) => value)));

/** One entry without its activity must not take the others along. */
async function activitiesOf(
  asked: Promise<{ user_activity?: UserActivity[] | null } | null>,
): Promise<UserActivity[]> {
  return listOf((await asked)?.user_activity, 'activity');
}
async function selectedOf(asked: Promise<Partial<SelectedPathways> | null>) {
  const answer = await asked;
  return { pathways: listOf(answer?.pathways, 'id'), stats: answer?.stats ?? undefined };
}
async function catalogueOf(
  asked: Promise<{ data?: Partial<ServicePathways> | null } | null>,
): Promise<ServicePathways> {
  const data = (await asked)?.data;
  return {
    corporate_pathway: listOf(data?.corporate_pathway, 'id'),
    general_pathway: listOf(data?.general_pathway, 'id'),
  };
}
async function completedOf(
  asked: Promise<{ data?: Partial<CompletedPage> | null } | null>,
): Promise<CompletedPage> {
  const data = (await asked)?.data;
  return {
    activities: listOf(data?.activities, 'activity'),
    totalRecords: data?.totalRecords ?? 0,
  };
}
const rowsOf = async <Row>(asked: Promise<{ data?: Row[] | null } | null>): Promise<Row[]> =>
  listOf((await asked)?.data);

/** Today's activities, or every one of the service. Service 0 stands for all services. */
export const fetchServiceActivities = (serviceId: number, allActivity: boolean, langCode: string) =>
  activitiesOf(
    call(`/pathway/activity${given({ serviceId, allActivity, langCode })}`, { failure }),
  );

export const markActivityComplete = ({
  userActivityId,
  skip = false,
}: {
  userActivityId: number;
  skip?: boolean;
}) =>
  call('/pathway/activity', {
    method: 'PATCH',
    body: { userActivityId, skip },
    failure: 'Something went wrong Pathway!',
  });

/** An activity whose completion the user has not been congratulated on yet. */
export const fetchUncelebratedActivity = async (): Promise<UncelebratedActivity | null> => {
  const answer = await call<{ data?: UncelebratedActivity | null }>(
    '/pathway/activity/uncelebrated',
  );
  return answer?.data?.id ? answer.data : null;
};

export const acknowledgeConfetti = (userActivityId: number) =>
  call('/pathway/activity/confetti-ack', {
    method: 'PATCH',
    body: { userActivityId },
    failure: 'Failed to acknowledge confetti',
  });

export const COMPLETED_PAGE = 5;
/** Pages count from 1. */
export const fetchCompletedPathwayUserActivity = (page: number, langCode = 'en') =>
  completedOf(call(`/pathway/activity-completed${given({ page, langCode })}`, { failure }));

export const fetchUserSelectedPathways = (serviceId: number, langCode: string) =>
  selectedOf(call(`/pathway${given({ serviceId, langCode })}`, { failure }));

export const fetchServicePathway = (serviceId: number, langCode: string) =>
  catalogueOf(call(`/pathway/by-service${given({ serviceId, langCode })}`, { failure }));

export const selectedQuery = (serviceId: number, language: string) =>
  queryOptions({
    queryKey: pathwayKeys.selected(serviceId, language),
    queryFn: () => fetchUserSelectedPathways(serviceId, language),
  });

/** What saving replaces of it. */
export const idsOf = ({ pathways }: SelectedPathways) => pathways.map(({ id }) => id);

interface PathwayChoice {
  pathwayIds: Newest<number[]>;
  serviceId: number;
}

/** Takes the place of what the user had chosen of the service. */
export const subscribePathway = (choice: PathwayChoice) =>
  post('/pathway/subscribe', choice, failure);

/** The services in which the user has pathways. */
export const fetchSubscribedServices = () =>
  rowsOf<PathwayService>(call('/pathway/service/meta', { failure }));

/** Whether the user's organisation has pathway activities. */
export const hasCorporateActivities = async (): Promise<boolean> => {
  const answer = await call<{ data?: boolean }>('/pathway/has-corporate-activities', {
    failure: 'Something went wrong!',
  });
  return answer?.data === true;
};

// An expert's own pathway, which raises their score.

export const fetchProviderServices = () =>
  rowsOf<ProviderService>(call('/pathway/provider/services'));

export const fetchProviderServicePathway = (service: number) =>
  rowsOf<Pathway>(call(path`/pathway/provider/services/${service}`));

export const updateProviderPathwaySubscription = () =>
  post('/pathway/provider/update-subscription');

export const assignProviderServiceActivities = (serviceId: number) =>
  post('/pathway/provider/activities/assign', { serviceId });

export const fetchProviderServiceActivities = (serviceId = 0) =>
  activitiesOf(call(`/pathway/provider/activities${query({ serviceId })}`));

export const fetchProviderMetadata = async (serviceId = 0): Promise<ProviderMetadata> => {
  const answer = await call<Partial<ProviderMetadata>>(
    `/pathway/provider/meta${query({ serviceId })}`,
  );
  return { services: listOf(answer?.services, 'id'), stats: answer?.stats ?? undefined };
};

// One client's pathway, as their expert sees it. The client stands in the path and in the query.

export const fetchClientServices = async (client: number): Promise<ClientServices> => {
  const answer = await call<Partial<ClientServices>>(
    path`/pathway/provider/client/${client}/services`,
  );
  return { data: listOf(answer?.data, 'id'), client_name: answer?.client_name ?? '' };
};

export const fetchClientSelectedPathways = (serviceId: number, client_id: number) =>
  selectedOf(
    call(path`/pathway/provider/client/${client_id}` + given({ serviceId, client_id }), {
      failure,
    }),
  );

export const clientSelectedQuery = (serviceId: number, client: number) =>
  queryOptions({
    queryKey: pathwayKeys.clientSelected(serviceId, client),
    queryFn: () => fetchClientSelectedPathways(serviceId, client),
  });

export const fetchClientServicePathway = (serviceId: number, client_id: number) =>
  catalogueOf(
    call(path`/pathway/provider/client/${client_id}/by-service` + given({ serviceId, client_id }), {
      failure,
    }),
  );

export const fetchClientServiceActivities = (
  serviceId: number,
  allActivity: boolean,
  client_id: number,
) =>
  activitiesOf(
    call(
      path`/pathway/provider/client/${client_id}/activity` +
        given({ serviceId, allActivity, client_id }),
      { failure },
    ),
  );

export const subscribeClientPathway = ({
  client_id,
  ...choice
}: PathwayChoice & { client_id: number }) =>
  post(path`/pathway/provider/client/${client_id}/subscribe`, choice, failure);

export const fetchCompletedClientPathwayUserActivity = (
  page: number,
  client: number,
  langCode = 'en',
) =>
  completedOf(
    call(path`/pathway/provider/client/${client}/activity-completed` + given({ page, langCode }), {
      failure,
    }),
  );
