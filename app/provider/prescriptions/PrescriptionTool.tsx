/*
 * Draws a chat's button for a new prescription; useNewPrescription supplies both the action and
 * the pending state that shows the button as busy.
 */
import { DiscButton } from '../../ui/Disc';
import { PALETTE } from '../../ui/theme';
import { useNewPrescription } from './useNewPrescription';

/** For a chat: begins a prescription for its client. */
export function PrescriptionTool({ userId, serviceId }: { userId: number; serviceId?: number }) {
  const { begin, isPending } = useNewPrescription(userId, serviceId);
  return (
    <DiscButton
      icon="medkit"
      label="Prescription"
      color={PALETTE.teal[600]}
      isBusy={isPending}
      onPress={begin}
    />
  );
}
