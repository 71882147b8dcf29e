/*
 * Shows a client one expert's profile and the times at which that expert can be booked. Both
 * routes first ask for the expert together with the service, so neither answers for a service that
 * the expert does not give. The profile then adds name, picture and ratings from their own
 * sources, while the second route hands the parties and a span of time to freeStarts.
 */
import type { Sent } from '../../app/core/kinds';
import type { FullProviderProfile } from '../../app/experts/profile/api';
import type { Api } from '../api.ts';
import { freeStarts } from '../care/booking.ts';
import { expertsOf } from '../care/experts.ts';
import { ratingOf } from '../care/reviews.ts';
import { refuse } from '../refusal.ts';
import { moment, number } from '../shape.ts';
import { DAY } from '../times.ts';
import type { World } from '../world.ts';

/**
 * Both conditions must hold for the same expert. An id that is no number becomes NaN, equals
 * nothing and ends in the same 404.
 */
function expertFor(world: World, id: number, serviceId: number) {
  const expert = expertsOf(world).find((one) => one.id === id && one.services.includes(serviceId));
  if (!expert) throw refuse(404, 'This expert does not offer the service');
  return expert;
}

/** What clients read of an expert before they decide. */
export function expertProfiles(api: Api): void {
  api.on(
    'GET /provider/profile/:id/service/:serviceId',
    ({ world, params }): Sent<FullProviderProfile> => {
      const expert = expertFor(world, Number(params.id), Number(params.serviceId));
      const { name, image } = world.byId(expert.id);
      const { avg, count, reviews } = ratingOf(world, expert.id);
      return {
        profile: {
          id: expert.id,
          img: image,
          name,
          title: expert.title,
          description: expert.about,
          gender: expert.gender,
          practicing: String(expert.since),
          qualifications: expert.qualifications,
          specializations: expert.specializations,
          languages: expert.languages,
          // Without reviews there is no average.
          rating: { ...(count > 0 && { avg }), count, reviews },
        },
      };
    },
  );

  api.on(
    'POST /appointment/available-slots/guest',
    { providerID: number, serviceID: number, date: moment },
    ({ me, world, body }): { timeslots: string[] } => {
      const { id } = expertFor(world, body.providerID, body.serviceID);
      const parties = { client_id: me.id, provider_id: id, service_id: body.serviceID };
      const from = Date.parse(body.date);
      // The span is one DAY from the given moment, not a calendar day: asked from 08:00, it
      // reaches to 08:00 on the next day. Whoever calls decides where the day begins.
      const starts = freeStarts(world, parties, from, from + DAY);
      return { timeslots: starts.map((start) => new Date(start).toISOString()) };
    },
  );
}
