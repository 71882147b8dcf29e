/*
 * Plays the app store through the phone object: a check reads its release, while starting and
 * installing merely note the step reached.
 */
import type { AppUpdates } from './appUpdates';
import { phone, signals } from './phone.web';

export const appUpdates: AppUpdates = {
  check: async () => phone.storeRelease,
  async start({ strict }) {
    phone.update = strict ? 'strict' : 'optional';
  },
  onReady: signals.updateReady.on,
  async install() {
    phone.update = 'installed';
  },
};
