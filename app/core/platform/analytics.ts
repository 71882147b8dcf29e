/*
 * Hands events and the request for the instance id to Firebase; being async, both methods turn
 * even a synchronous throw into a rejected promise.
 */
import { getAnalytics, getAppInstanceId, logEvent } from '@react-native-firebase/analytics';

/** The analytics service; both may fail. */
export interface Analytics {
  log(event: string, params?: Record<string, string>): Promise<void>;
  instanceId(): Promise<string | null>;
}
export const analytics: Analytics = {
  log: async (event, params) => logEvent(getAnalytics(), event, params),
  instanceId: async () => getAppInstanceId(getAnalytics()),
};
