import { useState } from 'react';
import type { Page } from '../../../core/http/pages';
import { useDebounced } from '../../../ui/useDebounced';
import { type Pages, usePages } from '../../../ui/usePages';

interface Options<Row> {
  /** All that the search depends on, but for its text. */
  queryKey: readonly unknown[];
  size: number;
  read: (search: { query: string; page: number; size: number }) => Promise<Page<Row>>;
}

export interface Search<Row> {
  /** As it is typed. */
  text: string;
  setText: (text: string) => void;
  pages: Pages<Row>;
  /** What `pages` answer. The list of another search begins at its top. */
  query: string;
  /** The list answers what is typed now, and not what stood there half a second ago. */
  isAnswered: boolean;
}

/** Searches a catalogue while the expert types. */
export function useSearch<Row>({ queryKey, size, read }: Options<Row>, first = ''): Search<Row> {
  const [text, setText] = useState(first);
  const query = useDebounced(text.trim());
  const pages = usePages({
    queryKey: [...queryKey, query],
    read: (page) => read({ query, page: page + 1, size }),
  });
  const isAnswered = text.trim() === query && pages.data !== undefined;
  return { text, setText, pages, query, isAnswered };
}
