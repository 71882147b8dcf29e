import { useQuery } from '@tanstack/react-query';
import { useEffect } from 'react';
import { messageOf } from '../../core/http/errors';
import { chatActions, sameId, store } from '../../core/store';
import { useFreshQuery } from '../../ui/Loaded';
import { showSnackbar } from '../../ui/snackbar';
import { useFreshData } from '../../ui/useRefetchOnFocus';
import { checkPrefernces, fetchSupport } from '../api';

/** Tells for which services the user has said what kind of expert they wish. */
export function usePreferences(): (serviceId: number) => boolean {
  const { data, refetch } = useQuery({ queryKey: ['preference'], queryFn: checkPrefernces });
  useFreshData(refetch);
  return (serviceId) => data?.some((id) => sameId(id, serviceId)) ?? false;
}

/** Loads the support lines into the store, once. After a failure it tries again when the user comes back. */
export function useSupportData() {
  const query = useQuery({
    queryKey: ['SupportData'],
    queryFn: async () => {
      const answer = await fetchSupport();
      store.dispatch(chatActions.setSupportData(answer));
      return answer;
    },
    staleTime: Number.POSITIVE_INFINITY,
  });
  useFreshQuery(query);
  const { error, isLoading, isFetching, failureCount, refetch } = query;
  useEffect(() => {
    if (error) showSnackbar(`Failed to fetch support history. Error: ${messageOf(error)}`);
  }, [error]);
  // On a bad connection nobody knows whether it will come.
  return { isWaiting: isLoading && failureCount === 0, isFetching, refetch };
}
