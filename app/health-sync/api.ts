import { post } from '../core/http/call';
import { ServerError } from '../core/http/errors';

/**
 * Hands the server what an OAuth provider answered, as it is, so that it can act for the user there.
 * What it says of a failure is not meant for users.
 */
export async function sendOAuthData(result: object): Promise<void> {
  await post('/oauth/google', result).catch((error) => {
    if (!(error instanceof ServerError)) throw error;
    throw new ServerError('', error.statusCode, error.code);
  });
}
