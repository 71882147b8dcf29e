import { toDate } from '../dates/dates';
import { type Day, localDay } from '../dates/day';
import type { Flat, Kind, Reading, Values } from '../kinds';

// What routes take: one declaration gives the type that screens and callers see, and the check of
// what comes from outside.

export { flag, id, maybe, number, oneOf, text } from '../kinds';

const param = <T>(read: Reading<T>['read']): Reading<T> => ({ read });

/** For a switch that is either given or left out. */
export const yes = param((value) => value === true || undefined);

/** A calendar day; of a moment the one that it falls on here. */
export const day = param<Day>((value) =>
  typeof value === 'string' ? localDay(toDate(value)) || undefined : undefined,
);

/** A record that the opener holds already. What is in it is believed. */
export const believed = <T extends object>() =>
  param((value) => (typeof value === 'object' && value !== null ? (value as T) : undefined));

/** Only a screen of the app can give it. */
export const callback = param<() => void>(() => undefined);

// biome-ignore lint/suspicious/noExplicitAny: any kind of value
type Form = Readonly<Record<string, Reading<any> & Partial<Kind<any>>>>;
/** The params of a route by name, or a list of forms of which one must be whole. */
export type Params = Form | readonly Form[];

type NameIn<F> = F extends unknown ? keyof F : never;
/** One of the forms. The names of the others can be read, and are absent. */
type Either<F, All = F> = F extends unknown
  ? Flat<Values<F> & { [K in Exclude<NameIn<All>, keyof F>]?: undefined }>
  : never;
type OrNothing<T> = Record<never, never> extends T ? T | undefined : T;

/** The params that a route declares, as its screen reads them. Where all are optional, none need be given. */
export type ParamsOf<Route> = Route extends { params: infer P }
  ? P extends readonly (infer F)[]
    ? Either<F>
    : OrNothing<Values<P>>
  : undefined;

function readForm(form: Form, given: Record<string, unknown>): object | null {
  // What the route does not name is passed on as it came.
  const fitted = { ...given };
  for (const [name, { read, otherwise }] of Object.entries(form)) {
    const value = read(given[name] ?? undefined);
    // A screen can do without what may be missing, and with no stand-in for anything else.
    const isMissing = value === undefined && !(otherwise && otherwise() === undefined);
    if (isMissing) return null;
    fitted[name] = value;
  }
  return fitted;
}

/** The params as the screen wants them; null when it cannot open with what is given. */
export function readParams(params: Params | undefined, given: object | null | undefined) {
  const forms: readonly Form[] = Array.isArray(params) ? params : [params ?? {}];
  for (const form of forms) {
    const fitted = readForm(form, (given ?? {}) as Record<string, unknown>);
    if (fitted) return fitted;
  }
  return null;
}
