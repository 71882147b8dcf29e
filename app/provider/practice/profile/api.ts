import { api } from '../../../core/config/servers';
import { orNothing } from '../../../core/flow/within';
import { call, tell } from '../../../core/http/call';
import { makeRequest } from '../../../core/http/client';
import {
  between,
  flag,
  list,
  maybe,
  needed,
  number,
  type Read,
  record,
  text,
} from '../../../core/kinds';

const review = record({ username: text, image: text, rating: maybe(between(0, 5)), comment: text });
export type Review = Read<typeof review>;

const rating = record({ avg: maybe(number), count: maybe(number), reviews: list(review) });
export type Rating = Read<typeof rating>;

/** What clients read of the expert in one service. */
const listing = record({
  service_id: number,
  title: text,
  /** The address of the public page. */
  link: text,
  description: text,
  /** "listed" or "unlisted"; any other word, or none, means that it cannot be listed yet. */
  listing_status: text,
  is_free_trial_enabled: flag,
  onboarding_status: text,
  rating: maybe(rating),
  ethnicity: text,
  /** Since when. */
  practicing: text,
  qualifications: list(text),
  specializations: list(text),
});
export type ProviderServiceListing = Read<typeof listing>;

const hours = maybe(list(record({ start: text, end: text }), 'start'));
const ownProfile = record({
  profile: needed(
    record({
      name: text,
      img: text,
      gender: text,
      languages: list(text),
      services: list(listing, 'service_id'),
    }),
  ),
  services: list(record({ id: number, name: text }), 'id'),
  /** Working hours by weekday, 0 for Sunday. */
  slots: record({ 0: hours, 1: hours, 2: hours, 3: hours, 4: hours, 5: hours, 6: hours }),
  timezone: text,
});
export type ProviderOwnProfile = Read<typeof ownProfile>;

export const ownProfileKey = ['FullProviderProfile'];

const failure = 'Something went wrong.';

export const fetchProfile = async () => ownProfile(await call('/provider/profile', { failure }));

export interface Visibility {
  service_id: number;
  live: boolean;
}
export const updateVisibility = (body: Visibility) =>
  call('/provider/marketing/profile/visibility', { method: 'POST', body, failure });

export interface FreeTrial {
  service_id: number;
  is_free_trial_enabled: boolean;
}
export const updateFreeTrial = (body: FreeTrial) =>
  call('/provider/free-trial', { method: 'PATCH', body, failure });

export const deleteProvider = () => tell('/provider/delete-account');

/**
 * The server may refuse this, as the account is gone. That must neither pass for a session that has
 * expired nor hold up what is left to do on the phone.
 */
export const endServerSession = () =>
  orNothing(4000, makeRequest(`${api}/auth/logout`, 'GET', undefined, true));
