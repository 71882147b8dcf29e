import { ConnectivityError } from '../../core/http/errors';
import { showFailure } from '../../ui/snackbar';

/** Where the question that is there again says enough of a refusal: without an answer nobody knows. */
export function tellNoAnswer(error: unknown, otherwise?: string): void {
  const text = error instanceof ConnectivityError ? error.message : otherwise;
  if (text) showFailure(text);
}
