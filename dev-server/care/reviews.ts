import { part } from '../world.ts';
import { type Expert, experts } from './experts.ts';

type Reviews = Expert['reviews'];

/** What clients say of their experts, by the expert's id. Their profiles and the rating share it. */
export const reviews = part(
  () => new Map<number, Reviews>(experts.map(({ id, reviews }) => [id, [...reviews]])),
);
