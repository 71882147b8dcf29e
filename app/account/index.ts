export { createNotificationPreference } from './notices/api';
export { applyInviteCode, followPlans } from './plans/joinPlan';
export { useAccountDeletion } from './useAccountDeletion';
