import { useMemo, useState } from 'react';
import type { ProviderSummary } from '../records';
import { type Choices, filtersOf, hasChoice, narrow, pick, searchByName } from './filters';

/** How the client narrows the list. It lives as long as the screen. */
export function useFilters(experts: ProviderSummary[]) {
  const [choices, setChoices] = useState<Choices>({});
  // What was chosen but not applied changes nothing yet. A new list is narrowed as the last one was.
  const [applied, setApplied] = useState<Choices>({});
  const [isFiltered, setFiltered] = useState(false);
  const [search, setSearch] = useState('');

  const filters = useMemo(() => filtersOf(experts, choices), [experts, choices]);
  const matching = useMemo(() => narrow(experts, applied), [experts, applied]);
  const shown = useMemo(() => searchByName(matching, search), [matching, search]);

  const notice = search
    ? 'No providers found matching your search.'
    : 'No providers matched the selected filters.';
  return {
    filters,
    isFiltered,
    search,
    setSearch,
    shown,
    /** Said when nobody is left. */
    notice: shown.length === 0 ? notice : undefined,
    handleChange: (name: string, option: string) => {
      const type = filters.find((filter) => filter.name === name)?.type;
      if (type) {
        setChoices((now) => ({ ...now, [name]: pick({ type, value: now[name] ?? [] }, option) }));
      }
    },
    applyFilters: () => {
      setApplied(choices);
      setFiltered(hasChoice(choices));
    },
    resetAllFilters: () => {
      setChoices({});
      setFiltered(false);
    },
  };
}
