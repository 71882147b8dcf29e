export { addEntry, getTrackerAggregateData, LISTENING } from './entries';
