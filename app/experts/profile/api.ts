import { call, post } from '../../core/http/call';
import { listOf } from '../../core/http/listOf';
import { path } from '../../core/http/path';

export interface ProviderReview {
  /** Of the client. */
  user_id: number | string;
  username?: string | null;
  image?: string | null;
  comment?: string | null;
  /** Whole stars. */
  rating: number;
}

/** An expert as clients see them in one service. */
export interface FullProviderProfile {
  profile: {
    id: number;
    img?: string | null;
    name: string;
    /** Under the name. */
    title?: string | null;
    description?: string | null;
    gender?: string | null;
    ethnicity?: string | null;
    /** Since when. */
    practicing?: string | null;
    qualifications: string[];
    specializations: string[];
    languages: string[];
    rating: {
      /** Missing until somebody has rated. */
      avg?: number;
      count: number;
      reviews: ProviderReview[];
    };
  };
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

const once = (texts?: string[]) => [...new Set(listOf(texts))];

const failure = "Oops! Well that wasn't supposed to happen.";

export async function getFullProviderProfile(
  id: number,
  serviceId: number,
): Promise<FullProviderProfile> {
  const answer = await call<Partial<FullProviderProfile>>(
    path`/provider/profile/${id}/service/${serviceId}`,
    { failure },
  );
  const profile = answer?.profile;
  if (!profile) throw new Error(failure);
  const { avg, count, reviews } = profile.rating ?? {};
  return {
    profile: {
      ...profile,
      qualifications: once(profile.qualifications),
      specializations: once(profile.specializations),
      languages: once(profile.languages),
      rating: {
        // Numbers can come as texts.
        avg: avg == null || Number.isNaN(Number(avg)) ? undefined : Number(avg),
        count: Number(count) || 0,
        reviews: listOf(reviews, 'user_id').map((review) => ({
          ...review,
          rating: Number(review.rating) || 0,
        })),
      },
    },
  };
}

/** The moments at which the expert is free; `date` is the day's first moment in the chosen zone. */
export async function fetchSlotsAsGuest(
  providerID: number,
  serviceID: number,
  date: string,
): Promise<string[]> {
  const answer = await post<{ timeslots?: string[] | null }>('/appointment/available-slots/guest', {
    providerID,
    serviceID,
    date,
  });
  return listOf(answer?.timeslots).filter((text) => !Number.isNaN(Date.parse(text)));
}
