import type { FetchQueryOptions, QueryKey } from '@tanstack/react-query';
import { arrive } from './arrive';
import { queryClient } from './queryClient';

declare const isNewest: unique symbol;
/**
 * What takes the place of a whole record, or of a whole list. Only `saveOver` can make one: a copy that
 * a screen has had open does not compile, since it would destroy what was written elsewhere meanwhile.
 */
export type Newest<Whole> = Whole & { readonly [isNewest]: true };

export const isSame = (a: unknown, b: unknown): boolean =>
  Object.is(a, b) || JSON.stringify(a) === JSON.stringify(b);

type Source<Stored, Whole, Key extends QueryKey> = FetchQueryOptions<Stored, Error, Stored, Key> & {
  /** The part of the answer that is replaced. */
  select?: (stored: Stored) => Whole;
};

/**
 * Sends a record as the server holds it now, with what was changed here. Where both have changed the
 * same, the later save wins. `change` gets the record again after a failure: when there is nothing left
 * to change, it has arrived.
 */
export async function saveOver<Stored, Key extends QueryKey, Answer, Whole = Stored>(
  { select, ...query }: Source<Stored, Whole, Key>,
  change: (newest: Whole) => Whole,
  send: (whole: Newest<Whole>) => Promise<Answer>,
): Promise<Answer | undefined> {
  const read = async () => {
    // One that is under way may have begun before the last change.
    await queryClient.cancelQueries({ queryKey: query.queryKey, exact: true });
    const stored = await queryClient.fetchQuery({ ...query, staleTime: 0, retry: false });
    return select ? select(stored) : (stored as unknown as Whole);
  };
  const whole = change(await read()) as Newest<Whole>;
  return arrive(
    () => send(whole),
    async () => {
      const stored = await read();
      return isSame(change(stored), stored);
    },
  );
}

/** What was put into a list here (true), and what was taken out. */
export type ListChanges<Item> = ReadonlyMap<Item, boolean>;

/** A list as it is by now, with what was put in and taken out here, and no more. */
export const carriedOver = <Item>(changes: ListChanges<Item>, newest: readonly Item[]): Item[] => [
  ...newest.filter((item) => changes.get(item) !== false),
  ...[...changes].flatMap(([item, isIn]) => (isIn && !newest.includes(item) ? [item] : [])),
];
