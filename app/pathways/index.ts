export { hasCorporateActivities, pathwayKeys } from './api';
export { AutoOpenActivityProvider } from './featured/AutoOpenActivityProvider';
export { PathwayView, ProviderPathwayHomeCard } from './home/sections';
