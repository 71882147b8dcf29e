export { createNotificationPreference } from './notices/api';
export { applyInviteCode, followPlans } from './plans/joinPlan';
export { useWayOut } from './useWayOut';
