import { api } from '../../core/config/servers';
import { makeRequest } from '../../core/http/client';

/** Any call renews a token that has expired; this one asks for little. Never fails. */
export const renewToken = () => makeRequest(`${api}/auth/mfa/preferences`).catch(() => {});
