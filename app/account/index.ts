export { subscribePlan } from './api';
export { createNotificationPreference } from './notices/api';
