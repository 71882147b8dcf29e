/*
 * Lets experts see and change their own practice: profile, visibility, free trial, introduction
 * film and the closing of the account. The handlers first look up the expert or the listing for
 * the signed-in person, and those lookups throw the refusal, so the code after them can count on a
 * record. Changes are written straight into the listing that was found, and the profile route
 * reads the same listings again. The film itself is served by an open route, whose address the
 * intro-video route hands out.
 */
import { Temporal } from 'temporal-polyfill';
import type { Sent } from '../../app/core/kinds';
import type { ProviderOwnProfile } from '../../app/provider/practice/profile/api';
import { type Api, done } from '../api.ts';
import { type Expert, experts } from '../care/experts.ts';
import { practice as hoursAndDaysOff, referenceWindow } from '../care/hours.ts';
import { type Listing, listings, publicPage } from '../care/listings.ts';
import { ratingOf } from '../care/reviews.ts';
import { serviceOf } from '../care/services.ts';
import { partOf } from '../media/ranges.ts';
import type { Person } from '../people.ts';
import { refuse } from '../refusal.ts';
import { flag, number } from '../shape.ts';
import type { World } from '../world.ts';
import { film } from './media.ts';

/** The browser build's built-in film as well. */
const WELCOME_FILM = '/static/films/welcome.webm';

/**
 * Also serves as a guard: some routes call it and drop the result, just to turn away people who
 * are not experts.
 */
const expertOf = (me: Person) => {
  const expert = experts.find(({ id }) => id === me.id);
  if (!expert) throw refuse(403, 'Only experts have a practice');
  return expert;
};

/**
 * Returns the listing itself and not a copy, because the callers change it in place. A person
 * without any listings gets the same 404 as one who lacks this service.
 */
function listingOf(world: World, me: Person, serviceId: number): Listing {
  const listing = listings(world)
    .get(me.id)
    ?.find(({ service_id }) => service_id === serviceId);
  if (!listing) throw refuse(404, 'You do not offer this service');
  return listing;
}

/** The hours of the week on the expert's own clocks, by weekday and in their order. */
function slotsOf(world: World, { id, zone }: Expert): Sent<ProviderOwnProfile['slots']> {
  const slots: Record<string, { start: string; end: string }[]> = {};
  const own = hoursAndDaysOff(world)
    .hours.filter(({ expert_id }) => expert_id === id)
    .map((hours) => {
      const [start, end] = referenceWindow(hours).map((time) =>
        Temporal.Instant.fromEpochMilliseconds(time).toZonedDateTimeISO(zone),
      ) as [Temporal.ZonedDateTime, Temporal.ZonedDateTime];
      const clock = (time: Temporal.ZonedDateTime) => time.toPlainTime().toString().slice(0, 5);
      // Temporal counts Monday as 1 and Sunday as 7, and % 7 turns Sunday into 0. The day is that
      // of the start in the expert's zone, so hours that run past midnight stay with the day on
      // which they begin.
      return { weekday: start.dayOfWeek % 7, start: clock(start), end: clock(end) };
    })
    .sort((a, b) => a.start.localeCompare(b.start));
  // The sorting has to come before this grouping, as it gives each day its order. Comparing text
  // is enough there because the times are padded: "09:30" comes before "10:00". A weekday without
  // hours gets no key at all.
  for (const { weekday, ...hours } of own) slots[weekday] = [...(slots[weekday] ?? []), hours];
  return slots;
}

/** An expert's own profile, and how it stands on the public sites. */
export function practice(api: Api): void {
  // The two lists of services differ: the one inside the profile comes from the listings and is
  // empty once these are deleted, the outer one names what the expert record holds.
  api.on('GET /provider/profile', ({ me, world, request }): Sent<ProviderOwnProfile> => {
    const expert = expertOf(me);
    return {
      profile: {
        name: me.name,
        img: me.image,
        gender: expert.gender,
        languages: expert.languages,
        services: (listings(world).get(me.id) ?? []).map((listing) => ({
          ...listing,
          title: expert.title,
          link: publicPage(request, me.id, listing.service_id),
          description: expert.about,
          rating: ratingOf(world, me.id),
          practicing: String(expert.since),
          qualifications: expert.qualifications,
          specializations: expert.specializations,
        })),
      },
      services: expert.services.map((id) => ({ id, name: serviceOf(id).name })),
      slots: slotsOf(world, expert),
      timezone: expert.zone,
    };
  });

  const visibility = { service_id: number, live: flag };
  api.on('POST /provider/marketing/profile/visibility', visibility, ({ me, world, body }) => {
    const listing = listingOf(world, me, body.service_id);
    listing.listing_status = body.live ? 'listed' : 'unlisted';
    return done;
  });

  const freeTrial = { service_id: number, is_free_trial_enabled: flag };
  api.on('PATCH /provider/free-trial', freeTrial, ({ me, world, body }) => {
    const { is_free_trial_enabled } = body;
    Object.assign(listingOf(world, me, body.service_id), { is_free_trial_enabled });
    return done;
  });

  // The guard runs first, so that nothing is deleted for someone who is not an expert. The
  // listings are removed before the account is closed.
  api.on('GET /provider/delete-account', ({ me, world }) => {
    expertOf(me);
    listings(world).delete(me.id);
    world.closeAccount(me);
    return done;
  });

  api.on('GET /provider/intro-video', ({ me, request }) => {
    expertOf(me);
    // Resolved against the address of the request, so the film is fetched from the same host and
    // port that the client has just reached.
    return { video: new URL(WELCOME_FILM, request.url).href };
  });
  api.open(`GET ${WELCOME_FILM}`, ({ request }) => {
    const part = partOf(film(), request);
    // The page round it is a mere text, which a browser counts as another site.
    part.headers.set('access-control-allow-origin', '*');
    return part;
  });
}
