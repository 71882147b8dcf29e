import {
  GOOGLE_FITNESS_SCOPES,
  GOOGLE_OAUTH_CLIENT_ID,
  OAUTH_REDIRECT_URI,
} from '../../core/config/editions';
import { googleIssuer } from '../../core/config/servers';
import { changeCached } from '../../core/http/changeCached';
import { queryClient } from '../../core/http/queryClient';
import { takeAway } from '../../core/http/takeAway';
import { oauth } from '../../core/platform/web/oauth';
import { sendOAuthData } from '../api';
import { type FitnessAuthInfo, fetchUserAuthInfo, resetOAuthToken } from './api';
import { forgetSeries } from './useSeries';

const google = {
  issuer: googleIssuer,
  clientId: GOOGLE_OAUTH_CLIENT_ID,
  scopes: Object.values(GOOGLE_FITNESS_SCOPES),
  redirectUri: OAUTH_REDIRECT_URI,
};

/** Whether the server reads the user's Google Fit, and for whom. */
export const connection = {
  queryKey: ['fitnessData'],
  queryFn: () => fetchUserAuthInfo(new Date().getTimezoneOffset()),
};

/** The user agrees on Google's page, and from then on the server reads Google Fit. */
export async function connectGoogleFit(): Promise<void> {
  const result = await oauth.authorize(google);
  // Without an answer, the server may read it all the same.
  await sendOAuthData(result).finally(
    () => void queryClient.invalidateQueries({ queryKey: connection.queryKey }),
  );
}

export async function disconnectGoogleFit({ userInfo }: FitnessAuthInfo): Promise<void> {
  if (!userInfo.token) return;
  // The server forgets the permission in any case, so nobody waits for Google.
  oauth.revoke(google, userInfo.token).catch(() => {});
  await takeAway(() => resetOAuthToken(userInfo.token_id), connection.queryKey);
  forgetSeries();
  const disconnected = (info?: FitnessAuthInfo) => info && { ...info, connected: false };
  // To ask again would hide the way back behind a spinner, and tell nothing new.
  void changeCached(connection, disconnected, 'ended');
}
