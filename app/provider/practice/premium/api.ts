import { call, post } from '../../../core/http/call';
import { dataOf } from '../../../core/http/dataOf';
import { query } from '../../../core/http/path';
import { flag, kind, list, maybe, number, type Read, record, text } from '../../../core/kinds';

const premiumService = record({
  service_id: number,
  service_name: text,
  /** "available" or "unavailable" where the expert is premium for it. */
  premium_status: text,
});
export type PremiumService = Read<typeof premiumService>;

/** How far an expert has come in the programme. */
const premiumStatus = record({
  premium_status: text,
  points_earned: number,
  points_required: number,
  can_apply: flag,
  services: list(premiumService, 'service_id'),
});
export type PremiumStatus = Read<typeof premiumStatus>;

const toldPreferences = record({
  get_clients_from_quelmo: flag,
  fixed_rate: maybe(number),
  /** The expert only sees requests above it. */
  minimum_rate: maybe(number),
});
export type PremiumPreferences = Read<typeof toldPreferences>;

/** Null is a rate, of nothing. One that is left out sets no limit. */
const premiumPreferences = kind<PremiumPreferences>((value) => {
  const told = toldPreferences.read(value);
  const isNothing = told && (value as { fixed_rate?: unknown }).fixed_rate === null;
  return isNothing ? { ...told, fixed_rate: 0 } : told;
}, toldPreferences.otherwise);

const accountHealth = record({
  status: text,
  renewal_rate: maybe(number),
  switch_rate: maybe(number),
  requests_processed: maybe(number),
  requests_received: maybe(number),
});
export type AccountHealth = Read<typeof accountHealth>;

/** What the programme is to an expert in one service. */
const premiumProviderStatus = record({
  is_premium: flag,
  account_active: flag,
  preferences: premiumPreferences,
  account_health: maybe(accountHealth),
});
export type PremiumProviderStatus = Read<typeof premiumProviderStatus>;

export type PreferenceChange = { serviceId: number } & (
  | { minimum_rate: number }
  | { get_clients_from_quelmo: boolean }
);

export const premiumKey = ['premium-status'];
export const getPremiumStatus = () =>
  dataOf(premiumStatus, '/premium', 'Failed to fetch premium status');

const REVIEWED = ['interested', 'shortlisted', 'shortlist_approved'];
export const isUnderReview = ({ premium_status }: PremiumStatus): boolean =>
  REVIEWED.includes(premium_status);

export const applyForPremium = () =>
  post('/premium/apply', undefined, 'Failed to apply for premium');

/** Of all services; with an id behind it, of that one. */
export const providerStatusKey = ['premium-provider-status'];
export const getPremiumProviderStatus = (serviceId?: number) =>
  dataOf(
    premiumProviderStatus,
    `/premium/status${serviceId === undefined ? '' : query({ serviceId })}`,
    'Failed to fetch premium provider status',
  );

export const updatePremiumPreferences = (change: PreferenceChange) =>
  call('/premium/preferences', {
    method: 'PATCH',
    body: change,
    failure: 'Failed to update preferences',
  });
