/*
 * Posts a complaint to the address for users or for providers, depending on the edition.
 */
import { isProviderEdition } from '../../core/config/editions';
import { post } from '../../core/http/call';

export const raiseComplaint = (reason: string, created_against: number | string) =>
  post(isProviderEdition ? '/complaint/user' : '/complaint/provider', { reason, created_against });
