import { arrive } from '../../../core/http/arrive';
import { call, post } from '../../../core/http/call';
import { listOf } from '../../../core/http/listOf';
import { query } from '../../../core/http/path';
import { type Amount, dollars } from '../money/amounts';

export interface PremiumService {
  service_id: number;
  service_name: string;
  /** "available" or "unavailable" where the expert is premium for it. */
  premium_status: string | null;
}

/** How far an expert has come in the programme. */
export interface PremiumStatus {
  premium_status: string | null;
  points_earned?: number | null;
  points_required?: number | null;
  can_apply: boolean;
  services: PremiumService[];
}

export interface PremiumPreferences {
  get_clients_from_quelmo: boolean;
  fixed_rate?: Amount;
  /** The expert only sees requests above it. */
  minimum_rate?: Amount;
}

export interface AccountHealth {
  status: string;
  renewal_rate?: number | null;
  switch_rate?: number | null;
  requests_processed: number;
  requests_received: number;
}

/** What the programme is to an expert in one service. */
export interface PremiumProviderStatus {
  is_premium: boolean;
  service: { id: number };
  account_active?: boolean;
  preferences?: PremiumPreferences | null;
  account_health?: AccountHealth | null;
}

export type PreferenceChange = { serviceId: number } & (
  | { minimum_rate: number }
  | { get_clients_from_quelmo: boolean }
);

async function readData<Data>(address: string, failure: string): Promise<Data> {
  const answer = await call<{ data?: Data }>(address, { failure });
  if (!answer?.data) throw new Error(failure);
  return answer.data;
}

export const premiumKey = ['premium-status'];
export async function getPremiumStatus(): Promise<PremiumStatus> {
  const status = await readData<PremiumStatus>('/premium', 'Failed to fetch premium status');
  return { ...status, services: listOf(status.services, 'service_id') };
}

const REVIEWED = ['interested', 'shortlisted', 'shortlist_approved'];
export const isUnderReview = ({ premium_status }: PremiumStatus): boolean =>
  REVIEWED.includes(premium_status ?? '');

export const applyForPremium = () =>
  arrive(
    () => post('/premium/apply', undefined, 'Failed to apply for premium'),
    async () => isUnderReview(await getPremiumStatus()),
  );

/** Of all services; with an id behind it, of that one. */
export const providerStatusKey = ['premium-provider-status'];
export const getPremiumProviderStatus = (serviceId?: number) =>
  readData<PremiumProviderStatus>(
    `/premium/status${serviceId === undefined ? '' : query({ serviceId })}`,
    'Failed to fetch premium provider status',
  );

export const updatePremiumPreferences = (change: PreferenceChange) =>
  arrive(
    () =>
      call('/premium/preferences', {
        method: 'PATCH',
        body: change,
        failure: 'Failed to update preferences',
      }),
    async () => {
      const { preferences } = await getPremiumProviderStatus(change.serviceId);
      return 'minimum_rate' in change
        ? dollars(preferences?.minimum_rate) === change.minimum_rate
        : preferences?.get_clients_from_quelmo === change.get_clients_from_quelmo;
    },
  );
