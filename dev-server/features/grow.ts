import type { ProviderProfileLink } from '../../app/provider/practice/grow/api';
import type { Api } from '../api.ts';
import { experts } from '../care/experts.ts';
import { serviceOf } from '../care/services.ts';
import { refuse } from '../refusal.ts';
import { siteAddress } from '../sites/hosts.ts';

/** Where experts find the public pages that they make known. */
export function grow(api: Api): void {
  api.on('GET /provider/profiles/:id', ({ params, request }): ProviderProfileLink[] => {
    const expert = experts.find(({ id }) => id === Number(params.id));
    if (!expert) throw refuse(404, 'This expert has no profile');
    return expert.services.map((id) => ({
      id,
      name: serviceOf(id).role,
      profile: siteAddress(request, 'content', `/experts/${expert.id}?service=${id}&from=share`),
    }));
  });
}
