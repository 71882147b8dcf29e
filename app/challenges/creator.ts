/**
 * For one form that creates something: gives its id, and creates it once, also when the answer gets lost.
 * While the connection is broken nobody can look whether it is there, so the next press looks first.
 */
export function creator<Thing>(
  create: (thing: Thing) => Promise<number | undefined>,
  find: (thing: Thing) => Promise<number | undefined>,
): (thing: Thing) => Promise<number> {
  let isRepeated = false;
  return async (thing) => {
    const known = isRepeated ? await find(thing) : undefined;
    isRepeated = true;
    if (known !== undefined) return known;
    let failure: unknown = new Error('Something went wrong');
    const id = await create(thing).catch((error) => {
      failure = error;
      return undefined;
    });
    const stored = id ?? (await find(thing).catch(() => undefined));
    if (stored === undefined) throw failure;
    return stored;
  };
}
