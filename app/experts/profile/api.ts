import { ask, call } from '../../core/http/call';
import { path } from '../../core/http/path';
import {
  between,
  id,
  instant,
  list,
  maybe,
  number,
  type Read,
  record,
  text,
} from '../../core/kinds';
import { words } from '../records';

const review = record({
  /** Of the client. */
  user_id: id,
  username: text,
  image: text,
  comment: text,
  /** Whole stars. */
  rating: between(0, 5),
});
export type ProviderReview = Read<typeof review>;

const wholeProfile = record({
  id: number,
  img: text,
  name: text,
  /** Under the name. */
  title: text,
  description: text,
  gender: text,
  ethnicity: text,
  /** Since when. */
  practicing: text,
  qualifications: words,
  specializations: words,
  languages: words,
  rating: record({
    /** Missing until somebody has rated. */
    avg: maybe(between(0, 5)),
    count: maybe(number),
    reviews: list(review, 'user_id'),
  }),
});
/** An expert as clients see them in one service. */
export interface FullProviderProfile {
  profile: Read<typeof wholeProfile>;
}

export const profileKeys = {
  expert: (id: number, serviceId: number) => [`Partner:${id}:${serviceId}`],
  /** With whom is part of the key, so that nobody sees another expert's hours. */
  slots: (id: number, serviceId: number, day: string, zone: string) => [
    'SlotAvailable',
    'guest',
    id,
    serviceId,
    day,
    zone,
  ],
};

const failure = "Oops! Well that wasn't supposed to happen.";

const answer = record({ profile: maybe(wholeProfile) });
export async function getFullProviderProfile(
  id: number,
  serviceId: number,
): Promise<FullProviderProfile> {
  const sent = await call(path`/provider/profile/${id}/service/${serviceId}`, { failure });
  const profile = answer.read(sent)?.profile;
  if (!profile) throw new Error(failure);
  return { profile };
}

const freeSlots = record({ timeslots: list(instant) });
/** The moments at which the expert is free; `date` is the day's first moment in the chosen zone. */
export async function fetchSlotsAsGuest(
  providerID: number,
  serviceID: number,
  date: string,
): Promise<string[]> {
  const asked = { providerID, serviceID, date };
  return freeSlots(await ask('/appointment/available-slots/guest', asked)).timeslots;
}
