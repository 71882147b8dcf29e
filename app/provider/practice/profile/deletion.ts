import { closeAccount } from '../../../auth';
import { api } from '../../../core/config/servers';
import { call } from '../../../core/http/call';
import { makeRequest } from '../../../core/http/client';
import { within } from '../../../core/platform/within';

const deleteProvider = () => call('/provider/delete-account');

/**
 * The server may refuse this, as the account is gone. That must neither pass for a session that has
 * expired nor hold up what is left to do on the phone.
 */
const endServerSession = () =>
  within(4000, makeRequest(`${api}/auth/logout`, 'GET', undefined, true));

/** Deletes the expert's account for good. Only a refused deletion fails, and changes nothing. */
export const closeProviderAccount = () =>
  closeAccount(async () => {
    await deleteProvider();
    await endServerSession();
  });
