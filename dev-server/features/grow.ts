/*
 * Tells the public profile pages of an expert, one for each listed service, and serves the pages
 * themselves. Both endpoints read the same listings and accept just the status 'listed', so a
 * service missing from the first answer has no page in the second either.
 */
import type { ProviderProfileLink } from '../../app/provider/practice/grow/api';
import type { Api } from '../api.ts';
import { experts } from '../care/experts.ts';
import { listings, publicPage } from '../care/listings.ts';
import { serviceOf } from '../care/services.ts';
import { refuse } from '../refusal.ts';
import { html } from '../sites/html.ts';
import { page } from '../sites/page.ts';

/** Where experts find the public pages that they make known. */
export function grow(api: Api): void {
  api.on('GET /provider/profiles/:id', ({ params, request, world }): ProviderProfileLink[] => {
    const id = Number(params.id);
    const listed = listings(world)
      .get(id)
      ?.filter(({ listing_status }) => listing_status === 'listed');
    // Covers an expert without any listings, where the chain gives undefined, and one whose
    // listings all have another status, where it gives 0.
    if (!listed?.length) throw refuse(404, 'This expert has no profile');
    return listed.map(({ service_id }) => ({
      id: service_id,
      name: serviceOf(service_id).role,
      profile: publicPage(request, id, service_id),
    }));
  });

  const look = { name: 'Zevanor', accent: '#2954a1' };
  api.open('GET /sites/content/experts/:id', ({ params, query, world }) => {
    const id = Number(params.id);
    // A query without a service turns into NaN, which equals no service_id, so such a link also
    // ends at the 404 page.
    const isListed = listings(world)
      .get(id)
      ?.some(
        ({ service_id, listing_status }) =>
          service_id === Number(query.service) && listing_status === 'listed',
      );
    const expert = experts.find((one) => one.id === id);
    if (!isListed || !expert) {
      const title = 'This profile is not public';
      return page({ ...look, title, status: 404 }, html`<p>Other experts are glad to help.</p>`);
    }
    const { name } = world.byId(id);
    return page({ ...look, title: name, lead: expert.title }, html`<p>${expert.about}</p>`);
  });
}
