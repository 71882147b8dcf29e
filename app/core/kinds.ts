// The words in which records and params are said once: the type follows from them, and so does the
// reading of what comes from outside. The server, a link or a page may leave a value out, or send null, a
// number as text, or something else altogether.

/** Reads a value without saying what stands for one that cannot be used: no field of a record yet. */
export interface Reading<T> {
  /** The value, or undefined when it cannot be used. */
  read: (value: unknown) => T | undefined;
}

export interface Kind<T> extends Reading<T> {
  /** The value; what `otherwise` gives when it cannot be used. */
  (value: unknown): T;
  /** Stands in for a value that cannot be used, so that it costs this field and not the screen. */
  otherwise: () => T;
}
/** What it reads. Without a stand-in the value may be missing, which its reader sees to. */
export type Read<K> = K extends (value: unknown) => infer T
  ? T
  : K extends Reading<infer T>
    ? T
    : never;
/** What a server may send to be read as this. */
export type Sent<T> = T extends object
  ? { [K in keyof T]?: Sent<T[K]> | null }
  : T extends number
    ? number | string
    : T;

export function kind<T>(read: Kind<T>['read'], otherwise: () => T): Kind<T> {
  const reading = (value: unknown) => read(value) ?? otherwise();
  return Object.assign(reading, { read, otherwise });
}

export const text = kind<string>(
  (value) => (typeof value === 'string' || typeof value === 'number' ? String(value) : undefined),
  () => '',
);

export const number = kind<number>(
  (value) => {
    const given = typeof value === 'string' && value.trim() ? Number(value) : value;
    return typeof given === 'number' && Number.isFinite(given) ? given : undefined;
  },
  () => 0,
);

/** A number or its text as it was sent, for what is shown as it stands: "250.50". */
export const figure = kind<number | string>(
  (value) => (number.read(value) === undefined ? undefined : (value as number | string)),
  () => 0,
);

/** What lies outside counts as missing. */
export const between = (least: number, most: number): Kind<number> =>
  kind<number>(
    (value) => {
      const given = number.read(value);
      return given !== undefined && given >= least && given <= most ? given : undefined;
    },
    () => least,
  );

/** As the server writes it: a number, or text, which "007" and what is too long for a number stay. */
export const id = kind<number | string>(
  (value) => {
    const given = number.read(value);
    return String(given) === String(value) ? given : text.read(value);
  },
  () => 0,
);

const YES = ['true', '1'];
const NO = ['false', '0'];
/** Databases keep a flag as 1 or 0, and servers pass it on as it is kept. */
export const flag = kind<boolean>(
  (value) => {
    const given = String(value).toLowerCase();
    return YES.includes(given) || (NO.includes(given) ? false : undefined);
  },
  () => false,
);

/**
 * One of these words, in small or capital letters. No word stands for an unknown one by itself: it stays
 * unknown by `maybe`, or `or` names what it means.
 */
export const oneOf = <const T extends string>(...words: T[]) => {
  const read = (value: unknown) => {
    const given = String(value).toLowerCase();
    return words.find((word) => word.toLowerCase() === given);
  };
  const or = <const Other extends string>(other: Other | T) =>
    kind<T | Other>(read, () => other as Other);
  return { read, or };
};

/**
 * An instant as JSON has it, in UTC; an empty text otherwise. One that names no zone is meant in UTC, which
 * engines would take for local time.
 */
export const instant = kind<string>(
  (value) => {
    const given = typeof value === 'string' && /T[^Z+-]*$/.test(value) ? `${value}Z` : value;
    const time =
      typeof given === 'string' || typeof given === 'number' ? new Date(given) : undefined;
    return time && !Number.isNaN(time.getTime()) ? time.toISOString() : undefined;
  },
  () => '',
);

/** For what its reader can do without, and tells apart from nothing: a missing rating is no 0. */
export const maybe = <T>({ read }: Reading<T>): Kind<T | undefined> =>
  kind<T | undefined>(read, () => undefined);

/** A text with something in it, such as an address. */
export const filled: Reading<string> = { read: (value) => text.read(value) || undefined };

/** For what an answer is about: without it, the answer is a failure, and does not say "there is nothing". */
export const needed = <T>({ read }: Reading<T>, failure = 'Something went wrong'): Kind<T> =>
  kind<T>(read, () => {
    throw new Error(failure);
  });

/** A record whose fields its reader knows, such as the params of a screen. */
export const fields = kind<object | undefined>(
  (value) => (typeof value === 'object' && value !== null ? value : undefined),
  () => undefined,
);

/** What the server means for itself, or for a part that reads it further on. */
export const anything = kind<unknown>(
  (value) => value ?? undefined,
  () => undefined,
);

export type Fields = Readonly<Record<string, Kind<unknown>>>;
/** Written out, so that the compiler's messages are short. */
export type Flat<T> = T extends infer O ? { [K in keyof O]: O[K] } : never;
export type Values<F> = Flat<
  { -readonly [K in keyof F as undefined extends Read<F[K]> ? never : K]: Read<F[K]> } & {
    -readonly [K in keyof F as undefined extends Read<F[K]> ? K : never]?: Read<F[K]>;
  }
>;

export interface RecordKind<F> extends Kind<Values<F>> {
  fields: F;
}

/**
 * A record, with these fields and no others. By itself it must be there: a screen whose one record is
 * missing says so. Within another record it costs nobody the screen.
 */
export function record<F extends Fields>(of: F): RecordKind<F> {
  const names = Object.entries(of);
  const readFields = (given: Record<string, unknown>) => {
    const values: Record<string, unknown> = {};
    for (const [name, field] of names) {
      const value = field.read(given[name] ?? undefined) ?? field.otherwise();
      if (value !== undefined) values[name] = value;
    }
    return values as Values<F>;
  };
  const read = (value: unknown) =>
    typeof value === 'object' && value !== null && !Array.isArray(value)
      ? readFields(value as Record<string, unknown>)
      : undefined;
  return Object.assign(needed({ read }), { otherwise: () => readFields({}), fields: of });
}

/**
 * A list; what cannot be used in it drops out. By itself it must be there, as a record must. One that an
 * answer holds may be left out where it is empty.
 */
export function list<T>(item: Kind<T>): Kind<T[]>;
/** A list of records, of which those drop out that lack what they are known by. */
export function list<F extends Fields>(
  item: RecordKind<F>,
  key: keyof F & string,
): Kind<Values<F>[]>;
export function list(item: Kind<unknown> & { fields?: Fields }, key?: string): Kind<unknown[]> {
  const known = key === undefined ? undefined : item.fields?.[key];
  const isKnown = (value: unknown) =>
    !known || known.read((value as Record<string, unknown> | null)?.[key as string]) !== undefined;
  const read = (value: unknown) =>
    Array.isArray(value) ? value.filter(isKnown).flatMap((one) => item.read(one) ?? []) : undefined;
  return Object.assign(needed({ read }), { otherwise: () => [] });
}

/**
 * A list whose records are believed as they come: one that the server leaves out or sends as null is
 * empty, and what is null in it or lacks the key drops out, so that no odd record costs the user the screen.
 */
export function listOf<Item>(
  list: readonly (Item | null)[] | null | undefined,
  key?: keyof Item,
): Item[] {
  if (!Array.isArray(list)) return [];
  return list.filter((item) => item != null && (key === undefined || item[key] != null));
}
