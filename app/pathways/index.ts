export { hasCorporateActivities, pathwayKeys } from './api';
export { AutoOpenActivityProvider } from './featured/AutoOpenActivityProvider';
export { PathwayView, ProviderPathwayHomeCard } from './home/sections';
export { refreshPathways } from './refresh';
