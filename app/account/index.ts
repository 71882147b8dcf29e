export { createNotificationPreference, subscribePlan } from './api';
