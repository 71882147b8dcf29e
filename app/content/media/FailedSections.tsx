import type { UseQueryResult } from '@tanstack/react-query';
import { RetryLine } from '../../ui/Loaded';

/** Says once for a whole page what could not be loaded. Sections without data are hidden. */
export function FailedSections({ queries }: { queries: UseQueryResult[] }) {
  const failed = queries.filter(({ data, error }) => error && data === undefined);
  if (!failed[0]) return null;
  const retry = () => {
    for (const { refetch } of failed) void refetch();
  };
  return <RetryLine isOnDark error={failed[0].error} retry={retry} />;
}

/** For the `Loaded` of such a section. */
export const nothing = () => <></>;
