import { useNavigation } from '@react-navigation/native';
import { queryClient } from '../../core/http/queryClient';
import { useChange } from '../../ui/useChange';
import { useInFront } from '../../ui/useGoBack';
import { beginPrescription } from './changes';
import { LISTS } from './queries';

/** Begins a prescription for a client, and opens it. */
export function useNewPrescription(userId: number, serviceId: number | undefined) {
  const navigation = useNavigation();
  const inFront = useInFront();
  const { mutate, isPending } = useChange({
    mutationFn: () => beginPrescription({ user_id: userId, service_id: serviceId }),
    onSuccess: ({ id }) =>
      inFront(() => navigation.navigate('EditPrescription', { prescription_id: id })),
    onSettled: () => void queryClient.invalidateQueries({ queryKey: LISTS }),
  });
  return { begin: () => mutate(), isPending };
}
