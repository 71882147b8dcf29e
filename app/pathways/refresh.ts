import type { Query } from '@tanstack/react-query';
import { queryClient } from '../core/http/queryClient';

/** The first words of the keys, for queries of any service, language or client. */
const of =
  (...words: string[]) =>
  ({ queryKey: [word] }: Pick<Query, 'queryKey'>) =>
    words.includes(String(word));

export const ACTIVITY_LISTS = of('fetchServiceActivities', 'fetchProviderServiceActivities');

const followsAnActivity = of(
  'fetchServiceActivities',
  'fetchProviderServiceActivities',
  'fetchProviderMetadata',
  'fetchCompletedPathwayUserActivity',
  'fetchUserSelectedPathways',
  'fetchUncelebratedActivity',
);

/** After an activity was done, skipped or celebrated. Ends when all that is on show has been read again. */
export const refreshPathways = () =>
  queryClient.invalidateQueries({ predicate: followsAnActivity });

const followsAChoice = of(
  'fetchSubscribedServices',
  'fetchServiceActivities',
  'fetchUserSelectedPathways',
  'fetchProviderServiceActivities',
  'fetchProviderMetadata',
  'fetchServicePathway',
  'fetchCompletedPathwayUserActivity',
);

/** After other pathways were chosen, by a client, for one, or by an expert. */
export const refreshChoices = () => queryClient.invalidateQueries({ predicate: followsAChoice });

const ofExperts = of('fetchProviderServiceActivities', 'fetchProviderMetadata');

/** After the server has given an expert the activities of a service. */
export const refreshExpertsPathway = () => queryClient.invalidateQueries({ predicate: ofExperts });
