/*
 * Leaves the setup options on `phone`, where the last call's options stand.
 */
import { phone } from '../phone.web';
import type { CallUi } from './callUi';

export const callUi: CallUi = {
  async setup(options) {
    phone.callUi = options;
  },
};
