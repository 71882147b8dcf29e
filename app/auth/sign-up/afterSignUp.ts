import { applyInviteCode, createNotificationPreference } from '../../account';
import { fa_event_prefix } from '../../core/config/editions';
import { logEvent } from '../../core/diagnostics/logEvent';
import { messageOf } from '../../core/http/errors';
import { showFailure } from '../../ui/snackbar';

/** What a new account begins with. The user is signed in already, whatever fails here. */
export async function afterSignUp(email?: string, inviteCode?: string): Promise<void> {
  await createNotificationPreference({}).catch(() => {});
  if (inviteCode) {
    await applyInviteCode(inviteCode).catch((error) =>
      showFailure(messageOf(error, 'Failed to apply invite code'), { long: true }),
    );
  }
  if (fa_event_prefix && email) logEvent(`${fa_event_prefix}_app_signup`, { email });
}
