import { api } from '../../../core/config/servers';
import { arrive } from '../../../core/http/arrive';
import { call } from '../../../core/http/call';
import { makeRequest } from '../../../core/http/client';
import { listOf } from '../../../core/http/listOf';
import { whole } from '../../../core/http/whole';
import { within } from '../../../core/platform/within';

export interface Review {
  username?: string | null;
  image?: string | null;
  rating: number;
  comment?: string | null;
}

/** What clients read of the expert in one service. */
export interface ProviderServiceListing {
  service_id: number;
  title?: string;
  /** The address of the public page. */
  link?: string | null;
  description?: string;
  /** Any other word, or none, means that it cannot be listed yet. */
  listing_status?: 'listed' | 'unlisted' | (string & {}) | null;
  is_free_trial_enabled?: boolean;
  onboarding_status?: string | null;
  rating?: { avg: number; count?: number; reviews: Review[] } | null;
  ethnicity?: string | null;
  /** Since when. */
  practicing?: string | null;
  qualifications?: string[] | null;
  specializations?: string[] | null;
}

export interface ProviderOwnProfile {
  profile: {
    name?: string;
    img?: string | null;
    gender?: string | null;
    languages?: string[] | null;
    services: ProviderServiceListing[];
  };
  services: { id: number; name: string }[];
  /** Working hours by weekday, "0" for Sunday to "6". */
  slots?: Record<string, { start: string; end: string }[] | null> | null;
  timezone?: string;
}

export const ownProfileKey = ['FullProviderProfile'];

const failure = 'Something went wrong.';

export async function fetchProfile(): Promise<ProviderOwnProfile> {
  const answer = whole(await call<Partial<ProviderOwnProfile>>('/provider/profile', { failure }));
  const listings = listOf(answer.profile?.services, 'service_id');
  return {
    ...answer,
    profile: {
      ...answer.profile,
      services: listings.map(({ rating, ...listing }) => ({
        ...listing,
        // An average can come as a text, or not at all.
        rating: rating && {
          ...rating,
          avg: Number(rating.avg) || 0,
          reviews: listOf(rating.reviews),
        },
      })),
    },
    services: listOf(answer.services, 'id'),
  };
}

/** Whether the server shows a service's listing as it was to become, though the answer got lost. */
const holds = async (
  serviceId: number,
  isSo: (listing: ProviderServiceListing) => boolean,
): Promise<boolean> => {
  const { profile } = await fetchProfile();
  return profile.services.some((listing) => listing.service_id === serviceId && isSo(listing));
};

export interface Visibility {
  service_id: number;
  live: boolean;
}
export async function updateVisibility(body: Visibility): Promise<true> {
  await arrive(
    () => call('/provider/marketing/profile/visibility', { method: 'POST', body, failure }),
    () =>
      holds(body.service_id, (one) => one.listing_status === (body.live ? 'listed' : 'unlisted')),
  );
  return true;
}

export interface FreeTrial {
  service_id: number;
  is_free_trial_enabled: boolean;
}
export async function updateFreeTrial(body: FreeTrial): Promise<true> {
  await arrive(
    () => call('/provider/free-trial', { method: 'PATCH', body, failure }),
    () =>
      holds(
        body.service_id,
        (one) => (one.is_free_trial_enabled === true) === body.is_free_trial_enabled,
      ),
  );
  return true;
}

export const deleteProvider = () => call('/provider/delete-account');

/**
 * The server may refuse this, as the account is gone. That must neither pass for a session that has
 * expired nor hold up what is left to do on the phone.
 */
export const endServerSession = () =>
  within(4000, makeRequest(`${api}/auth/logout`, 'GET', undefined, true));
