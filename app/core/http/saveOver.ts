import { hashKey, type QueryKey } from '@tanstack/react-query';
import { inTurn } from './inTurn';
import { lookInTime } from './look';

declare const isNewest: unique symbol;
/**
 * What takes the place of a whole record, or of a whole list. Only `saveOver` can make one: a copy that
 * a screen has had open does not compile, since it would destroy what was written elsewhere meanwhile.
 */
export type Newest<Whole> = Whole & { readonly [isNewest]: true };

export const isSame = (a: unknown, b: unknown): boolean =>
  Object.is(a, b) || JSON.stringify(a) === JSON.stringify(b);

interface Source<Whole> {
  /** By which the app knows the record. */
  key: QueryKey;
  read: () => Promise<Whole>;
}

const queue = inTurn();

/**
 * Sends a record as the server holds it now, with what was changed here: one save after the other for each
 * record, and read past the app's cache, which may be older. Where both have changed the same, the later
 * save wins.
 */
export const saveOver = <Whole, Answer>(
  { key, read }: Source<Whole>,
  change: (newest: Whole) => Whole,
  send: (whole: Newest<Whole>) => Promise<Answer>,
): Promise<Answer> =>
  queue(hashKey(key), async () => send(change(await lookInTime(read())) as Newest<Whole>));

/** What was put into a list here (true), and what was taken out. */
export type ListChanges<Item> = ReadonlyMap<Item, boolean>;

/** A list as it is by now, with what was put in and taken out here, and no more. */
export const carriedOver = <Item>(changes: ListChanges<Item>, newest: readonly Item[]): Item[] => [
  ...newest.filter((item) => changes.get(item) !== false),
  ...[...changes].flatMap(([item, isIn]) => (isIn && !newest.includes(item) ? [item] : [])),
];
