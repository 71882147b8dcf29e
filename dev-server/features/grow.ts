import type { ProviderProfileLink } from '../../app/provider/practice/grow/api';
import type { Api } from '../api.ts';
import { listings, publicPage } from '../care/listings.ts';
import { serviceOf } from '../care/services.ts';
import { refuse } from '../refusal.ts';

/** Where experts find the public pages that they make known. */
export function grow(api: Api): void {
  api.on('GET /provider/profiles/:id', ({ params, request, world }): ProviderProfileLink[] => {
    const id = Number(params.id);
    const listed = listings(world)
      .get(id)
      ?.filter(({ listing_status }) => listing_status === 'listed');
    if (!listed?.length) throw refuse(404, 'This expert has no profile');
    return listed.map(({ service_id }) => ({
      id: service_id,
      name: serviceOf(service_id).role,
      profile: publicPage(request, id, service_id),
    }));
  });
}
