/*
 * Holds the requests for pathways and their activities, with the keys under which the answers are
 * cached. A fetch function builds its address, sends it through `call` and passes the answer
 * through a reader from the records, so callers get a known shape. The user's own pathway, an
 * expert's own and a client's have separate addresses but share readers. Where a client's key
 * shares its first word with the user's, 'client' comes second: the two are cached apart, yet go
 * stale together.
 */
import { queryOptions } from '@tanstack/react-query';
import { call, post } from '../core/http/call';
import { orNone } from '../core/http/orNone';
import { path, query } from '../core/http/path';
import type { Newest } from '../core/http/saveOver';
import { flag, list, maybe, record } from '../core/kinds';
import {
  type ClientServices,
  clientServices,
  completedPage,
  type ProviderMetadata,
  pathway,
  pathwayService,
  providerMetadata,
  providerService,
  type SelectedPathways,
  selectedPathways,
  servicePathways,
  type UncelebratedActivity,
  uncelebratedActivity,
  userActivity,
} from './records';

/** Query keys by their first word: marking a word stale reaches every service and language. */
export const pathwayKeys = {
  /** Today's activities of a service, or all of them: one must not pass for the other. */
  activities: (service: number, language: string, all = false) =>
    all
      ? ['fetchServiceActivities', service, language, 'all']
      : ['fetchServiceActivities', service, language],
  // Used both by selectedQuery and inside fetchUserSelectedPathways, so a change of its form
  // reaches both.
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
  // The default matches that of fetchProviderServiceActivities: leaving out the service in both
  // places gives a key ending in 0 and a request for service 0.
  providerActivities: (service = 0) => ['fetchProviderServiceActivities', service],
  providerMetadata: (service = 0) => ['fetchProviderMetadata', service],
  clientServices: (client: number) => ['fetchClientServices', client],
  // Service 3 of client 57 gives ['fetchUserSelectedPathways', 'client', 57, 3]. As the client
  // stands before the service, the first three words reach all services of that client.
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
  // The client comes before the page, so a key cut off after the client covers each of their pages
  // and languages.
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
const activities = record({ user_activity: list(userActivity, 'activity') });
/**
 * orNone gets the promise itself and not its answer, so a failed request is in its hands too.
 * catalogueOf awaits the request first, and a failure there goes straight on to the caller.
 */
const activitiesOf = async (asked: Promise<unknown>) =>
  (await orNone(activities, asked)).user_activity;
const catalogue = record({ data: servicePathways });
const catalogueOf = async (asked: Promise<unknown>) => catalogue(await asked).data;
const completed = record({ data: completedPage });
const completedOf = async (asked: Promise<unknown>) => (await orNone(completed, asked)).data;

/** Today's activities, or every one of the service. Service 0 stands for all services. */
export const fetchServiceActivities = (serviceId: number, allActivity: boolean, langCode: string) =>
  activitiesOf(
    call(`/pathway/activity${given({ serviceId, allActivity, langCode })}`, { failure }),
  );

/**
 * `userActivityId` is the id of the user's entry, as openActivity passes it, and not one from the
 * activity inside. `skip` is sent even when it is false.
 */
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
const uncelebrated = record({ data: maybe(uncelebratedActivity) });
/**
 * `read` may give nothing, hence the `?.` after it. An answer without data, or with data whose id
 * is 0 or missing, becomes null; it must not become undefined, which React Query does not accept
 * as a result.
 */
export const fetchUncelebratedActivity = async (): Promise<UncelebratedActivity | null> => {
  const answer = uncelebrated.read(await call('/pathway/activity/uncelebrated'));
  return answer?.data?.id ? answer.data : null;
};

export const acknowledgeConfetti = (userActivityId: number) =>
  call('/pathway/activity/confetti-ack', {
    method: 'PATCH',
    body: { userActivityId },
    failure: 'Failed to acknowledge confetti',
  });

/**
 * Not part of the request, which names only the page and the language: changing this number does
 * not change what is asked for.
 */
export const COMPLETED_PAGE = 5;
/** Pages count from 1. */
export const fetchCompletedPathwayUserActivity = (page: number, langCode = 'en') =>
  completedOf(call(`/pathway/activity-completed${given({ page, langCode })}`, { failure }));

/**
 * Service 0 is dropped by `given`, so (0, 'en') asks for `/pathway?langCode=en`. The key handed to
 * orNone has to be the one under which selectedQuery keeps the answer.
 */
export const fetchUserSelectedPathways = (serviceId: number, langCode: string) =>
  orNone(
    selectedPathways,
    call(`/pathway${given({ serviceId, langCode })}`, { failure }),
    pathwayKeys.selected(serviceId, langCode),
  );

export const fetchServicePathway = (serviceId: number, langCode: string) =>
  catalogueOf(call(`/pathway/by-service${given({ serviceId, langCode })}`, { failure }));

/**
 * Keeps the key and the request together, both made from the same two arguments, so an answer
 * cannot end up under another service or language.
 */
export const selectedQuery = (serviceId: number, language: string) =>
  queryOptions({
    queryKey: pathwayKeys.selected(serviceId, language),
    queryFn: () => fetchUserSelectedPathways(serviceId, language),
  });

/** What saving replaces of it. */
export const idsOf = ({ pathways }: SelectedPathways) => pathways.map(({ id }) => id);

/**
 * Shared by the user's own choice and by the one an expert makes for a client, which adds
 * `client_id`.
 */
interface PathwayChoice {
  pathwayIds: Newest<number[]>;
  serviceId: number;
}

/** Takes the place of what the user had chosen of the service. */
export const subscribePathway = (choice: PathwayChoice) =>
  post('/pathway/subscribe', choice, failure);

/** The services in which the user has pathways. */
const subscribed = record({ data: list(pathwayService, 'id') });
export const fetchSubscribedServices = async () =>
  (await orNone(subscribed, call('/pathway/service/meta', { failure }))).data;

const corporate = record({ data: flag });
/** Whether the user's organisation has pathway activities. */
export const hasCorporateActivities = async (): Promise<boolean> =>
  corporate(await call('/pathway/has-corporate-activities', { failure: 'Something went wrong!' }))
    .data;

// An expert's own pathway, which raises their score.

const ownServices = record({ data: list(providerService, 'id') });
/**
 * The reader is applied to the awaited answer without orNone, so a failed request rejects here.
 */
export const fetchProviderServices = async () =>
  ownServices(await call('/pathway/provider/services')).data;

const ownPathways = record({ data: list(pathway, 'id') });
export const fetchProviderServicePathway = async (service: number) =>
  ownPathways(await call(path`/pathway/provider/services/${service}`)).data;

export const updateProviderPathwaySubscription = () =>
  post('/pathway/provider/update-subscription');

export const assignProviderServiceActivities = (serviceId: number) =>
  post('/pathway/provider/activities/assign', { serviceId });

/**
 * Uses `query` and not `given`, which would drop the 0: called without an argument, it asks for
 * `?serviceId=0`.
 */
export const fetchProviderServiceActivities = (serviceId = 0) =>
  activitiesOf(call(`/pathway/provider/activities${query({ serviceId })}`));

export const fetchProviderMetadata = async (serviceId = 0): Promise<ProviderMetadata> =>
  providerMetadata(await call(`/pathway/provider/meta${query({ serviceId })}`));

// One client's pathway, as their expert sees it. The client stands in the path and in the query.

export const fetchClientServices = async (client: number): Promise<ClientServices> =>
  clientServices(await call(path`/pathway/provider/client/${client}/services`));

/**
 * The query is added outside the template, so the `path` tag deals with the client's id alone. For
 * service 0 only `client_id` is left in the query.
 */
export const fetchClientSelectedPathways = (serviceId: number, client_id: number) =>
  orNone(
    selectedPathways,
    call(path`/pathway/provider/client/${client_id}` + given({ serviceId, client_id }), {
      failure,
    }),
    pathwayKeys.clientSelected(serviceId, client_id),
  );

/**
 * Unlike selectedQuery, neither the key nor the request names a language.
 */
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

/**
 * (3, true, 57) asks for
 * `/pathway/provider/client/57/activity?serviceId=3&allActivity=true&client_id=57`; with false,
 * `allActivity` is missing from the query altogether.
 */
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

/**
 * The client is split off into the path, so the body holds the same two fields as in
 * subscribePathway.
 */
export const subscribeClientPathway = ({
  client_id,
  ...choice
}: PathwayChoice & { client_id: number }) =>
  post(path`/pathway/provider/client/${client_id}/subscribe`, choice, failure);

/**
 * The client stands in the path alone here. Pages must start at 1, since `given` would leave out a
 * page 0.
 */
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
