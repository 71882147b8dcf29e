export { addEntry, getTrackerAggregateData, LISTENING } from './entryApi';
