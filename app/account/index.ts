export { subscribePlan } from './api';
export { createNotificationPreference } from './notices/api';
export { followPlans } from './plans/joinPlan';
export { useWayOut } from './useWayOut';
