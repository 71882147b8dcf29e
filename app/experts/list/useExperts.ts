import { useNavigation } from '@react-navigation/native';
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useEffect, useState } from 'react';
import { messageOf } from '../../core/http/errors';
import { showSnackbar } from '../../ui/snackbar';
import { useChange } from '../../ui/useChange';
import { useLeave } from '../../ui/useGoBack';
import {
  disableAutoInvites,
  type ExpertList,
  enableAutoInvites,
  expertKeys,
  fetchExperts,
  inviteExpert,
  type Offer,
} from '../api';

const isList = (offer: Offer | undefined): offer is ExpertList => typeof offer === 'object';

/** The experts for a service. Where there is no list, the screen gives way. */
export function useExperts(serviceId: number) {
  const offer = useQuery({
    queryKey: expertKeys.experts(serviceId),
    queryFn: () => fetchExperts(serviceId),
  });

  const navigation = useNavigation();
  const leave = useLeave();
  const { data, dataUpdatedAt, isFetchedAfterMount, isFetching, isSuccess } = offer;
  const answer = isFetchedAfterMount && isSuccess && !isFetching ? data : undefined;
  // Another list may lie beneath this one and get the same answer. Only the one on show acts on it.
  // biome-ignore lint/correctness/useExhaustiveDependencies: the same answer may come again
  useEffect(() => {
    if (!navigation.isFocused()) return;
    if (answer === 'preferences needed') leave('PreferenceForm', { service_id: serviceId });
    if (answer === 'none') {
      showSnackbar('No providers found');
      leave();
    }
  }, [answer, dataUpdatedAt]);

  return { ...offer, data: isList(data) ? data : undefined };
}

/** Changes the list at once. A load that began before would bring back what it was. */
function useListChange(serviceId: number) {
  const queries = useQueryClient();
  const queryKey = expertKeys.experts(serviceId);
  return {
    async change(change: (list: ExpertList) => ExpertList) {
      const wasLoading = queries.isFetching({ queryKey }) > 0;
      await queries.cancelQueries({ queryKey });
      const offer = queries.getQueryData<Offer>(queryKey);
      const before = isList(offer) ? offer : undefined;
      if (before) queries.setQueryData<Offer>(queryKey, change(before));
      return { before, wasLoading };
    },
    reload: () => void queries.invalidateQueries({ queryKey }),
  };
}

/** So many experts can be asked on one visit. */
const INVITES = 5;

export function useInvites(serviceId: number) {
  const [left, setLeft] = useState(INVITES);
  const { change, reload } = useListChange(serviceId);
  const inviting = useChange({
    mutationFn: (expertId: number) => inviteExpert(serviceId, expertId),
    onSuccess: async (_, expertId) => {
      setLeft((count) => count - 1);
      const { wasLoading } = await change((list) => ({
        ...list,
        has_provider: false,
        providers: list.providers.map((one) =>
          one.id === expertId ? { ...one, invited: true } : one,
        ),
      }));
      if (wasLoading) reload();
    },
  });
  return { left, invite: inviting.mutate, isInviting: inviting.isPending };
}

/** Whether the server invites by itself. The switch shows at once what was chosen. */
export function useAutoInvites(serviceId: number) {
  const { change, reload } = useListChange(serviceId);
  const switching = useChange({
    mutationFn: (isOn: boolean) => (isOn ? enableAutoInvites : disableAutoInvites)(serviceId),
    onMutate: (isOn) =>
      change((list) => ({
        ...list,
        auto_invites: isOn,
        has_provider: isOn ? false : list.has_provider,
      })),
    onError: async (error, isOn, kept) => {
      const { before } = (kept ?? {}) as { before?: ExpertList };
      const { auto_invites, has_provider } = before ?? {};
      // Not the whole list: an expert may have been invited meanwhile.
      await change((list) => ({ ...list, auto_invites, has_provider }));
      showSnackbar(messageOf(error, `Failed to ${isOn ? 'enable' : 'disable'} auto invites`));
    },
    onSettled: reload,
  });
  return { setAutoInvites: switching.mutate, isSwitching: switching.isPending };
}
