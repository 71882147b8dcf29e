import { changeCached } from '../../../core/http/changeCached';
import { queryClient } from '../../../core/http/queryClient';
import { readSoon } from '../../../core/http/readAgain';
import { useChange } from '../../../ui/useChange';
import { profileLinksKey } from '../grow/api';
import {
  ownProfileKey,
  type ProviderOwnProfile,
  type ProviderServiceListing,
  updateFreeTrial,
  updateVisibility,
} from './api';

/** Shows in a service's listing what the server has taken. */
function note(serviceId: number, news: Partial<ProviderServiceListing>): void {
  void changeCached<ProviderOwnProfile>(
    { queryKey: ownProfileKey },
    (own) =>
      own && {
        ...own,
        profile: {
          ...own.profile,
          services: own.profile.services.map((listing) =>
            listing.service_id === serviceId ? { ...listing, ...news } : listing,
          ),
        },
      },
    'ended',
  );
}

/** The answer alone may have got lost, and the next press depends on what the server holds. */
const lookAfterFailure = (_: unknown, error: Error | null) =>
  error ? readSoon(ownProfileKey) : undefined;

/** What an expert switches per service. Each shows its new state once the server has it. */
export function useListingSwitches() {
  const visibility = useChange({
    mutationFn: updateVisibility,
    onSuccess: (_, { service_id, live }) => {
      note(service_id, { listing_status: live ? 'listed' : 'unlisted' });
      void queryClient.invalidateQueries({ queryKey: profileLinksKey });
    },
    onSettled: lookAfterFailure,
  });
  const freeTrial = useChange({
    mutationFn: updateFreeTrial,
    onSuccess: (_, { service_id, is_free_trial_enabled }) =>
      note(service_id, { is_free_trial_enabled }),
    onSettled: lookAfterFailure,
  });
  return { visibility, freeTrial };
}
