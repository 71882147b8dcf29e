interface Wanted {
  page?: string;
  size?: string;
  limit?: string;
}

/** The page that a query asks for, by `size` or `limit`. Endpoints differ in whether pages count from 0 or 1. */
export function pageOf<Row>(rows: Row[], { page, size, limit }: Wanted, first: 0 | 1, usual = 20) {
  const count = Number(size ?? limit ?? usual);
  const start = (Number(page ?? first) - first) * count;
  return rows.slice(start, start + count);
}
