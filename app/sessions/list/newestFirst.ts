interface Row {
  time?: string | null;
  /** Takes the place of an empty time. */
  requested?: string | null;
}

/** An unreadable time counts as the oldest. */
const timeOf = ({ time, requested }: Row) => Date.parse(time || requested || '') || 0;

export const newestFirst = (a: Row, b: Row) => timeOf(b) - timeOf(a);
