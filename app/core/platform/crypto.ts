import {
  CryptoDigestAlgorithm,
  CryptoEncoding,
  digestStringAsync,
  getRandomBytes,
  randomUUID,
} from 'expo-crypto';

export interface Crypto {
  randomBytes(count: number): Uint8Array;
  /** A random one, of version 4. */
  uuid(): string;
  /** SHA-256 of ASCII text, as base64url without padding. */
  sha256Base64Url(text: string): Promise<string>;
}
export const crypto: Crypto = {
  randomBytes: getRandomBytes,
  uuid: randomUUID,
  async sha256Base64Url(text) {
    const base64 = await digestStringAsync(CryptoDigestAlgorithm.SHA256, text, {
      encoding: CryptoEncoding.BASE64,
    });
    return base64.replaceAll('+', '-').replaceAll('/', '_').replace(/=+$/, '');
  },
};
