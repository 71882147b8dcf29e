export { hasCorporateActivities } from './api';
export { PathwayView } from './PathwayView';
