// What a request must hold. A field that a shape does not name is refused, as is one of another kind:
// a slip in the app shows at once instead of passing unseen.

export type Check<T> = (value: unknown) => value is T;
export type Shape = Record<string, Check<unknown>>;
type Optional<S extends Shape> = {
  [K in keyof S]: undefined extends Checked<S[K]> ? K : never;
}[keyof S];
type Checked<C> = C extends Check<infer T> ? T : never;
export type Shaped<S extends Shape> = { [K in Exclude<keyof S, Optional<S>>]: Checked<S[K]> } & {
  [K in Optional<S>]?: Checked<S[K]>;
};

export const text: Check<string> = (v): v is string => typeof v === 'string';
export const filled: Check<string> = (v): v is string => typeof v === 'string' && v.trim() !== '';
export const number: Check<number> = (v): v is number =>
  typeof v === 'number' && Number.isFinite(v);
export const flag: Check<boolean> = (v): v is boolean => typeof v === 'boolean';
/** A number, also as decimal text. */
export const id: Check<number | string> = (v): v is number | string =>
  number(v) || (text(v) && /^-?\d+$/.test(v));
export const fields: Check<Record<string, unknown>> = (v): v is Record<string, unknown> =>
  typeof v === 'object' && v !== null && !Array.isArray(v);

/** A moment as JSON has it: in UTC, with milliseconds. */
export const moment: Check<string> = (v): v is string =>
  text(v) && /^\d{4}-\d\d-\d\dT\d\d:\d\d:\d\d\.\d{3}Z$/.test(v);

/** The name of a time zone. */
export const zone: Check<string> = (v): v is string => {
  try {
    return filled(v) && Boolean(new Intl.DateTimeFormat('en', { timeZone: v }));
  } catch {
    return false;
  }
};

export const oneOf =
  <const T extends string | number | null>(...values: T[]): Check<T> =>
  (v): v is T =>
    values.includes(v as T);
export const optional =
  <T>(check: Check<T>): Check<T | undefined> =>
  (v): v is T | undefined =>
    v === undefined || check(v);
export const nullable =
  <T>(check: Check<T>): Check<T | null> =>
  (v): v is T | null =>
    v === null || check(v);
export const listOf =
  <T>(check: Check<T>): Check<T[]> =>
  (v): v is T[] =>
    Array.isArray(v) && v.every(check);
export const record =
  <S extends Shape>(shape: S): Check<Shaped<S>> =>
  (v): v is Shaped<S> =>
    misfit(shape, v) === undefined;

/** Says what is wrong with a value, or nothing when it fits. */
export function misfit(shape: Shape, value: unknown): string | undefined {
  if (!fields(value)) return 'a record is expected';
  const unknown = Object.keys(value).find((name) => !(name in shape));
  if (unknown) return `"${unknown}" is not expected`;
  const wrong = Object.keys(shape).find((name) => !shape[name]?.(value[name]));
  return wrong && `"${wrong}" is ${value[wrong] === undefined ? 'missing' : 'of the wrong kind'}`;
}
