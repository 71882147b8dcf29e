/** The server, links and notifications give some ids as text. */
export type Id = number | string;

export const sameId = (one: Id, other: Id | null | undefined) =>
  one === other || Number(one) === Number(other);
