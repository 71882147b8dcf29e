import { safeParse } from '../flow/json';
import { device } from './device';
import type { Credential, Secrets } from './secrets';

// Apart from the key-value store's entries, which can be cleared without these.
const key = (service: string) => `secrets/${device.applicationId()}/${service}`;
const { localStorage } = window;

export const secrets: Secrets = {
  write: async (service, account, password) =>
    localStorage.setItem(key(service), JSON.stringify({ account, password })),
  read: async (service) => safeParse(localStorage.getItem(key(service))) as Credential | null,
  remove: async (service) => localStorage.removeItem(key(service)),
};
