import { part, type World } from '../world.ts';
import { type Expert, expertsOf } from './experts.ts';

type Reviews = Expert['reviews'];

/** What clients say of their experts, by the expert's id. Their profiles and the rating share it. */
export const reviews = part(
  (world) =>
    new Map<number, Reviews>(expertsOf(world).map(({ id, reviews }) => [id, [...reviews]])),
);

/** How clients rate an expert; 0 as long as nobody has. */
export function averageOf(world: World, expertId: number): number {
  const given = reviews(world).get(expertId) ?? [];
  return given.reduce((sum, { rating }) => sum + rating, 0) / (given.length || 1);
}

/** An expert's rating as the profiles have it. */
export function ratingOf(world: World, expertId: number) {
  const given = reviews(world).get(expertId) ?? [];
  return {
    avg: averageOf(world, expertId),
    count: given.length,
    reviews: given.map(({ client_id, rating, comment }) => {
      const { name, image } = world.byId(client_id);
      return { user_id: client_id, username: name, image, rating, comment };
    }),
  };
}
