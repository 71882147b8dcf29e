import { part, type World } from '../world.ts';
import { type Expert, experts } from './experts.ts';

type Reviews = Expert['reviews'];

/** What clients say of their experts, by the expert's id. Their profiles and the rating share it. */
export const reviews = part(
  () => new Map<number, Reviews>(experts.map(({ id, reviews }) => [id, [...reviews]])),
);

/** How clients rate an expert; 0 as long as nobody has. */
export function averageOf(world: World, expertId: number): number {
  const given = reviews(world).get(expertId) ?? [];
  return given.reduce((sum, { rating }) => sum + rating, 0) / (given.length || 1);
}
