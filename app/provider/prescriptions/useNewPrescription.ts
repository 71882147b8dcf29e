import { useNavigation } from '@react-navigation/native';
import { queryClient } from '../../core/http/queryClient';
import { useChange } from '../../ui/useChange';
import { create_prescription } from './api';
import { LISTS } from './queries';

/** Begins a prescription for a client, and opens it. */
export function useNewPrescription(userId: number, serviceId: number | undefined) {
  const navigation = useNavigation();
  return useChange({
    mutationFn: () => create_prescription(userId, serviceId),
    onSuccess: ({ id }) => {
      // The expert may have gone on meanwhile.
      if (navigation.isFocused()) navigation.navigate('EditPrescription', { prescription_id: id });
    },
    // Also after a failure: if only the answer got lost, the list shows what has begun.
    onSettled: () => void queryClient.invalidateQueries({ queryKey: LISTS }),
  });
}
