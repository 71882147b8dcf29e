import { analytics } from '../platform/analytics';
import { sendEvent } from './sendEvent';

/** Tells the analytics service of an event. Neither waits nor fails. */
export function logEvent(event: string, params?: Record<string, string>): void {
  analytics.log(event, params).catch((error) => sendEvent('ANALYTICS', error));
}
