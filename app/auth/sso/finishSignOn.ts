import { queryClient } from '../../core/http/queryClient';
import { fromLink } from '../../core/links/parseUrl';
import { fetch_secret } from '../../core/session/tokens';
import { fetch_tokens_from_code } from '../api';
import { signIn } from '../signIn';
import { NO_CODE, VERIFIER } from './initiateSSO';

/** Signs in with the code that the sign-on gave. It works once, so it is never sent twice. */
export async function finishSignOn(code?: string): Promise<void> {
  if (!code) throw new Error(NO_CODE);
  await queryClient.fetchQuery({
    queryKey: ['SSO_code', code],
    queryFn: async () => {
      const verifier = await fetch_secret(VERIFIER);
      if (!verifier) throw new Error('No saved code challenge found.');
      await signIn(await fetch_tokens_from_code(fromLink(code), verifier), NO_CODE);
      return true;
    },
    retry: false,
    gcTime: 0,
  });
}
