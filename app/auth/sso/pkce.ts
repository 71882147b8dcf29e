import { crypto } from '../../core/platform/crypto';

const LETTERS = 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789-._~';

export const generateCodeVerifier = () =>
  Array.from(crypto.randomBytes(16), (byte) => LETTERS[byte % LETTERS.length]).join('');

/** What the server is shown of the verifier before it sees the verifier itself. */
export const generateCodeChallenge = (verifier: string) => crypto.sha256Base64Url(verifier);
