import { useFocusEffect } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { useCallback } from 'react';
import { messageOf } from '../../../core/http/errors';
import { useParams } from '../../../core/navigation/useParams';
import { Screen } from '../../../ui/Screen';
import { showFailure } from '../../../ui/snackbar';
import { useLeave } from '../../../ui/useGoBack';
import { getUserStatLink, hubKeys } from './api';
import { RunningCircles } from './RunningCircles';

/** Asks for the address of a client's statistics, and makes way for that page. */
export function UserStats() {
  const { user_id, service_id } = useParams<'UserStats'>();
  const leave = useLeave();
  const { data, error } = useQuery({
    queryKey: hubKeys.statistics(user_id, service_id),
    queryFn: () => getUserStatLink(user_id, service_id),
    // Each opening gets an address of its own.
    gcTime: 0,
    staleTime: Number.POSITIVE_INFINITY,
    retry: false,
  });
  // Where another screen has come to lie on top, it waits until the expert is back.
  useFocusEffect(
    useCallback(() => {
      if (data) leave('Incognito', { url: data.link });
      if (!error) return;
      showFailure(messageOf(error, 'Failed to fetch stats'), { long: true });
      leave();
    }, [data, error, leave]),
  );
  return (
    <Screen>
      <RunningCircles />
    </Screen>
  );
}
