/*
 * Appends events to a list on the phone object, in call order.
 */
import type { Analytics } from './analytics';
import { phone } from './phone.web';

export const analytics: Analytics = {
  log: async (event, params) => void phone.analytics.push({ event, params }),
  instanceId: async () => 'browser',
};
