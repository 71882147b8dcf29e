import type { AppUpdates } from './appUpdates';
import { phone } from './phone.web';

export const appUpdates: AppUpdates = {
  check: async () => phone.storeRelease,
  async start({ strict }) {
    phone.updateStarted = strict ? 'strict' : 'flexible';
  },
};
