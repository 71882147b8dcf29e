import { navigationRef } from './navigationRef';
import type { RouteName } from './route';

const SESSIONS: (RouteName | undefined)[] = [
  'InAppSession',
  'JoinSession',
  'NewSession',
  'NewChatSession',
];

/**
 * Whether the user is in a session, or about to enter one. Nothing opens there by itself: it would end
 * the call, or come just as the thumb reaches for "Join".
 */
export const isInSession = (): boolean =>
  navigationRef.isReady() &&
  SESSIONS.includes(navigationRef.getRootState()?.routes.at(-1)?.name as RouteName | undefined);
