import {
  AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY,
  deleteItemAsync,
  getItemAsync,
  setItemAsync,
} from 'expo-secure-store';
import { safeParse } from '../flow/json';

export interface Credential {
  account: string;
  password: string;
}
/** The phone's secure credential store. Failures reach the caller; a missing entry is not one. */
export interface Secrets {
  write(service: string, account: string, password: string): Promise<void>;
  read(service: string): Promise<Credential | null>;
  remove(service: string): Promise<void>;
}

// A push may start the app on a locked phone; it must not take its user for signed out then. A backup
// must not carry the session to another phone: of two that refresh it, the server signs one out.
const options = { keychainAccessible: AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY };

export const secrets: Secrets = {
  write: (service, account, password) =>
    setItemAsync(service, JSON.stringify({ account, password }), options),
  read: async (service) => safeParse(await getItemAsync(service, options)) as Credential | null,
  remove: (service) => deleteItemAsync(service, options),
};
