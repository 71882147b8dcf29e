import { siteAddress } from '../sites/hosts.ts';
import { part } from '../world.ts';
import { expertsOf } from './experts.ts';

/** How an expert's profile for one service stands on the public sites. */
export interface Listing {
  service_id: number;
  listing_status: 'listed' | 'unlisted';
  is_free_trial_enabled: boolean;
  onboarding_status: 'verified' | 'submitted';
}

/** By the expert's id. The first service is known to everybody, what was added later is not checked yet. */
export const listings = part(
  (world) =>
    new Map<number, Listing[]>(
      expertsOf(world).map(({ id, services }) => [
        id,
        services.map((service_id, index) => ({
          service_id,
          listing_status: 'listed',
          is_free_trial_enabled: index === 0,
          onboarding_status: index === 0 ? 'verified' : 'submitted',
        })),
      ]),
    ),
);

/** The public page of an expert for one service. */
export const publicPage = (request: Request, expertId: number, serviceId: number) =>
  siteAddress(request, 'content', `/experts/${expertId}?service=${serviceId}&from=share`);
