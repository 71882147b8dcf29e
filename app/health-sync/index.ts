export { HealthDataServices, sendOAuthData } from './api';
export { has_health_access } from './deviceData';
export { health_data_items } from './healthItems';
export type { HealthDataType } from './records';
export { newestOf, send_device_data } from './sendDeviceData';
