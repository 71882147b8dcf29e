/*
 * Creates a prescription on the server at a press, then opens it for editing under the id that the
 * answer brings.
 */
import { useNavigation } from '@react-navigation/native';
import { useQueryClient } from '@tanstack/react-query';
import { PALETTE } from '../../core/config/constants/colors';
import { DiscButton } from '../../ui/Disc';
import { useChange } from '../../ui/useChange';
import { create_prescription } from './api';

/** Begins a prescription for the client. */
export function PrescriptionTool({ userId, serviceId }: { userId: number; serviceId?: number }) {
  const navigation = useNavigation();
  const queries = useQueryClient();
  const { mutate, isPending } = useChange({
    mutationFn: () => create_prescription(userId, serviceId),
    onSuccess: ({ id }) => {
      // The cached lists lack the new prescription, so they are made stale even if the expert has
      // left the chat. It is not awaited, and a failure here does not keep the editor from
      // opening.
      queries.invalidateQueries({ queryKey: ['prescription-list'] }).catch(() => {});
      // The expert may have gone on meanwhile.
      if (navigation.isFocused()) {
        navigation.navigate('EditPrescription', { prescription_id: id });
      }
    },
  });
  return (
    <DiscButton
      icon="medkit"
      label="Prescription"
      color={PALETTE.teal[600]}
      isBusy={isPending}
      onPress={() => mutate()}
    />
  );
}
