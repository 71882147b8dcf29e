import type { InfiniteData } from '@tanstack/react-query';

interface Row {
  time?: string | null;
  /** Takes the place of an empty time. */
  requested?: string | null;
}

/** An unreadable time counts as the oldest. */
const timeOf = ({ time, requested }: Row) => Date.parse(time || requested || '') || 0;

/** In order over all pages: the first page then holds every row, and the number of pages stays. */
export function newestFirst<Page extends { rows: Row[] }>({
  pages,
  pageParams,
}: InfiniteData<Page, number>): InfiniteData<Page, number> {
  const rows = pages
    .flatMap((page) => page.rows)
    .map((row) => ({ row, time: timeOf(row) }))
    .sort((a, b) => b.time - a.time)
    .map(({ row }) => row);
  return { pageParams, pages: pages.map((page, i) => ({ ...page, rows: i === 0 ? rows : [] })) };
}
