/** What the work gives, or the failure that `late` makes when it takes longer. */
export function within<T>(ms: number, work: Promise<T>, late: () => unknown): Promise<T> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const end = new Promise<never>((_, refuse) => {
    timer = setTimeout(() => refuse(late()), ms);
  });
  return Promise.race([work, end]).finally(() => clearTimeout(timer));
}

/**
 * What the work gives, or nothing when it fails or takes longer. The push service, for one, may not
 * answer at all where a network keeps it away.
 */
export const orNothing = <T>(ms: number, work: Promise<T>): Promise<T | undefined> =>
  within(ms, work, () => undefined).catch(() => undefined);
