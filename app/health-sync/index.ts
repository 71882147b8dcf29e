export { HealthDataServices, sendOAuthData } from './api';
export { get_device_data, has_health_access } from './deviceData';
export { health_data_items } from './healthItems';
export type { HealthDataType } from './records';
