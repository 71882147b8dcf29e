/*
 * Keeps the setup options on `phone`; a later setup replaces them.
 */
import type { CallUi } from './callUi';
import { phone } from './phone.web';

export const callUi: CallUi = {
  async setup(options) {
    phone.callUi = options;
  },
};
