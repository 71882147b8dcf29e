import { fromLink } from '../../core/links/parseUrl';
import { fetch_secret } from '../../core/session/tokens';
import { fetch_tokens_from_code } from '../api';
import { signIn } from '../signIn';
import { NO_CODE, VERIFIER } from './initiateSSO';

const running = new Map<string, Promise<void>>();

/** Signs in with the code that the sign-on gave. It works once, so it is never sent twice at a time. */
export async function finishSignOn(code?: string): Promise<void> {
  if (!code) throw new Error(NO_CODE);
  const work = running.get(code) ?? trade(code).finally(() => running.delete(code));
  running.set(code, work);
  await work;
}

async function trade(code: string): Promise<void> {
  const verifier = await fetch_secret(VERIFIER);
  if (!verifier) throw new Error('No saved code challenge found.');
  await signIn(() => fetch_tokens_from_code(fromLink(code), verifier));
}
