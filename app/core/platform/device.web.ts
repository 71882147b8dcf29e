/*
 * Answers as a phone would, with the page's address choosing which: `app` sets the application id,
 * and through it the name and the stored id, while `system=ios` makes it an iPhone.
 */
import deployment from '../../../deployment.json';
import type { Device } from './device';

const query = new URLSearchParams(window.location.search);
const applicationId = query.get('app') ?? 'org.zevanor.quelmo.app';
const editions: Record<string, { name: string } | undefined> = deployment.editions;

export const device: Device = {
  applicationId: () => applicationId,
  displayName: () => editions[applicationId]?.name ?? 'Zevanor',
  versionName: () => '1.0.0',
  model: () => 'Browser',
  makerAndModel: () => 'Web Browser',
  system: query.get('system') === 'ios' ? 'ios' : 'android',
  async uniqueId() {
    // Outside the key-value store, which the app clears when the user signs out.
    const key = `device/${applicationId}`;
    // Made at the first call and kept from then on, one for each application id.
    const id = window.localStorage.getItem(key) ?? crypto.randomUUID();
    window.localStorage.setItem(key, id);
    return id;
  },
};

if (globalThis.document) document.title = device.displayName();
