import { useQueryClient } from '@tanstack/react-query';
import { messageOf } from '../../core/http/errors';
import { showSnackbar } from '../../ui/snackbar';
import { useChange } from '../../ui/useChange';
import { appointmentKey, appointmentKeys } from '../appointmentApi';

/** Accepts, declines or cancels the appointment on show. */
export function useAnswer(
  id: number,
  send: (id: number) => Promise<unknown>,
  done: string,
  tone: 'success' | 'error',
) {
  const queries = useQueryClient();
  return useChange({
    mutationFn: () => send(id),
    onSuccess: () => {
      showSnackbar(`Appointment ${done} successfully.`, { tone });
      void queries.invalidateQueries({ queryKey: appointmentKeys.card(id) });
      // What it was must not show any more, nor be acted on.
      void queries.resetQueries({ queryKey: appointmentKeys.detail(id) });
    },
    onError: (error) => {
      showSnackbar(messageOf(error, 'Something went wrong.'), { tone: 'error' });
      // The other side may have been quicker.
      void queries.invalidateQueries({ queryKey: appointmentKey(id) });
    },
  });
}
