import { toDate } from '../dates/dates';
import { type Day, localDay } from '../dates/day';

// What routes take: one declaration gives the type that screens and callers see, and the check of
// what comes from outside.

export { flag, id, number, oneOf, text } from '../kinds';

/** Reads a value that a link, a page or the server gives; undefined when it cannot be used. */
export interface Param<T> {
  read: (value: unknown) => T | undefined;
  optional?: true;
}

const param = <T>(read: Param<T>['read']): Param<T> => ({ read });

/** For a switch that is either given or left out. */
export const yes = param((value) => value === true || undefined);

/** A calendar day; of a moment the one that it falls on here. */
export const day = param<Day>((value) =>
  typeof value === 'string' ? localDay(toDate(value)) || undefined : undefined,
);

/** A record that the opener holds already. What is in it is not looked at. */
export const record = <T extends object>() =>
  param((value) => (typeof value === 'object' && value !== null ? (value as T) : undefined));

/** Only a screen of the app can give it. */
export const callback = param<() => void>(() => undefined);

export const optional = <T>({ read }: Param<T>) => ({ read, optional: true }) as const;

// biome-ignore lint/suspicious/noExplicitAny: any kind of value
type Form = Readonly<Record<string, Param<any>>>;
/** The params of a route by name, or a list of forms of which one must be whole. */
export type Params = Form | readonly Form[];

type Value<P> = P extends Param<infer T> ? T : never;
/** Written out, so that the compiler's messages are short. */
type Flat<T> = T extends infer O ? { [K in keyof O]: O[K] } : never;
type Values<F> = Flat<
  { -readonly [K in keyof F as F[K] extends { optional: true } ? never : K]: Value<F[K]> } & {
    -readonly [K in keyof F as F[K] extends { optional: true } ? K : never]?: Value<F[K]>;
  }
>;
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
  for (const [name, { read, optional: isOptional }] of Object.entries(form)) {
    const value = read(given[name] ?? undefined);
    if (value === undefined && !isOptional) return null;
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
