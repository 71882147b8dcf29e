import { fa_event_prefix } from '../core/config/editions';
import { logEvent } from '../core/diagnostics/logEvent';
import { isAfterSession, mayHaveArrived, ServerError } from '../core/http/errors';
import { lookInTime } from '../core/http/look';
import { endSession, leaveSession, SESSION_EXPIRED } from '../core/session/endSession';
import { deleteAccount, getMfaPreferences, isSessionOver, logout } from './api';

/**
 * For `useSignOut`. The server hears of it first: when it cannot, this fails with a message to show, nothing
 * on the phone is lost and the user stays.
 */
export const signOut = (): Promise<void> =>
  leaveSession(
    () =>
      logout().catch((error) => {
        // A session that the server does not know any more is over already.
        if (!(error instanceof ServerError && error.statusCode === 401)) throw error;
      }),
    // Who went on writing meanwhile gets it back.
    { reason: 'You have been signed out', keepsWords: true },
    getMfaPreferences,
  );

/**
 * Deletes the account, and leaves nothing of it on the phone. Fails as `signOut` does. Accounts of
 * another kind have a deletion of their own.
 */
export async function closeAccount(
  deletion: () => Promise<unknown> = deleteAccount,
): Promise<void> {
  // A session that had ended before would look like the end that a deletion brings.
  if (await lookInTime(isSessionOver())) return endSession(SESSION_EXPIRED, false);
  // Here a 401 counts: an account that is still there must not pass for deleted.
  const isGone = async (error: unknown) => {
    // When only the answer got lost, the account is gone, and its session with it.
    const isOver =
      isAfterSession(error) ||
      (mayHaveArrived(error) && (await lookInTime(isSessionOver()).catch(() => false)));
    if (!isOver) throw error;
  };
  await leaveSession(
    () => deletion().catch(isGone),
    { reason: 'Your account has been deleted', keepsWords: false },
    getMfaPreferences,
  );
  if (fa_event_prefix) logEvent(`${fa_event_prefix}_app_delete-acc`);
}
