/*
 * Creates a prescription through a mutation, passes the new id to the editor's route and marks the
 * cached lists stale.
 */
import { useNavigation } from '@react-navigation/native';
import { queryClient } from '../../core/http/queryClient';
import { useChange } from '../../ui/useChange';
import { useInFront } from '../../ui/useGoBack';
import { create_prescription } from './api';
import { LISTS } from './queries';

/** Begins a prescription for a client, and opens it. */
export function useNewPrescription(userId: number, serviceId: number | undefined) {
  const navigation = useNavigation();
  const inFront = useInFront();
  const { mutate, isPending } = useChange({
    mutationFn: () => create_prescription(userId, serviceId),
    onSuccess: ({ id }) =>
      inFront(() => navigation.navigate('EditPrescription', { prescription_id: id })),
    // Runs after a failure, too: the server may have stored the prescription although its answer
    // was lost.
    onSettled: () => void queryClient.invalidateQueries({ queryKey: LISTS }),
  });
  // The wrapper keeps a press event from reaching `mutate` as its variables.
  return { begin: () => mutate(), isPending };
}
