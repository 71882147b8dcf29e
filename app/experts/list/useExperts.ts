import { useNavigation } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { useEffect, useState } from 'react';
import { changeCached } from '../../core/http/changeCached';
import { messageOf } from '../../core/http/errors';
import { tellFailure } from '../../core/http/queryClient';
import { readAgain } from '../../core/http/readAgain';
import { showFailure, showSnackbar } from '../../ui/snackbar';
import { useChange } from '../../ui/useChange';
import { useLeave } from '../../ui/useGoBack';
import { noteAnswer } from '../../ui/useOwnTap';
import {
  disableAutoInvites,
  enableAutoInvites,
  expertKeys,
  fetchExperts,
  inviteExpert,
  type Offer,
} from '../api';
import type { ExpertList } from '../records';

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

const changeList = (
  serviceId: number,
  change: (list: ExpertList) => ExpertList,
  again?: 'all' | 'ended',
) =>
  void changeCached<Offer>(
    { queryKey: expertKeys.experts(serviceId) },
    (offer) => (isList(offer) ? change(offer) : offer),
    again,
  );

/** So many experts can be asked on one visit. */
const INVITES = 5;

export function useInvites(serviceId: number) {
  const [left, setLeft] = useState(INVITES);
  const inviting = useChange({
    mutationFn: (expertId: number) => inviteExpert(serviceId, expertId),
    onSuccess: (_, expertId) => {
      setLeft((count) => count - 1);
      const invited = (list: ExpertList) => ({
        ...list,
        has_provider: false,
        providers: list.providers.map((one) =>
          one.id === expertId ? { ...one, invited: true } : one,
        ),
      });
      // The others keep their places under the user's finger.
      changeList(serviceId, invited, 'ended');
    },
    onError: (error) => {
      tellFailure(error);
      void readAgain(expertKeys.experts(serviceId)).then(noteAnswer);
    },
  });
  return { left, invite: inviting.mutate, isInviting: inviting.isPending };
}

/** Whether the server invites by itself. The switch shows at once what was chosen. */
export function useAutoInvites(serviceId: number, list: ExpertList) {
  const switching = useChange({
    mutationFn: (isOn: boolean) => (isOn ? enableAutoInvites : disableAutoInvites)(serviceId),
    onSuccess: (_, isOn) =>
      changeList(serviceId, (known) => ({
        ...known,
        auto_invites: isOn,
        has_provider: isOn ? false : known.has_provider,
      })),
    onError: (error, isOn) => {
      showFailure(messageOf(error, `Failed to ${isOn ? 'enable' : 'disable'} auto invites`));
      // It may have arrived.
      void readAgain(expertKeys.experts(serviceId));
    },
  });
  const { isPending, variables } = switching;
  const isAutomatic = (isPending ? variables : undefined) ?? list.auto_invites;
  return { isAutomatic, setAutoInvites: switching.mutate, isSwitching: isPending };
}
